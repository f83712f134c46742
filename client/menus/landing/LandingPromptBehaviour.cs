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
    /// <summary>What leads on while this menu is still open: a login on the way to the lobby, or a single tutorial under its curtain.</summary>
    private Command? wayOut;

    private bool IsLeaving => Prompt.Resolved || wayOut is { Completed: false };

    public void Event_Tutorials()
    {
        if (!IsLeaving)
            CommandUtil.Execute(wayOut = new RunTutorialFlow());
    }

    public void Event_SinglePlayerModes()
    {
        if (!IsLeaving)
            CommandUtil.Execute(new RunLocalPlayFlow());
    }

    public void Event_MultiPlayerModes()
    {
        if (IsLeaving)
            return;
        Finder.TryFind<SettingsButtonBehaviour>()?.RegisterDisabler(gameObject);
        CommandUtil.Execute(wayOut = new RunOnlineMatchesFlow());
    }

    public void Event_ShowRules() => CommandUtil.Execute(RunSettingsFlow.ShowRules());

    public void Event_Quit() => CommandUtil.Execute(QuitIfConfirmed());

    protected override void initialize() => Finder.TryFind<SettingsButtonBehaviour>()?.UnregisterDisabler(gameObject);

    private static IEnumerator QuitIfConfirmed()
    {
        // What would be lost is asked about on every way out of the program, and one question is enough.
        if (LossWarnings.WhatIsLost() is null)
        {
            var question = new ConfirmOrDenyPrompt(PromptTexts.AsData("quitapplication.confirm.message", "quitapplication.confirm.title"))
                .WithFlavor(PromptFlavors.Quit);
            yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, question);
            if (!question.Result)
                yield break;
        }
        Host.Current.Quit();
    }
}
