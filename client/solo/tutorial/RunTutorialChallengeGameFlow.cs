using System.Collections;
using ravirorade.menus.prompts.behaviours;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Asks, once on a device, whether the player wants to go on from the tutorials to the challenges.</summary>
public sealed class RunTutorialChallengeGameFlow : Command
{
    /// <summary>The screen over which it asks.</summary>
    public TutorialSelectPromptBehaviour previousPrompt = null!;

    public void SetPreviousPrompt(TutorialSelectPromptBehaviour screen) => previousPrompt = screen;

    protected override IEnumerator execute()
    {
        Prefs.SeenPostTutorialChallengePrompt.Set(true);
        var question = new ConfirmOrDenyPrompt("tutorials.challenges.question").WithFlavor(PromptFlavors.TutorialChallengePrompt);
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, question);
        if (!question.Result)
            yield break;

        // A menu's picture stays until the next one has covered it, so to wait until the screen is gone would show the bare room.
        previousPrompt.Prompt.Resolve(new DataComposition(new TutorialToChallengeData()));
        CommandUtil.Execute(new RunChallengesFlow());
    }

    /// <summary>As the tutorial screen's result, it says that no table is to be expected.</summary>
    public sealed class TutorialToChallengeData : DataComponent;
}
