/*
 * Breaks the connection of an online match in several ways and checks that chat lines typed
 * meanwhile reach the opponent once and in order. BeginToChat routes the match traffic through a
 * BadRoad, whose flags drop frames silently, and gets a first "Ha" across, so lists of what Bobby
 * heard begin with it. A test then calls Cut, or sets the flags itself, says lines with Say and
 * restores everything with Mend. Mend recognises a newly laid table by comparing it with the field
 * lost, which must therefore be set beforehand.
 */
using marro;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Vesk.game.messages.chat;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.match;

namespace Tests;

/// <summary>What is said in the chat during a break is heard when that is over, however long it was: each line once, and in its order.</summary>
public sealed class UnheardLinesTests : OnlineMatchTest
{
    /// <summary>
    /// In seconds. After a break this long the tests expect another table to be laid, while after 3
    /// seconds the old one goes on.
    /// </summary>
    private const int LongBreak = 20;

    private BadRoad road = null!;
    private VeskOnlineMatch lost = null!;

    private static ChatView Chat => Scenes.Find<ChatView>()!;

    /// <summary>
    /// Read from the view anew at each enumeration, so it follows the chat of whichever table is
    /// open.
    /// </summary>
    private static IEnumerable<string> Shown => Chat.gameObject.GetAllBelow<ChatMessageView>().Select(static line => line.messageField.Text!);

    private IEnumerable<string> HeardByBobby => LinesAt(Opposite);

    [SetUp]
    public void BeginToChat()
    {
        Services.Reroute("match", road = new BadRoad());
        SitDown();
        OpenChat();
        Say("Ha");
        // Without this wait "Ha" could still be under way when a test cuts the line, and the
        // counts that include it would vary.
        Host.RunUntil(() => HeardByBobby.Any());
    }

    [Test]
    public void They_arrive_after_the_break_also_those_of_which_only_the_answer_was_lost([Values(0, 1, 3)] int heardByHost, [Values(3, LongBreak)] int seconds)
    {
        // The second "Ha" and the third repeat the one from the setup, so lines told apart by
        // their text alone would go missing. With heardByHost = 1 the first of these gets through
        // and the next two are lost. The player is deaf throughout, so even a line that arrived
        // stays unconfirmed.
        string[] lines = ["Ha", "Are you there?", "Ha", "Hello?"];
        road.IsPlayerDeaf = true;
        for (var line = 0; line < 3; line++)
        {
            road.IsHostDeaf = line >= heardByHost;
            Say(lines[line]);
        }
        Cut();
        Host.RunSeconds(1);
        Say(lines[3]);
        Assert.That(Shown, Is.EqualTo(lines.Prepend("Ha")));
        Assert.That(Words, Has.Some.EqualTo("Sending…"));
        Opposite.Chat("Where are you?");
        Host.RunSeconds(seconds);
        // The "Ha" of the setup, the lines that got through, and Bobby's own question: with
        // heardByHost = 1 that makes 3.
        Assert.That(HeardByBobby.Count(), Is.EqualTo(1 + heardByHost + 1));

        Mend(isTableLost: seconds == LongBreak);
        // Bobby's question is left out here because its place among the lines depends on
        // heardByHost. The next check includes it, and so compares the full order on both sides.
        Assert.That(HeardByBobby.Where(static line => line != "Where are you?"), Is.EqualTo(lines.Prepend("Ha")));
        Assert.That(Shown, Is.EqualTo(HeardByBobby));
        Assert.That(Words, Has.None.EqualTo("Sending…"));
    }

    [Test]
    public void They_outlast_a_second_break_together_with_a_card([Values] bool isHistoryKnown)
    {
        Cut();
        Say("1");
        var card = Game.Choice!.AvailableSelections[^1];
        Game.Answer(card);
        Host.RunSeconds(LongBreak);
        // The table has given up by now, so "2" is typed in another state than "1", which was said
        // just after the cut.
        Assert.That(Table.LeftBecauseOf, Is.Not.EqualTo(ReconnectBehaviour.None));
        Say("2");
        // Mend leaves this flag alone, so the new table comes up without the chat's history. The
        // waiting lines are then held back, and Bobby still has only "Ha" until a later mend lets
        // the history through.
        road.SwallowsHistory = !isHistoryKnown;
        Mend();
        Assert.That(HeardByBobby, Is.EqualTo(isHistoryKnown ? ["Ha", "1", "2"] : (string[])["Ha"]));
        Say("3");
        Assert.That(Shown, Is.EqualTo((string[])["1", "2", "3"]).Or.EqualTo((string[])["Ha", "1", "2", "3"]));

        Cut();
        Host.RunSeconds(LongBreak);
        road.SwallowsHistory = false;
        Mend();
        Assert.That(HeardByBobby, Is.EqualTo((string[])["Ha", "1", "2", "3"]));
    }

    [Test]
    public void Whoever_has_left_says_them_on_coming_back_and_at_no_other_table_and_with_no_other_login()
    {
        Cut();
        Say("Good luck!");
        Host.RunSeconds(40);
        Press("Not now");
        Services.Mend();
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Game.TakeErrors();

        // The first visit has the wrong table and the second the wrong login. Only the last has
        // both right, and the line must come there: had an earlier visit used it up, it would be
        // missing at the end.
        using var other = Bobby.Play(Services.BeginGame(Mirabelle, Bobby.Account, null, seed: 8).GameID);
        Visit(other.GameID);
        Mira.LogIn(Services.TokenOf(Bobby.Account));
        Visit(Session.GameID!);
        Mira.LogIn(Services.TokenOf(Mirabelle));
        using var again = Bobby.Play(Session.GameID!);
        Assert.That(LinesAt(again), Is.Empty);
        Visit(Session.GameID!);
        Assert.That((LinesAt(again), LinesAt(other)), Is.EqualTo(((string[])["Good luck!"], Array.Empty<string>())));
    }

