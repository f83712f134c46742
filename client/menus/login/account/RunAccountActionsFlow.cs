using System.Collections;
using marro.src.account;
using ravirorade.match.vesk;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>The menu of whoever is logged in, opened from the settings. It leads back to itself, and out of it to them.</summary>
public sealed class RunAccountActionsFlow : Command
{
    private static bool IsInLobby => Finder.TryFind<LobbySessionProvider>() is { Initialized: true };

    protected override IEnumerator execute()
    {
        var prompter = RunSettingsFlow.FindPrompter();
        var menu = new AccountActionsPrompt();
        yield return new DisplayGenericPrompt(ModalScopes.Find().Settings, menu);

        var wasInLobby = IsInLobby;
        var comesBack = false;
        switch (menu.Result)
        {
            case AccountActionsPromptResult.Logout:
                AccountUtils.ClearCredentials();
                AccountUtils.ClearProviders();
                BorrowedAccount.Renew();
                yield return new ShowMessage("account.loggedout");
                break;
            case AccountActionsPromptResult.ChangePassword:
                yield return new RunChangePasswordFlow();
                comesBack = true;
                break;
            case AccountActionsPromptResult.ChangeAccount:
                var change = new LogInAsAnother();
                yield return change;
                comesBack = !change.HasTried;
                break;
        }

        // The end of the scene closes the menu too.
        if (!prompter.IsLive())
            yield break;
        CommandUtil.Execute(comesBack ? new RunAccountActionsFlow() : new RunSettingsFlow(SettingsPromptTab.General));

        // An online screen below is still that of the player before, and nothing on it would work any more.
        if (wasInLobby && !IsInLobby)
            CommandUtil.Execute(new RunLandingFlow());
    }
}
