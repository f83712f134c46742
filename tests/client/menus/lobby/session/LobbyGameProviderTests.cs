/*
 * Checks the list of games that is built from the lobby's messages. Hear hands a message to the
 * session as if a server had sent it, the provider changes its compositions, and the tests read
 * them through provider.All or count the provider's events. Game makes the records, each with an
 * ID of its own. The session is never connected, so no server is needed, but it has to exist
 * before the provider and a frame has to pass before the first message.
 */
using Networking.game;
using Networking.lobby.responses;
using ravirorade.data;
using ravirorade.menus;
using ravirorade.menus.prompts.behaviours;
using ravirorade.vesk.data;
using Stage;
using tricks.menus;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tests;

public sealed class LobbyGameProviderTests : LobbyTest
{
    private static readonly AccountIDUsernameMetadata Other = new() { accountID = new AccountID(), username = "Other" };

    private LobbySessionProvider session = null!;
    private ZOVLobbyGameProvider provider = null!;

    /// <summary>
    /// The names of the games in the provider's order, made with the text set in EnterLobby: a game
    /// whose first player is Corvin reads "&lt;b&gt;Corvin's".
    /// </summary>
    private string Listed => string.Join(", ", provider.All.Select(game => game.Value.GetOne<NameLookup>().Name));

    [SetUp]
    public void EnterLobby()
    {
        L.Localizer.SetPairs([new("playonline.availablegames.game", "{0}'s")]);
        session = Managers.Add(new LobbySessionProvider());
        // It is registered under the common type although it is the card game's own provider, so
        // whoever asks for the common type finds this one.
        provider = Managers.Add<ZOVLobbyGameProvider>(new TricksLobbyGameProvider());
        Host.RunFrames(1);
    }

    [Test]
    public void The_list_follows_the_lobby()
    {
        // Without a list the provider can't tell an empty lobby from one it hasn't heard of; the
        // first list makes it initialized.
        Assert.That(provider.Initialized, Is.False);
        var (mine, other) = (Game(Mira), Game(Corvin));
        Hear(new LobbyGameList { Games = [mine, other] });
        // A list is the whole truth: a game that it lacks is dropped, here Mira's.
        Hear(new LobbyGameList { Games = [other] });
        Assert.That(Listed, Is.EqualTo("<b>Corvin's"));

        Hear(new LobbyGameAdded { GameSession = mine, Account = Mira });
        var composition = provider.All[mine.GameID!];
        // Mira opened this game, and its first seat, which is hers, is selected at once.
        Assert.That(composition.GetOne<SelectedData>().Selected, Is.SameAs(composition.GetOne<PendingGameData>().PlayerData[0]));

        var changed = Game(Mira, Corvin);
        // The record is new but the ID is the old one, so this must count as news of the same
        // game.
        changed.GameID = mine.GameID;
        Hear(new LobbyJoined { GameSession = changed, Account = Corvin });
        // Views hold on to the composition, so an update has to change it and not replace it.
        Assert.That(provider.All[mine.GameID!], Is.SameAs(composition));
        Assert.That(composition.GetOne<PendingGameData>().CurrentPlayerSessionCount, Is.EqualTo(2));

        // This message brings no record, just an ID and an account, so the provider takes the
        // player out by itself: two players become one. Corvin is now first in the game, which is
        // why both games bear his name.
        Hear(new LobbyLeft { GameID = mine.GameID, Account = new AccountIDUsername { accountID = Mira.accountID, username = "Mira" } });
        Assert.That(Listed, Is.EqualTo("<b>Corvin's, <b>Corvin's"));
        Assert.That((composition.GetOne<PendingGameData>().CurrentPlayerSessionCount, composition.GetOne<PendingGameData>().AlreadyInGame), Is.EqualTo((1, false)));

        Hear(new LobbyGameRemoved { GameID = mine.GameID });
        // A second removal of the same game must pass without an exception and leave the other
        // game alone.
        Hear(new LobbyGameRemoved { GameID = mine.GameID });
        Assert.That(provider.All, Has.Count.EqualTo(1));
    }

    [Test]
    public void What_names_no_game_changes_nothing()
    {
        var (nameless, game) = (Game(Corvin), Game(Corvin));
        // A record without an ID can't be found again later, so it is skipped while the rest of
        // its list is used.
        nameless.GameID = null;
        Hear(new LobbyGameList { Games = [nameless, game] });
        Hear(new LobbyGameAdded { GameSession = nameless });
        // From here on messages come with null for the record or the ID, and none of them may
        // throw or change the list.
        Hear(new LobbyGameAdded());
        Hear(new LobbyJoined { GameSession = nameless, Account = Mira });
        Hear(new LobbyLeft { Account = new AccountIDUsername { accountID = Corvin.accountID, username = Corvin.username } });
        Hear(new LobbyGameRemoved());
        Hear(new LobbyGameStarted());
        Assert.That((provider.Initialized, Listed), Is.EqualTo((true, "<b>Corvin's")));
    }

    [Test]
    public void An_open_room_hears_of_its_game_by_a_new_list_too()
    {
        var (joined, missing, removed, full) = (Game(Corvin), Game(Mira), Game(Mira), Game(Mira, Corvin));
        Hear(new LobbyGameList { Games = [joined, missing, removed, full] });
        // These are the objects that an open room would hold. They are fetched before the changes,
        // because a dropped game can't be looked up any more.
        PendingGameData[] rooms = [.. new[] { joined, missing, removed, full }.Select(game => provider.All[game.GameID!].GetOne<PendingGameData>())];

        // The same record is sent again with one more player, so the change has to be noticed from
        // the contents and not from a new object.
        joined.PlayersInGame!.Add(Mira);
        Hear(new LobbyGameList { Games = [joined, removed, full] });
        Hear(new LobbyGameRemoved { GameID = removed.GameID });
        Hear(new LobbyGameRemoved { GameID = full.GameID });
        // The first room sees Mira come in. The second is emptied because the new list lacks it,
        // and the third because it was removed with a place still free. The fourth had both places
        // taken, and its room keeps its players when the game is removed.
        Assert.That(rooms.Select(room => (room.AlreadyInGame, room.MatchIsEmpty)), Is.EqualTo([(true, false), (false, true), (false, true), (true, false)]));
        Assert.That(Listed, Is.EqualTo("<b>Corvin's"));
    }

