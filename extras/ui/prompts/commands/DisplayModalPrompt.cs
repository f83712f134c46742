using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompters;

namespace zyv.core.ui.prompt.commands;

/// <summary>Shows a prompt on the one prompter that is made for its kind.</summary>
public class DisplayModalPrompt<TPrompt>(TPrompt prompt) : Command
{
    public TPrompt Prompt { get; } = prompt;

    protected override IEnumerator execute()
    {
        yield return Finder.FindOrThrow<IModalPrompter<TPrompt>>().Prompt(Prompt);
    }
}

/// <summary>Shows a prompt on the prompter that is made for its kind and serves the scope.</summary>
public class DisplayScopedModalPrompt<TScopes, TPrompt>(TScopes scope, TPrompt prompt) : Command
{
    public TScopes Scope { get; } = scope;

    public TPrompt Prompt { get; } = prompt;

    protected override IEnumerator execute()
    {
        if (ScopedModalPrompterFinder<TScopes>.FindPrompterForScope<TPrompt>(Scope) is { } prompter)
            yield return prompter.Prompt(Prompt);
        else
            Log.Error($"No such prompter exists with scope {Scope} for displaying prompt type {typeof(TPrompt).FullName} in scene {Scenes.ActiveName}");
    }
}
