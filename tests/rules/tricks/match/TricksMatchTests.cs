/*
 * Checks how a match is set up and what it tells the outside: the deal that follows from a seed,
 * the first message and save, the seconds for a selection and the names for online lists. Tests
 * change a setup, start a table and read its match. The last one drives a computer's selection by
 * hand to see that it can be stopped.
 */
using Networking.selection.messages;
using tricks.vesk;
using tricks.vesk.enums;
using Utils;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;

namespace Tests.Matches;

public class TricksMatchTests
{
    [Test]
    public void A_seed_decides_first_who_begins_and_then_the_order_of_the_deck([Range(1, 4)] int seed)
    {
        // These calls repeat the draws of the match in the same order. Swapping them, or drawing
        // once more in between, would give another beginner and another deck.
        var random = new Random(seed);
        var beginner = random.Next(2);
        var deck = TricksDeckType.Standard.StartingDeckCards().ToList();
        deck.Shuffle(0, random.Next());

        var table = new TricksTable(TricksTable.Setup(seed, people: 2)).Start();

        Assert.That(table.Asked, Is.SameAs(table.Match.Players[beginner]));
        Assert.That(Cards.Parse(Cards.In(table.First.Hand)), Is.EquivalentTo(deck[..13]));
        Assert.That(Cards.Parse(Cards.In(table.Second.Hand)), Is.EquivalentTo(deck[13..26]));
        // The Decree is the card after the 26 dealt ones, followed by the rest of the deck. Order
        // counts here, while the hands may be sorted.
        Assert.That(Cards.Parse($"{Cards.In(table.Match.TricksPlaymat.Decree)} {Cards.In(table.Match.TricksPlaymat.Deck)}"), Is.EqualTo(deck[26..]));
    }

    [Test]
    public void A_new_game_is_shown_whole_before_anything_happens()
    {
        var table = new TricksTable(TricksTable.Setup(people: 1)).Start();

        var state = (SerializedGameState)table.Sent[0].Message;

        Assert.That(state.PlayerAccounts, Is.EqualTo(table.Match.Accounts));
        // All 33 cards are still in the Deck and the hands are empty, so the state was taken
        // before the deal.
        Assert.That(Outline(state.Entities!), Is.EqualTo(
            "Playmat(TricksPlayer(Hand PlayArea TakenTricks SelectionFilter) TricksPlayer(Hand PlayArea TakenTricks SelectionFilter) "
            + $"Deck({string.Join(" ", Enumerable.Repeat("Card", 33))}) Decree LogHolder UndoStack)"));

        // An entity with no children, or with null for them, is written as its bare name, without
        // brackets.
        static string Outline(SerializedEntity entity) =>
            entity.EntityName + (entity.Children is [_, ..] children ? $"({string.Join(" ", children.Select(Outline))})" : "");
    }

    [Test]
    public void The_first_save_says_who_sits_where()
    {
        var setup = TricksTable.Setup(people: 1);
        setup.tricksPlayers![1].aiLevel = 2;

        var save = new TricksTable(setup, saves: true).Start().Saves[0];

        Assert.That(
            save.orderedPlayers!.Select(seat => (seat.ScreenName, seat.IsHuman, seat.AILevel)),
            Is.EqualTo([("Ann", true, 0), ("Bob", false, 2)]));
    }

    /// <summary>
    /// A missing option, a word, a negative number and one too large for an int all fall back to
    /// 60.
    /// </summary>
    [TestCase(null, 60)]
    [TestCase("45", 45)]
    [TestCase("soon", 60)]
    [TestCase("-5", 60)]
    [TestCase("99999999999", 60)]
    public void A_person_gets_the_seconds_of_the_option_if_it_names_some(string? option, int seconds)
    {
        var setup = TricksTable.Setup(people: 2);
        if (option is not null)
            setup.AddOption(TricksGameOptions.Timers, option);
        var table = new TricksTable(setup).Start();

        Assert.That(table.Match.GetTimerForSelection(table.First, table.Request!), Is.EqualTo(seconds));
    }

    [Test]
    public void Online_lists_get_names_and_devices_but_no_account_of_a_computer()
    {
        var setup = TricksTable.Setup(people: 1);
        setup.tricksPlayers![0].AddMetadata("clientPlatform", "Linux");
        // The names must come out even though this list is empty.
        setup.players.Clear();
        var table = new TricksTable(setup).Start();
        table.First.SetAttribute(CoreAttributes.SteamID, "77");

        var names = table.Match.PlayerNameData;

        Assert.That(names.Select(name => (name.accountID, name.username)), Is.EqualTo([(table.First.AccountID, "Ann"), (AccountID.Empty, "Bob")]));
        Assert.That(names[0].metadata, Is.EqualTo(new Dictionary<string, string> { ["clientPlatform"] = "Linux", ["clientVersion"] = "", ["steamID"] = "77" }));
    }

    [Test]
    public void A_computer_stops_waiting_for_a_request_that_cannot_come_any_more([Values] bool byResignation)
    {
        var table = new TricksTable(TricksTable.Deal("K2 K4", "K6 K8", people: 1)).Start();
        // No request with the counter 999 turns up, so the routine keeps waiting. The three steps
        // show that it does, before its reason to wait is taken away.
        var routine = table.Second.SelectFrom(new SelectionWithTargetsRequired { Counter = 999 }, table.Match);
        Assert.That(routine.MoveNext() && routine.MoveNext() && routine.MoveNext());

        if (byResignation)
            table.Match.Resign();
        else
            table.Match.MatchDisposed = true;

        Assert.That(routine.MoveNext(), Is.False);
    }
}
