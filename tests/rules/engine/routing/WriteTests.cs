/*
 * Tests the way of messages between a match and its players: numbering requests, matching answers
 * to them, and refusing what doesn't fit. Play runs the rules until they wait for an answer, and
 * Write hands one in, possibly from another thread. An answer belongs to a request by its counter,
 * so most tests check which counter is pending and what AcceptedAnswers holds. Refusals show up as
 * logged errors, which the set-up clears first. Computer players take the same requests but are
 * served by Computers.RunAll instead of the dispatcher.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messages;
using zyv.core.match;
using zyv.core.match.messages.outgoing;

namespace Tests.Routing;

public class WriteTests
{
    private TestMatch match = null!;
    private PlayerEntity player = null!;
    private MatchThread rules = null!;

    [SetUp]
    public void MakeMatch()
    {
        match = new TestMatch();
        player = match.Seat();
        rules = match.GetThread(MatchThread.MAIN_THREAD);
        LoggedErrors.Take();
    }

    /// <summary>
    /// A counter of 0 leaves the numbering to the match, which gives 1 to the first request.
    /// Without waiting, the rules go on to the next action while the request is open. Selections
    /// from 0 to 3 are allowed.
    /// </summary>
    private Action Ask(int counter = 0, bool wait = true) =>
        new IntChoiceRequired { Counter = counter, amount = 3 }.SendTo(match, player, waitForResponse: wait);

    [Test]
    public void The_counter_begins_at_1_and_grows_by_2_to_14_with_each_answer()
    {
        match.Play([Ask(), Ask()]);
        Assert.That(rules.HasPendingResponse(1));

        match.Write(new GameCustomChoice(match.GameID, 1, 1), null);

        // From 1 the counter grows by at least 2 and at most 14, hence 3 to 15.
        Assert.That(match.GetNextSelectionCounter(), Is.InRange(3, 15));
        Assert.That(rules.HasPendingResponse(match.SentOf<IntChoiceRequired>().Last().Counter));
    }

    /// <summary>
    /// Zero is a valid stored value and is kept; a negative one starts again at 1.
    /// </summary>
    [TestCase(-5, 1)]
    [TestCase(0, 0)]
    [TestCase(8, 8)]
    public void A_stored_counter_is_taken_unless_negative(int stored, int next)
    {
        match.Playmat.SetAttribute(JYAttributes.SelectionCounter, stored);
        Assert.That(match.GetNextSelectionCounter(), Is.EqualTo(next));
    }

    [Test]
    public void Requests_asked_at_the_same_time_have_numbers_of_their_own_and_old_ones_never_return()
    {
        // The three requests go out before any answer, and the last action then holds the rules
        // until answers come.
        match.Play([Ask(wait: false), Ask(wait: false), Ask(wait: false), new WaitForParallelResponse(match)]);
        Assert.That(match.SentOf<IntChoiceRequired>().Select(request => request.Counter), Is.EqualTo([1, 2, 3]));

        match.Write(new GameCustomChoice(match.GameID, 1, 3), null);
        var next = match.GetNextSelectionCounter();
        match.Write(new GameCustomChoice(match.GameID, 1, 1), null);
        // Answer 3 has moved the counter on. The late answer 1 must not set it back, or a number
        // already used could be given out again.
        Assert.That(match.GetNextSelectionCounter(), Is.GreaterThanOrEqualTo(next));
    }

    /// <summary>
    /// The counter may stand at the top level or inside "value"; both forms have to end the wait.
    /// </summary>
    [TestCase("""{"name": "X", "counter": 1}""")]
    [TestCase("""{"name": "X", "value": {"counter": 1, "selection": 2}}""")]
    public void A_plain_map_answers_like_a_message(string json)
    {
        // Waits for counter 1 without sending a request, so the map alone decides whether the wait
        // ends.
        match.Play([new Tests.Running.Steps(match, new WaitForResponseAction(player, 1, match))]);
        match.Write(Vesk.json.JSON.Deserialize(json)!, null);

        Assert.That(rules.HasPendingResponse(1), Is.False);
    }

    [Test]
    public void An_answer_from_inside_the_dispatcher_is_refused_and_logged()
    {
        // This Write happens while the match is still sending the request. It must be refused
        // without closing the request, which stays pending.
        match.SetMessageDispatcher((_, _) => match.Write(new GameCustomChoice(match.GameID, 1, 1), null));
        match.Play([Ask()]);

        Assert.That(rules.HasPendingResponse(1));
        Assert.That(LoggedErrors.Take().Single(), Does.Contain("only enqueue"));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void An_answer_that_overtakes_its_request_counts_only_from_the_player_who_is_asked(bool isAsked)
    {
        var sender = isAsked ? player : match.Seat();
        Thread answering = null!;

        // The first action starts the write while the rules are running and goes on once it waits.
        // The request therefore gets its counter 1 after the answer to it was handed in.
        match.Play([
            match.Do(() => answering = Beside.UntilItWaits(() => match.Write(new GameCustomChoice(null, 1, 1), sender.AccountID))),
            Ask(),
        ]);
        answering.Join();

        Assert.That(match.AcceptedAnswers, Has.Count.EqualTo(isAsked ? 1 : 0));
    }

    [Test]
    public void Of_many_answers_at_once_one_counts()
    {
        match.Play([Ask(), Ask()]);

        // All 64 carry counter 1 and an allowed selection from 0 to 3. The first one accepted
        // moves the rules to the second request, whose higher counter the others can't match.
        Parallel.For(0, 64, index => match.Write(new GameCustomChoice(null, index % 4, 1), player.AccountID));

        Assert.That((match.AcceptedAnswers.Count, rules.HasPendingResponses()), Is.EqualTo((1, true)));
    }

    [Test]
    public void A_message_before_the_start_is_refused_and_keeps_its_secrets_from_the_log()
    {
        match.Write(new Networking.service.JoinGameSession { Token = "secret" }, null);

        // The log names the type of the message but must not print its content, since that can
        // hold a token.
        Assert.That(LoggedErrors.Take().Single(), Does.Contain("hasn't started").And.Contain("JoinGameSession").And.Not.Contain("secret"));
    }

    [Test]
    public void A_request_that_the_host_fails_to_take_ends_the_game_and_other_messages_only_the_log()
    {
        match.SetMessageDispatcher((_, _) => throw new IOException("line is down"));

        match.Play([new Shuffled().Send(match), Ask()]);

        // Both messages fail and are logged, but just the request leads to a failure: without it
        // nobody could answer and the rules would wait forever.
        Assert.That(LoggedErrors.Take(), Has.Count.EqualTo(2).And.All.Contains("line is down"));
        Assert.That(match.Failures.Single().Code, Is.EqualTo(MatchErrors.SERVER_CRASH));
        Assert.That(rules.HasPendingResponses(), Is.False);
    }

    [Test]
    public void A_late_answer_after_a_resignation_is_refused()
    {
        match.Play([Ask()]);
        // The map names no player; who resigns is taken from the account passed along with it.
        match.Write(Map("ResignPBMGame"), player.AccountID);
        Assert.That(match.ResigningAccountID, Is.EqualTo(player.AccountID));
        Assert.That(match.SentOf<ZOVGameResults>().Count(), Is.EqualTo(1));

        // Counter 1 was pending until the resignation, so the refusal is due to the game being
        // over and not to a wrong number.
        match.Write(new GameCustomChoice(match.GameID, 1, 1), null);
        Assert.That(LoggedErrors.Take(), Has.Count.EqualTo(1));
    }

    [Test]
    public void A_computer_player_is_asked_in_process_and_hears_nothing_else()
    {
        player.SetAttribute(JYAttributes.IsAIPlayer, true);
        var answers = new List<object?>();
        // The last action runs only after the request is answered, which happens in RunAll, so
        // answers is still empty when Play returns.
        match.Play([new Shuffled().SendTo(match, player), Ask(), match.Do(() => answers.Add(match.GetLastResponse()))]);
        match.Computers.RunAll();

        Assert.That(match.Sent, Is.Empty);
        Assert.That(((GameCustomChoice)answers.Single()!).Selection, Is.InRange(0, 3));
    }

    [Test]
    public void A_bad_answer_of_a_computer_player_is_replaced_by_an_allowed_one()
    {
        player.SetAttribute(JYAttributes.IsAIPlayer, true);
        match.Play([Ask()]);
        // Selection 99 exceeds the amount of 3. The rules must go on even so, and AcceptedAnswers
        // has to hold the substitute, not this message.
        match.Write(new GameCustomChoice(match.GameID, 99, 1), null);

        var taken = (GameCustomChoice)match.GetLastResponse()!;
        Assert.That(taken.Selection, Is.InRange(0, 3));
        Assert.That(match.AcceptedAnswers.Single(), Is.SameAs(taken));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void A_computer_player_stops_looking_when_nobody_will_ask(bool isDisposed)
    {
        match.Play([Ask()]);
        // The rules wait for counter 1, so request 5 is not pending and the routine keeps looking
        // for it. The three steps below show that it doesn't give up by itself.
        var routine = player.SelectFrom(new IntChoiceRequired { Counter = 5 }, match);
        Assert.That(routine.MoveNext() && routine.MoveNext() && routine.MoveNext());

        if (isDisposed)
            match.MatchDisposed = true;
        else
            match.Resign();

        Assert.That(routine.MoveNext(), Is.False);
    }

    private static Dictionary<string, object?> Map(string name) => new() { ["name"] = name };
}
