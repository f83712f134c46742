/*
 * Checks the ways in which a person can leave a game and what becomes of the seat. A ResignPBMGame
 * message or Resign gives the game up and the opponent wins, while HandleResignGame and
 * HandleIdleResignFromGame hand the seat to a computer as long as another person remains. Table
 * deals a short round with one seat at 20 points. Computers answer only when RunComputers or a
 * similar call lets them, so tests can look at the state in between.
 */
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.messages;
using vorn.src.matchMaking.messages;

namespace Tests.Matches;

public class ResigningTests
{
    /// <summary>One seat is a point short of victory, the other has none.</summary>
    private static TricksTable Table(string matchType, int people, int leadingSeat = 0, TricksDeckType deck = default)
    {
        var setup = TricksTable.Deal("K2 K4 K7", "K6 K8 K10", people: people, matchType: matchType, deckType: deck);
        setup.tricksPlayers![leadingSeat].startingPoints = 20;
        return new TricksTable(setup, saves: true).Start();
    }

    private static string? WinnerOf(TricksTable table) => table.Results!.results!.Single(entry => entry.didWin).playerName;

    [TestCase("Solo", 1, 0)]
    [TestCase("Challenge", 1, 0)]
    [TestCase("PassAndPlay", 2, 1)]
    [TestCase("Live", 2, 0)]
    [TestCase("Friend", 2, 1)]
    public void Who_gives_up_loses_however_far_ahead_and_whoever_is_in_control(string matchType, int people, int seat)
    {
        // The leaver gets the 20 points, so a result that went by points would name the wrong
        // winner.
        var table = Table(matchType, people, leadingSeat: seat);
        var leaver = table.Match.Players[seat];

        table.Write(new ResignPBMGame(table.Match.GameID), leaver.AccountID);

        Assert.That(WinnerOf(table), Is.EqualTo(leaver.Opponent!.PlayerName));
        Assert.That(table.Achievements(), Has.None.StartsWith(leaver.PlayerName));
        // Points() keeps the true score of 20, while the Points attribute drops to -1 for the one
        // who gave up.
        Assert.That((leaver.Points(), leaver.GetAttributeValue(JYAttributes.Points, 0)), Is.EqualTo((20, -1)));
        Assert.That(table.Request, Is.Null);
    }

    [TestCase("PassAndPlay", 2, "Ann")]
    [TestCase("Solo", 1, "Bob")]
    public void Without_a_name_the_person_in_control_gives_up_or_else_the_first_person(string matchType, int people, string winner)
    {
        // In PassAndPlay Bob is a person in control, so he gives up and Ann wins. In Solo the
        // computer is to move, so the resignation falls to Ann, the first person, and Bob wins.
        var table = Table(matchType, people);
        // Bob has control now. A computer hasn't answered yet.
        table.Match.Write(table.AnswerWith(table.Card("K2").EntityID), null);

        table.Match.Resign();

        Assert.That(WinnerOf(table.RunComputers()), Is.EqualTo(winner));
    }

    /// <summary>Bob takes a Treasure for the last point, and the round goes on. No second trick has begun when Ann leaves.</summary>
    [TestCase("gives up", "Ann")]
    [TestCase("leaves her seat to the computer", null)]
    public void The_results_tell_who_has_given_up_and_how_early_though_the_goal_was_reached(string ann, string? quitter)
    {
        // K8 beats K7 and the Treasure lifts Bob from 20 to 21, with two cards left in each hand.
        var table = Table("Live", 2, leadingSeat: 1).Play("K7 K8");
        if (ann == "gives up")
            table.Write(new ResignPBMGame(table.Match.GameID), table.First.AccountID);
        else
            table.Match.HandleResignGame(table.First.AccountID);

        var results = table.RunComputers().PlayOn().Results!;

        Assert.That(results.results![1].finalScore, Is.AtLeast(21));
        // Giving up names Ann as quitter and marks the game as called off. Handing over the seat
        // does neither, because the computer plays the round to its end.
        Assert.That((results.Quitter?.playerName, results.WasCalledOff), Is.EqualTo((quitter, quitter is not null)));
    }