    [Test]
    public void Whoever_has_gone_on_at_another_device_says_none_twice()
    {
        Cut();
        Say("Good luck!");
        Say("I am late");
        using var elsewhere = Services.AddPeer(Mirabelle).Play(Session.GameID, answersAtOnce: false);
        elsewhere.Chat("Good luck!");
        Host.RunSeconds(LongBreak);
        Services.Mend();
        Game.RunUntil(() => Words.Any(static words => words.Contains("signed in on another device")));
        Press("Back to the table");
        Game.RunUntil(() => Table is { } table && table != lost);
        Host.RunSeconds(3);
        Assert.That(HeardByBobby, Is.EqualTo((string[])["Ha", "Good luck!", "I am late"]));
        Game.TakeErrors();
    }

    [Test]
    public void Without_a_network_they_wait_too_and_those_that_got_through_before_come_once()
    {
        // Cut isn't called here, so the table that Mend compares with is noted by hand.
        lost = Table;
        Host.Network.Pretended = Reachability.None;
        // Only the reported reachability changes, and frames still pass: "1" reaches Bobby. "2"
        // does too, but its answer is lost, and "3" doesn't arrive at all.
        Say("1");
        road.IsPlayerDeaf = true;
        Say("2");
        road.IsHostDeaf = true;
        Say("3");
        Host.RunSeconds(LongBreak);
        Assert.That((Shown, HeardByBobby), Is.EqualTo(((string[])["Ha", "1", "2", "3"], (string[])["Ha", "1", "2"])));
        Host.Network.Pretended = null;
        Mend();
        Assert.That(HeardByBobby, Is.EqualTo((string[])["Ha", "1", "2", "3"]));
    }

    [Test]
    public void A_seat_that_is_forgotten_while_the_table_is_laid_costs_none_either()
    {
        Cut();
        Say("1");
        Host.RunSeconds(LongBreak);
        road.SwallowsTable = true;
        Services.Mend();
        // Stops when the new table has its session but, with its state swallowed, can't be played
        // yet. The seat is forgotten in just that gap.
        Game.RunUntil(() => Table is { PlayerSessionID: not null } table && table != lost);
        Host.RunSeconds(1);
        Services.Break(Fault.Refusing, "match");
        Services.ForgetSeats();
        // Has to be lifted before the second mend, or no game state would arrive and RunToChoice
        // could reach no choice.
        road.SwallowsTable = false;
        Host.RunSeconds(2);
        Services.Mend();
        Assert.That(Game.RunToChoice());
        Host.RunSeconds(1);
        OpenChat();
        Assert.That(Shown, Is.EqualTo((string[])["Ha", "1"]));
        Game.TakeErrors();
    }

    /// <summary>
    /// Counts only lines that were added one by one. A history, which comes as GameChatMessages, is
    /// no line heard, so reconnecting doesn't inflate the result.
    /// </summary>
    private static IEnumerable<string> LinesAt(PeerMatch table) =>
        table.Heard.Select(static message => JSON.Deserialize(message)).OfType<GameChatAdded>().Select(static added => added.Message!.Message!);

    private void Visit(GameID game)
    {
        Game.Run(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType));
        // Gives waiting lines the time to go out before the table is left again.
        Host.RunSeconds(3);
        Game.Leave();
    }

    private void OpenChat()
    {
        Press("Chat");
        Host.RunSeconds(1);
    }

    private void Say(string line)
    {
        Host.Type($"{line}\n");
        Host.RunSeconds(0.2f);
    }

    private void Cut()
    {
        lost = Table;
        Services.Break(Fault.Cut);
        Services.Break(Fault.Refusing);
    }

    private void Mend(bool isTableLost = true)
    {
        // No new table may have been laid during the break. Of the road's flags only the two for
        // deafness are reset below, so a test can keep history swallowed beyond the mend.
        Assert.That(Table, Is.SameAs(lost));
        (road.IsPlayerDeaf, road.IsHostDeaf) = (false, false);
        Services.Mend();
        if (isTableLost)
        {
            Game.RunUntil(() => Table is { } table && table != lost);
            Assert.That(Game.RunToChoice());
            // The wait above ended at another table, whose chat has to be opened before Shown can
            // read it.
            OpenChat();
        }
        Host.RunSeconds(3);
        Game.TakeErrors();
    }

    /// <summary>It loses frames while the connection stays open.</summary>
    private sealed class BadRoad : IRoad
    {
        /// <summary>
        /// The flags are volatile so that a change made by the test is seen by whichever thread
        /// carries the frames.
        /// </summary>
        public volatile bool IsPlayerDeaf;
        public volatile bool IsHostDeaf;
        public volatile bool SwallowsHistory;
        public volatile bool SwallowsTable;

        /// <summary>
        /// An empty sequence drops the frame. History and game state are recognised by their type
        /// name in the frame's text.
        /// </summary>
        public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame) =>
            IsPlayerDeaf || (SwallowsHistory && frame.Contains(nameof(GameChatMessages))) || (SwallowsTable && frame.Contains(nameof(SerializedGameState)))
                ? []
                : [(frame, TimeSpan.Zero)];

        public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame) => IsHostDeaf ? [] : [(frame, TimeSpan.Zero)];
    }
}
