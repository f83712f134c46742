using System.Collections;
using marro.src.account;
using Networking.game;
using platform.websocket;
using Stage;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.matchmaking.messages.incoming;
using zyv.core.session;

namespace zyv.core.match.commands;

/// <summary>Tells the client of a match that it has joined, and hands the connection to the match's scene as soon as that is there.</summary>
/// <remarks>It doesn't load that scene: whoever hears of the <see cref="MatchFound"/> does.</remarks>
/// <param name="sm">A state to begin with, if the server doesn't send one.</param>
public sealed class StartOnlineLobbyMatch(
    ZYVGameSession gameSession, string playerSessionID, ZYVWebSocket socket, SequenceMessage? sm, string scenarioID) : Command
{
    /// <summary>In seconds, for the way to the scene.</summary>
    private const float Patience = 30;

    protected override IEnumerator execute()
    {
        var isHandedOver = false;
        try
        {
            var provider = Finder.FindOrThrow<MatchProvider>();
            var scene = provider.SceneFor(scenarioID);
            var options = provider.GetMatchOptions(scenarioID);
            options["sceneName"] = scene;
            SessionProvider.Find().DispatchOfflineMessage(
                new MatchFound { GameID = gameSession.GameID, GameOptions = options, Players = new AccountID[gameSession.MaximumPlayerSessionCount] },
                sanitize: true);

            for (var deadline = Clock.UnscaledTime + Patience; Scenes.ActiveName != scene;)
            {
                if (Clock.HasReached(deadline, Clock.UnscaledTime))
                    throw new TimeoutException($"The {nameof(MatchFound)} for the scene \"{scene}\" has led nobody there.");
                yield return null;
            }
            Finder.FindOrThrow<MatchProvider>().CreateOnlineLobbyMatch(gameSession, playerSessionID, AccountUtils.GetLocalAccountID(), socket, sm);
            isHandedOver = true;
        }
        finally
        {
            // Nobody else could close the connection, and the player would keep the seat.
            if (!isHandedOver)
                socket.Dispose();
        }
    }
}