    [Test]
    public void After_the_results_leaving_changes_nothing()
    {
        // FromNowOn leaves out what was sent earlier, so Sent holds only what the calls below
        // cause.
        var table = Table("Live", 2).PlayOn().FromNowOn();
        var account = table.First.AccountID;

        table.Match.Resign(account);
        table.Match.HandleResignGame(account);
        table.Match.HandleIdleResignFromGame(account);
        // The task must be complete at once, without an await, since there is no computer to wait
        // for.
        Assert.That(table.Match.HandleResignGameAsync(account).IsCompletedSuccessfully);

        Assert.That(table.Sent, Is.Empty);
        Assert.That(table.Match.HasResigned(account), Is.False);
    }

    [Test]
    public void The_computer_takes_the_seat_of_an_idle_player_and_the_result_counts_as_played()
    {
        var table = Table("Live", 2).FromNowOn();

        table.Match.HandleIdleResignFromGame(table.First.AccountID);

        Assert.That(table.Lines(), Is.EqualTo([$"to Ann: {nameof(IdleResignFromGame)}"]));
        Assert.That(table.Match.HumanAccountIDs, Is.EqualTo([table.Second.AccountID]));
        // The save keeps a player state for people only, so Ann's is gone once the computer has
        // her seat.
        Assert.That(table.Match.SaveData!.playerStates!.Keys, Is.EqualTo([table.Second.AccountID]));
        Assert.That(table.Match.SaveData.orderedPlayers!.Select(seat => (seat.IsHuman, seat.AILevel)), Is.EqualTo([(false, 3), (true, 0)]));
        // Ann's seat still has its 20 points and can win, unlike after a resignation.
        Assert.That(WinnerOf(table.RunComputers().PlayOn()), Is.EqualTo("Ann"));
    }

    /// <summary>
    /// Two tables with the same seed are compared: in one Ann is a person who leaves at once, in
    /// the other her seat is a computer of level 3 from the start. Her cards in the first round
    /// must be the same, also when both tables go on from a save.
    /// </summary>
    [Test]
    public void The_computer_that_takes_a_seat_plays_as_Hard_would_from_the_start([Values] bool goesOnFromSave)
    {
        for (var seed = 1; seed <= 5; seed++)
        {
            var (left, hard) = (WithComputer(seed, leaves: true), WithComputer(seed, leaves: false));
            Assert.That(RoundOf(left), Is.EqualTo(RoundOf(hard)));
        }

        TricksTable WithComputer(int seed, bool leaves)
        {
            var setup = TricksTable.Setup(seed, people: 2, matchType: "Live");
            (setup.tricksPlayers![0].isHuman, setup.tricksPlayers[0].aiLevel) = (leaves, leaves ? 0 : 3);
            // Both tables get the same first dealer, so that a difference can come only from the
            // computer in Ann's seat.
            setup.tricksPlayers[0].isFirstDealer = true;
            var table = new TricksTable(setup, saves: true).Start();
            if (leaves)
                table.Match.HandleResignGame(table.First.AccountID);
            table.RunComputers();
            return goesOnFromSave ? table.Resume() : table;
        }

        // Bob always takes the first card that he may.
        static string RoundOf(TricksTable table)
        {
            // Bob is the only person left, so each request that reaches this loop is his. His
            // fixed rule keeps his play from hiding a difference in Ann's.
            while (table.Match.RoundNumber() == 1)
                table.Write(table.AnswerWith(table.Offer.ValidTargets![0]));
            return Cards.Text(table.First.EachRoundResults()[1].cardsPlayed!.Select(card => table.Match.Entities[card]));
        }
    }

    [Test]
    public void Who_has_left_the_seat_to_the_computer_can_neither_play_nor_resign([Values] bool resigns)
    {
        var table = Table("Live", 2);
        var leaver = table.First.AccountID;
        // The message is made before Ann leaves, while the request that it answers is still open.
        object message = resigns ? new ResignPBMGame(table.Match.GameID) : table.AnswerWith(table.Card("K2").EntityID);
        table.Match.HandleResignGame(leaver);

        table.FromNowOn().Match.Write(message, leaver);

        Assert.That(table.Sent, Is.Empty);
        Assert.That(LoggedErrors.Take().Single(), Does.Contain("computer holds the seat"));
        // The refused message must not block the game: the computer plays for Ann and then Bob is
        // asked.
        Assert.That(table.RunComputers().Asked, Is.SameAs(table.Second));
    }

