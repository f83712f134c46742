using marro.src.account;
using Networking.game;
using Networking.lobby.responses;
using ravirorade.menus;
using ravirorade.vesk.data;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>A lobby without a connection, which says what the test says. Nothing can be written to it.</summary>
internal static class QuietLobby
{
    private static readonly string[] Scores = ["21", "16", "35"];

    /// <summary>As a lobby that has just told of the game.</summary>
    public static DataComposition Describe(ZYVPendingGameMetadata game)
    {
        Enter(game);
        return Finder.FindOrThrow<ZOVLobbyGameProvider>().All[game.GameID!];
    }

    public static void Enter(params ZYVPendingGameMetadata[] games)
    {
        var lobby = Finder.FindOrThrow<LobbySessionProvider>();
        lobby.Initialized = true;
        lobby.DispatchOfflineMessage(new LobbyGameList { Games = [.. games] }, sanitize: false);
    }

    /// <param name="host">With a "#" at its end for a locked game. "Me" stands for whoever is logged in.</param>
    public static ZYVPendingGameMetadata GameOf(string host, int number = 0)
    {
        var name = host.TrimEnd('#');
        var player = new AccountIDUsernameMetadata { accountID = name == "Me" ? AccountUtils.GetLocalAccountID() : new AccountID(), username = name };
        return new()
        {
            GameID = new GameID(new Guid(number + 1, 0, 0, new byte[8])), CreatorID = player.accountID, Name = $"{name}'s Game",
            MaximumPlayerSessionCount = 2, CurrentPlayerSessionCount = 1, PlayersInGame = [player], HasPassword = host.EndsWith('#'),
            MatchType = ZOVMatchTypes.CasualType, Options = new() { ["victoryScore"] = Scores[number % Scores.Length], ["Timers"] = "180" },
        };
    }

    public static void Show(IPrompt menu) => CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Menus, menu));
}
