using System.Collections;
using ravirorade.menus.prompts;
using Stage;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.trellServer;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>The way back to the landing menu from anywhere in the menus' scene. It ends once the menu has opened; the menu stays.</summary>
public sealed class RunLandingFlow : Command
{
    protected override IEnumerator execute()
    {
        // Another change of scene has overtaken the one that led here. Whoever made it sees to what follows.
        if (Scenes.ActiveName != SceneNames.Menus)
            yield break;

        // First, since the end of a session takes the account along, which the login brings back.
        Finder.TryFind<LobbySessionProvider>()?.Terminate(TrellSession.DisconnectReasons.Logout);
        if (Prefs.RememberAutoLogin)
            CommandUtil.Execute(new LoginIfNeeded(onlyAuto: true));

        var landing = Prefs.DemoBuild ? new LandingPrompt("Demo") : new LandingPrompt();
        var display = new DisplayGenericPrompt(ModalScopes.Find().Menus, landing);
        CommandUtil.Execute(display);

        // If the scene ends first, the menu is never seen, and a curtain that waits for this flow would stay for ever.
        while (!landing.TheySeenMe && !display.Completed)
            yield return null;
    }
}
