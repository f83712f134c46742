/*
 * Plays through what a player with several online games is told and where she is led, at a table,
 * in the menus and in a waiting room. Many tests begin with SitDown, which begins the other games,
 * turns down the question that each raises, seats her, and only then lets Bobby play in the
 * others. The tests then press or await words on the screen, and compare Table before and after to
 * see whether she has moved.
 */
using ravirorade.match.behaviours;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.UI;
using Tricks.Solo;
using Tricks.Table;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.notifications;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira has two online games with Bobby. While she sits at one table, he begins to wait for her at the other.</summary>
public sealed class SeveralGamesTests : LobbyFlowTest
{
    /// <summary>
    /// Holds Bobby's side of the games until the teardown disposes it. A match that a test disposes
    /// itself, by a using declaration, stays out of this list.
    /// </summary>
    private readonly List<PeerMatch> otherTables = [];

    /// <summary>
    /// Null while there is no hub, no match data or no ID in it. A changed value alone therefore
    /// doesn't prove that she sits at another table, and the waits ask for Game.IsAtTable too.
    /// </summary>
    private static GameID? Table => Finder.TryFind<ZOVMatchHub>()?.MatchData?.TryGetOne<IDComponent<GameID>>()?.ID;

    [TearDown]
    public void LeaveOtherTables()
    {
        otherTables.ForEach(static table => table.Dispose());
        // NUnit by default runs all tests of a class on one instance, so matches left here would
        // be disposed again and otherTables[0] would be a stale one.
        otherTables.Clear();
    }