    /// <summary>
    /// The "seen" events need both: the player sits in the game and the waiting room is open. They
    /// come after the plain ones, and with either condition missing the plain ones still come.
    /// </summary>
    [TestCase(true, true, "in, seen in, out, seen out")]
    [TestCase(true, false, "in, out")]
    [TestCase(false, true, "in, out")]
    public void Comings_and_goings_count_more_in_the_room_of_a_game_that_the_player_is_in(bool isIn, bool isInRoom, string expected)
    {
        // The room is there by its behaviour being in the scene; nothing ties it to this game by
        // hand.
        if (isInRoom)
            new SceneObject("Room") { new WaitingForPlayersPromptBehaviour() }.EnterScene();
        List<string> happened = [];
        provider.OnPlayerJoin.Add(() => happened.Add("in"));
        provider.OnPlayerJoinAttendedMatch.Add(() => happened.Add("seen in"));
        provider.OnPlayerLeave.Add(() => happened.Add("out"));
        provider.OnPlayerLeaveAttendedMatch.Add(() => happened.Add("seen out"));
        var game = Game(isIn ? Mira : Corvin);
        Hear(new LobbyGameList { Games = [game] });

        game.PlayersInGame!.Add(Other);
        Hear(new LobbyJoined { GameSession = game, Account = Other });
        Hear(new LobbyLeft { GameID = game.GameID, Account = new AccountIDUsername { accountID = Other.accountID, username = Other.username } });
        Assert.That(string.Join(", ", happened), Is.EqualTo(expected));
    }

    /// <summary>
    /// A value must be a whole number that fits and isn't negative. "-1", words, an empty text,
    /// null and twenty digits all end as 0, and the game is listed all the same.
    /// </summary>
    [TestCase("180", "2", 180, 2)]
    [TestCase("soon", "x", 0, 0)]
    [TestCase("-1", "", 0, 0)]
    [TestCase("99999999999999999999", null, 0, 0)]
    public void Options_that_are_no_numbers_are_ignored(string timers, string? level, int seconds, int expectedLevel)
    {
        var game = Game(Corvin);
        game.Options = new() { [ZOVGameOptions.Timers] = timers, [ZOVGameOptions.AIDifficulty] = level! };
        Hear(new LobbyGameList { Games = [game] });

        var config = provider.All[game.GameID!].GetOne<ZOVMatchConfigData>();
        Assert.That((config.TurnTimer.TotalSeconds, config.AILevel), Is.EqualTo((seconds, expectedLevel)));
    }

    /// <summary>The card game's lobby allows one casual game at a time, whoever opened it; the common one leaves casual games free.</summary>
    [TestCase(true, ZOVMatchTypes.CasualType, ZOVMatchTypes.CasualType, false)]
    [TestCase(true, ZOVMatchTypes.CasualType, ZOVMatchTypes.LiveType, false)]
    [TestCase(true, ZOVMatchTypes.LiveType, ZOVMatchTypes.LiveType, true)]
    [TestCase(false, ZOVMatchTypes.CasualType, ZOVMatchTypes.CasualType, true)]
    [TestCase(false, ZOVMatchTypes.LiveType, ZOVMatchTypes.CasualType, true)]
    [TestCase(false, ZOVMatchTypes.LiveType, ZOVMatchTypes.LiveType, false)]
    public void A_seat_may_keep_the_player_out_of_other_games(bool isCardGame, string taken, string wanted, bool mayJoin)
    {
        if (!isCardGame)
        {
            provider = Managers.Add(new ZOVLobbyGameProvider());
            Host.RunFrames(1);
        }
        // Mira sits in the first game and not in the second, so the first is what may keep her out
        // of the second.
        var (first, second) = (Game(Corvin, Mira), Game(Corvin));
        (first.MatchType, second.MatchType) = (taken, wanted);
        // The game she wants is listed before the one she is in, so the answer can't depend on her
        // own game being read first.
        Hear(new LobbyGameList { Games = [second, first] });

        // Her own game stays open to her in each case, since she already has a seat there.
        Assert.That((provider.CanJoinGame(second.GameID!), provider.CanJoinGame(first.GameID!)), Is.EqualTo((mayJoin, true)));
        // The common lobby answers false even when her seat is in a casual game, as such a game
        // doesn't bind her there.
        Assert.That(provider.HasAlreadyPendingCasualGame(), Is.EqualTo(isCardGame && taken == ZOVMatchTypes.CasualType));
        Assert.That(provider.HasAlreadyPendingLiveGame(), Is.EqualTo(taken == ZOVMatchTypes.LiveType));
    }

    private static ZYVPendingGameMetadata Game(params AccountIDUsernameMetadata[] players)
    {
        // Two places and no computers, casual unless the test changes it. The count of players is
        // set to match the list, because Record leaves it out.
        var game = Record(people: 2, computers: 0, players);
        (game.GameID, game.MatchType, game.CurrentPlayerSessionCount) = (new GameID(), ZOVMatchTypes.CasualType, players.Length);
        return game;
    }

    private void Hear(Vesk.json.events.NetworkMessageEvent message) => session.DispatchOfflineMessage(message, sanitize: true);
}
