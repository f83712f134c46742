using System.Collections;
using Networking.lobby;
using ravirorade.menus.prompts;
using ravirorade.utils;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.networking;
using static zyv.core.trellServer.TrellSession;

namespace ravirorade.menus.commands;

/// <summary>The way to the online screen from anywhere in the menus. On its way it logs the player in and enters the lobby, if need be.</summary>
public sealed class RunOnlineMatchesFlow : LobbyStep
{
    /// <summary>Without both, nobody need log in for it.</summary>
    internal static bool HasService => RunLoginPromptFlow.HasService && !ServerAddress.IsPlaceholder(Prefs.LobbyURL);

    protected override IEnumerator execute()
    {
        if (!HasService)
        {
            yield return Say("network.noservices");
            GoOnWith(new RunLandingFlow());
            yield break;
        }

        var login = new LoginIfNeeded(onlyAuto: false);
        yield return login;
        if (login.Status().Failed)
        {
            GoOnWith(new RunLandingFlow());
            yield break;
        }

        // A login may find a match of the player's that still runs, and go on with it.
        if (HasSceneEnded)
            yield break;

        if (!Lobby.Initialized)
            yield return Enter();
        if (!Lobby.Initialized || HasSceneEnded)
            yield break;

        var screen = new OnlineMatchesPrompt();
        Lobby.Write(new GetLobbyGames());
        CommandUtil.Execute(new Until(() => Games.Initialized || screen.Resolved || HasSceneEnded).InterruptAfter(LongestWait)
            .OrElse(() => Lobby.Terminate(DisconnectReasons.Timeout)));
        yield return screen.ShowUntilAnswered();
    }

    private IEnumerator Enter()
    {
        Lobby.Initialize(Prefs.LobbyURL + ZOVConstants.PlatformClientFirstUpper);
        yield return Await(new While(() => Lobby.IsConnecting));
        if (Lobby.Initialized)
            yield break;

        // Or it might still open while the player reads that it hasn't.
        Lobby.Terminate(DisconnectReasons.Timeout);
        GoOnWith(HasGivenUp ? new RunLandingFlow() : new LeaveLostLobby());
    }
}