    [Test]
    public void The_game_ends_when_the_last_person_is_idle()
    {
        var table = Table("Live", 2, leadingSeat: 1);

        table.Match.HandleIdleResignFromGame(table.First.AccountID);
        // No person is left after this, so the game ends instead of going on between computers.
        // Bob loses despite his 20 points, as he is the last to go.
        table.RunComputers().Match.HandleIdleResignFromGame(table.Second.AccountID);

        Assert.That(WinnerOf(table), Is.EqualTo("Ann"));
    }

    /// <summary>
    /// If Ann leaves, Bob's open question must stay his. If Bob leaves, the computer answers for
    /// him and the same kind of question goes to Ann.
    /// </summary>
    [TestCase(0, "Bob")]
    [TestCase(1, "Ann")]
    public void During_a_Gift_the_computer_answers_only_for_who_left(int leavingSeat, string askedNext)
    {
        // Ann keeps control, but Bob is asked first.
        var table = Table("Live", 2, deck: TricksDeckType.GiftsReplaceTreasures).Play("K7");

        table.Match.HandleResignGame(table.Match.Players[leavingSeat].AccountID);

        Assert.That(table.RunComputers().Asked?.PlayerName, Is.EqualTo(askedNext));
        Assert.That(table.Request!.TargetType, Is.EqualTo(TricksPickerKinds.ChooseGiftForOther));
    }

    [Test]
    public async Task A_host_can_wait_until_the_computer_has_answered_for_who_left()
    {
        // Whichever Woodcutter it plays, the computer is asked once more.
        var table = new TricksTable(TricksTable.Deal("K5 B5 M5", "K6 K8 K10", people: 2, matchType: "Live")).Start();

        // RunComputers isn't called here, so the awaited task itself has to cover both answers of
        // the computer.
        await table.Match.HandleResignGameAsync(table.First.AccountID);

        Assert.That(table.Asked, Is.SameAs(table.Second));
        Assert.That(table.Match.HasResigned(table.First.AccountID));
    }

    [Test]
    public async Task Who_leaves_while_the_other_thinks_is_saved_as_a_computer_once()
    {
        var table = Table("Live", 2);
        var saves = table.Saves.Count;

        await table.Match.HandleResignGameAsync(table.Second.AccountID);
        await table.Match.HandleResignGameAsync(table.Second.AccountID);

        // Ann is the one asked, so Bob's leaving has to cause a save of its own. The second call
        // finds him gone and adds none.
        Assert.That(table.Saves, Has.Count.EqualTo(saves + 1));
        var resumed = table.Resume();
        Assert.That(resumed.Second.IsAI);
        Assert.That(resumed.PlayOn().Results, Is.Not.Null);
    }

    [Test]
    public async Task A_player_who_leaves_on_another_thread_waits_until_the_rules_stand([Values] bool hasDisconnected)
    {
        var table = Table("Live", 2);
        var (match, leaver) = (table.Match, table.First.AccountID);
        Task? leaving = null;
        var hasLeftMeanwhile = false;
        // The handler runs in the middle of Write, at its first save. It starts the leaving on
        // another thread and gives it 100 ms to get through, which it must not manage before Write
        // is done.
        table.Saved += () =>
        {
            // Leaving can save as well and would otherwise start a second leaver from here.
            if (leaving is not null)
                return;
            leaving = hasDisconnected ? Task.Run(() => match.HandleResignGameAsync(leaver)) : Task.Run(() => match.HandleResignGame(leaver));
            hasLeftMeanwhile = SpinWait.SpinUntil(() => match.HasResigned(leaver), millisecondsTimeout: 100);
        };

        match.Write(table.AnswerWith(table.Offer.ValidTargets![0]), leaver);
        await leaving!;

        Assert.That((hasLeftMeanwhile, match.HasResigned(leaver)), Is.EqualTo((false, true)));
    }
}
