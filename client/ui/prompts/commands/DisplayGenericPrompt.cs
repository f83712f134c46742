using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.commands;

/// <summary>
/// Shows a prompt, and ends when it has closed. It also ends if the scene does, or if the prompt can't be shown, so a flow
/// must be ready for a prompt that is not resolved.
/// </summary>
public class DisplayGenericPrompt(ModalScope? scope, IPrompt prompt, ScopedPromptDisplayData? displayData = null) : Command
{
    public ModalScope? Scope { get; } = scope;

    public IPrompt Prompt { get; } = prompt;

    protected override IEnumerator execute()
    {
        if (GenericPrompterFinder.FindPrompterForScope(Scope, fallbackToNoScope: true) is not ScopedPrompter prompter)
        {
            Log.Error($"No such prompter exists with scope {Scope} for displaying prompts in scene {Scenes.ActiveName}");
            yield break;
        }

        foreach (var wait in new NestedSteps(prompter.Prompt(Prompt, displayData)))
            yield return wait;
    }
}
