using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>A step on the way through the menus. When its scene has ended, it shows nothing more and leads nowhere.</summary>
public abstract class MenuStep : Command
{
    private readonly IModalPrompter? place = GenericPrompterFinder.FindPrompterForScope(ModalScopes.Find().Modal, fallbackToNoScope: true);

    protected bool HasSceneEnded => !place.IsLive();

    protected void GoOnWith(Command next)
    {
        if (!HasSceneEnded)
            CommandUtil.Execute(next);
    }

    protected IEnumerator Show(IPrompt prompt) => HasSceneEnded ? new Noop() : new DisplayGenericPrompt(ModalScopes.Find().Modal, prompt);

    protected IEnumerator Say(string key) => Show(new FlavoredDismissablePrompt(key, title: null));
}
