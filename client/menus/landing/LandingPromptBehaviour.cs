using System.Collections;
using ravirorade.menus.commands;
using ravirorade.settings;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>What the landing menu's buttons start. A flow that shows another menu replaces this one by that alone.</summary>
public sealed class LandingPromptBehaviour : PromptBehaviour<LandingPrompt>
{
    private Command? tutorial;

    /// <summary>A single tutorial starts without another menu, so this one is still open while the curtain falls.</summary>
    private bool IsLeaving => Prompt.Resolved || tutorial is { Completed: false };

    public void Event_Tutorials()
    {
        if (!IsLeaving)
            CommandUtil.Execute(tutorial = new RunTutorialFlow());
    }

    public void Event_SinglePlayerModes()
    {
        if (!IsLeaving)
            CommandUtil.Execute(new RunLocalPlayFlow());
    }

    public void Event_ShowRules() => CommandUtil.Execute(RunSettingsFlow.ShowRules());

    public void Event_Quit() => CommandUtil.Execute(QuitIfConfirmed());

    protected override void initialize() => Finder.TryFind<SettingsButtonBehaviour>()?.UnregisterDisabler(gameObject);

    private static IEnumerator QuitIfConfirmed()
    {
        var question = new ConfirmOrDenyPrompt(PromptTexts.AsData("quitapplication.confirm.message", "quitapplication.confirm.title"))
            .WithFlavor(PromptFlavors.Quit);
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, question);
        if (question.Result)
            Host.Current.Quit();
    }
}
