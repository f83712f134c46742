using System.Collections;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>The menu of whoever is logged in, opened from the settings. It leads back to itself, and out of it to them.</summary>
public sealed class RunAccountActionsFlow : Command
{
    private static bool IsOnLobbyScreen => Scenes.ActiveName == SceneNames.Menus && Finder.TryFind<LobbySessionProvider>() is { Initialized: true };

    protected override IEnumerator execute()
    {
        var place = RunSettingsFlow.FindPrompter();
        var menu = new AccountActionsPrompt();
        yield return new DisplayGenericPrompt(ModalScopes.Find().Settings, menu);

        var wasOnLobbyScreen = IsOnLobbyScreen;
        var comesBack = false;
        switch (menu.Result)
        {
            case AccountActionsPromptResult.Logout:
                var signOut = new SignOut();
                yield return signOut;
                (place, comesBack) = (signOut.Place, signOut.IsCalledOff);

                // At the table, the results of a game that has just ended would hide any other message.
                if (!comesBack)
                    yield return RunSettingsFlow.Show(new FlavoredDismissablePrompt(signOut.LeavesGameWaiting ? "account.loggedout.game" : "account.loggedout", title: null));
                break;
            case AccountActionsPromptResult.ChangePassword:
                yield return new RunChangePasswordFlow();
                comesBack = true;
                break;
            case AccountActionsPromptResult.ChangeAccount:
                var change = new LogInAsAnother();
                yield return change;
                (place, comesBack) = (change.Place, !change.HasTried);
                break;
        }

        // The end of the scene closes the menu too.
        if (!place.IsLive())
            yield break;
        CommandUtil.Execute(comesBack ? new RunAccountActionsFlow() : new RunSettingsFlow(SettingsPromptTab.General));

        // An online screen below is still that of the player before, and nothing on it would work any more.
        if (wasOnLobbyScreen && !IsOnLobbyScreen)
            CommandUtil.Execute(new RunLandingFlow());
    }
}
