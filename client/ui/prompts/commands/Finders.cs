using Stage;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.finders;

/// <summary>Finds the one <see cref="GenericPrompter"/> of a scope. Two of them are an error.</summary>
public static class GenericPrompterFinder
{
    public static IModalPrompter? FindPrompterForScope(ModalScope? scope, bool fallbackToNoScope)
    {
        return For(scope) ?? (fallbackToNoScope ? For(ModalScope.None) : null);

        static GenericPrompter? For(ModalScope? scope) =>
            ScopedModalPrompterFinder<ModalScope>.AllFor(scope).OfType<GenericPrompter>().SingleOrDefault();
    }
}

/// <summary>Finds the one prompter of a scope, of whatever class. Two of them are an error.</summary>
public static class ScopedModalPrompterFinder<TScopes>
{
    public static IModalPrompter? FindPrompterForScope(TScopes? scope) => AllFor(scope).SingleOrDefault();

    public static IModalPrompter<TPrompt>? FindPrompterForScope<TPrompt>(TScopes? scope) =>
        AllFor(scope).OfType<IModalPrompter<TPrompt>>().SingleOrDefault();

    internal static IEnumerable<IScopedModalPrompter<TScopes>> AllFor(TScopes? scope)
    {
        List<SceneObject> tagged = [];
        Scenes.FindAllTagged(Finder.TAG, tagged);
        return tagged.SelectMany(holder => holder.GetAll<IScopedModalPrompter<TScopes>>()).Where(prompter => prompter.HandlesScope(scope));
    }
}
