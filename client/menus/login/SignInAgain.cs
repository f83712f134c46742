using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;
using static zyv.core.trellServer.TrellSession;

namespace ravirorade.menus.commands;

/// <summary>
/// Tells the player that the services no longer accept the login, and sees to another, for which the remembered password may do. Once is
/// enough, however many have noticed it.
/// </summary>
/// <param name="reason">What the player reads.</param>
public sealed class SignInAgain(LocalizedString reason) : MenuStep
{
    /// <summary>A service that refuses fresh logins too would otherwise lead back to this message for ever, and never to the first menu.</summary>
    private const float SecondsBetweenWaysOnline = 60;

    private static float nextWayOnline;

    static SignInAgain() => Host.Made += static () => nextWayOnline = 0;

    /// <summary>Usual where a screen of the lobby lies below: it is that of the login before, and nothing on it would work any more.</summary>
    public bool LeadsOnline { get; init; } = Lobby is { Initialized: true } || CommandRegistry.IsRunning<LeaveLostLobby>();

    private static LobbySessionProvider? Lobby => Finder.TryFind<LobbySessionProvider>();

    protected override IEnumerator execute()
    {
        if (CommandRegistry.IsRunning<SignInAgain>(except: this))
            yield break;

        // It may not have hung up yet.
        if (LeadsOnline)
            Lobby?.Terminate(DisconnectReasons.Logout);
        yield return Show(new FlavoredDismissablePrompt(reason, title: null));
        if (HasSceneEnded)
            yield break;
        var login = new LoginIfNeeded(onlyAuto: false) { IsExpected = true };
        yield return login;
        if (!LeadsOnline)
            yield break;
        var isWayOpen = login.Status().Succeeded && Clock.HasReached(nextWayOnline, Clock.UnscaledTime);
        if (isWayOpen)
            nextWayOnline = Clock.UnscaledTime + SecondsBetweenWaysOnline;
        GoOnWith(isWayOpen ? new RunOnlineMatchesFlow() : new RunLandingFlow());
    }
}