    [Test]
    public void Who_leaves_a_table_hears_at_once_of_another_game_that_waits()
    {
        SitDown();
        // SitDown has already turned down a question about this same game. The one awaited here is
        // a second one, after Bobby has begun to wait.
        Game.Leave();
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.Some.Contains("Bobby is waiting for your next card"));
    }

    /// <summary>
    /// Runs twice, as Values gives a bool both false and true: from a table against the computer
    /// and from an online one.
    /// </summary>
    [Test]
    public void A_table_tells_of_another_game_that_waits_and_leads_there([Values] bool isOnline)
    {
        SitDown(isOnline);
        var here = Table;
        Press("Your turn in another game");
        Game.RunUntil(() => Game.IsAtTable && Table != here);
        Assert.That(Game.RunToChoice());
    }

    [Test]
    public void Nobody_is_led_from_a_table_to_an_own_game_that_begins_in_the_lobby()
    {
        EnterLobby();
        Press("Create a game");
        Press("Create the game");
        Await<WaitingForPlayersPrompt>();
        var here = Services.BeginGame(Mirabelle, Bobby.Account, seed: 7).GameID!;
        Game.Run(new ZOVPlayTurnCommand(here, 0, ZOVMatchTypes.CasualType));
        Assert.That(Game.RunToChoice());

        // The room she opened gets its opponent only now, while she sits elsewhere. Ten seconds
        // leave time for a wrong move to that game, and only after she leaves may the question
        // lead there.
        Opposite.Chat("Is anybody waiting?");
        Opposite.Join(Opposite.Games.Single().GameID!);
        Host.RunSeconds(10);
        Assert.That((Table, Game.IsAtTable), Is.EqualTo((here, true)));
        Game.Leave();
        Await<ConfirmOrDenyPrompt>();
        Press("Play now");
        Game.RunUntil(() => Game.IsAtTable && Table != here);
    }

    [Test]
    public void Its_sign_leaves_room_for_the_longest_word_on_an_opponent_who_is_away()
    {
        SitDown();
        var sign = Control("Your turn in another game");
        var prompt = Scenes.Find<TableLook>()!.Prompt;
        prompt.Text = L.LT("table.opponent.asked.away", "WilhelminaAmaliaMathilde");
        // Two frames pass before the measurement, so that the rectangle is that of the long name
        // and not of the text before it.
        Host.RunFrames(2);
        Assert.That(prompt.Rectangle.ScreenArea.Right, Is.LessThan(((RectangleTransform)sign.transform).ScreenArea.Left));
    }

    [Test]
    public void Nobody_leaves_a_table_for_a_game_that_has_just_ended()
    {
        SitDown();
        var here = Table;
        // Taken while the other game still runs, so that the later press hits this very sign
        // without a search for its words.
        var sign = Control("Your turn in another game");
        otherTables[0].Resign();
        Game.RunUntil(() => otherTables[0].Results is not null);
        Press(sign);
        Read("You have no part in this game any more.");
        Assert.That(Table, Is.EqualTo(here));
        Assert.That(Game.RunToChoice());
    }

    [Test]
    public void The_game_at_the_table_is_no_other_one_however_late_the_service_answers()
    {
        EnterLobby();
        otherTables.Add(Bobby.Play(Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID));
        Host.RunSeconds(12);
        Press("back");
        Game.RunUntil(() => ContinueGamesBadge.HasGames);
        // With four seconds for each answer, a list of games can arrive when she already sits at
        // the one game in it. That game must not be announced as another.
        Services.Slowness = TimeSpan.FromSeconds(4);
        Services.Break(Fault.Slow, "getgames");
        CommandUtil.Execute(new EnterOnlineGame(new ZOVPlayTurnCommand(ContinueGamesBadge.OnlyGame!, 0, ZOVMatchTypes.CasualType)));
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
        Host.RunSeconds(1);
        Assert.That(Words, Has.None.EqualTo("Your turn in another game"));
    }

    [Test]
    public void A_table_whose_game_has_just_ended_leads_to_its_results_alone()
    {
        SitDown();
        using var opposite = Bobby.Play(Table);
        Game.Play(3);
        // With animations the end of the game takes time, so the moment between the resignation
        // and the results can be observed.
        Host.SkipsAnimations = false;
        // Makes sure that the sign is there first, or its absence below would prove nothing.
        Control("Your turn in another game");

        opposite.Resign();
        Game.RunUntil(() => ZOVExitMatch.IsTooLate);
        Assert.That(Words, Has.None.EqualTo("Your turn in another game"));
        Game.RunUntil(() => Words.Contains("Victory"));
    }

    [Test]
    public void Several_that_wait_are_in_a_list_that_no_question_covers()
    {
        SitDown(others: 2);
        Press("Your turn in another game");
        Await<OnlineMatchesPrompt>();
        Host.RunSeconds(30);
        Assert.That(Prompts.OfType<ConfirmOrDenyPrompt>(), Is.Empty);
        // Two other games and the one at her own table make three.
        Assert.That(Words.Count(word => word == "Your turn"), Is.EqualTo(3));
    }

    [Test]
    public void Who_looks_at_somebodys_open_game_hears_of_another_that_waits()
    {
        EnterLobby(() => Opposite.Create());
        Finder.FindOrThrow<Notifications>().Request();
        Press("View");
        Await<WaitingForPlayersPrompt>();
        var game = Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID;
        Await<ConfirmOrDenyPrompt>();
        Press("Not now");

        // The service tells of one thing at a time.
        Host.RunSeconds(30);
        // Bobby plays only after the first question was turned down, so the second one comes from
        // his waiting and not from the game's beginning.
        otherTables.Add(Bobby.Play(game));
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.Some.Contains("Bobby is waiting for your next card"));
    }

    [Test]
    public void A_friends_question_that_the_game_of_the_own_room_replaces_is_asked_again_in_the_menus()
    {
        EnterLobby();
        Finder.FindOrThrow<Notifications>().Request();
        Press("Create a game");
        Press("Create the game");
        Await<WaitingForPlayersPrompt>();
        Services.BeginGame(Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" });
        // The challenge stays unanswered. The game of her own room then takes its place, and the
        // prompt has to return once she leaves that table.
        Await<ChallengePrompt>();
        Opposite.Chat("Is anybody waiting?");
        Opposite.Join(Opposite.Games.Single().GameID!);
        Game.RunUntil(() => Table is not null);
        otherTables.Add(Bobby.Play(Table));
        Assert.That(Game.RunToChoice());
        Game.Leave();
        Await<ChallengePrompt>();
    }

    /// <summary>Past the lobby, whose connection stays open meanwhile.</summary>
    /// <param name="isOnline">Otherwise against the computer, for which she has another name.</param>
    private void SitDown(bool isOnline = true, int others = 1)
    {
        EnterLobby();
        Finder.FindOrThrow<Notifications>().Request();
        List<GameID?> otherGames = [];
        while (otherGames.Count < others)
        {
            // Each question is answered before the next game begins, so none is still open when
            // she sits down. With two others the loop runs twice.
            otherGames.Add(Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID);
            Await<ConfirmOrDenyPrompt>();
            Press("Not now");
        }
        if (isOnline)
            Game.Run(new ZOVPlayTurnCommand(Services.BeginGame(Mirabelle, Bobby.Account, seed: 7).GameID!, 0, ZOVMatchTypes.CasualType));
        else
            Game.Start(Setups.Solo());
        Assert.That(Game.RunToChoice());
        // Bobby joins after she is seated, and the twelve seconds below let the news of his
        // waiting reach her table.
        otherTables.AddRange(otherGames.Select(game => Bobby.Play(game)));
        Host.RunSeconds(12);
    }
}
