/*
 * Checks what happens when players answer in time, too late or not at all, on a clock that only
 * the tests move. StartMatch seats one player in a TimedMatch, which sends the timer messages to a
 * TimerMessageRouter, and the tests then let it ask for numbers. Awaited tells which request is
 * open, and ConsecutiveAITimeouts how the router judged the player. The expected values show that
 * this count stands at 1 before the first time-out, grows by one with each, and falls to 0 after a
 * timely answer to a timer of one's own.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.messageRouters;
using Vesk.messages.timer;
using Vesk.utils.ids;
using zyv.core.match.messages.outgoing;

namespace Tests.Timers;

public class TimerTests
{
    private MainLoop loop = null!;
    private TimedMatch match = null!;
    private PlayerEntity player = null!;

    [SetUp]
    public void StartMatch()
    {
        // The loop comes first: it installs the synchronization context that later waits return
        // to, and the match needs its clock.
        loop = new MainLoop();
        match = new TimedMatch { Time = loop.Clock };
        player = match.Seat();
        match.Start();
    }

    [TearDown]
    public void StopLoop() => loop.Dispose();

    /// <summary>Asks the player for a number again and again.</summary>
    private void AskForEver() => match.Play(Requests());

    private IEnumerable<Action> Requests()
    {
        // The loop may be endless because the next request is made only when the rules ask for it,
        // after the previous one has been dealt with.
        for (var counter = 1; ; counter++)
            yield return Request(counter).SendTo(match, player);
    }

    /// <summary>
    /// The counter of the open request. Requests are numbered from 1, so 2 means that the first has
    /// been answered, by the player or on the player's behalf.
    /// </summary>
    private int Awaited => match.GetThread("match").GetCounterForPlayerEntity(player);

    private void WaitFor(int seconds) => loop.Advance(seconds);

    [Test]
    public void The_countdown_is_shown_before_the_request()
    {
        AskForEver();

        // The order matters here, not just the presence of both messages.
        Assert.That(match.Sent.Select(sent => sent.Message.GetType()), Is.EqualTo([typeof(DisplayTimer), typeof(IntChoiceRequired)]));
        Assert.That(match.SentOf<DisplayTimer>().Single().WaitTime, Is.EqualTo(60));
    }

    [Test]
    public void Who_answers_in_time_is_forgiven_and_sees_the_countdown_go()
    {
        AskForEver();
        var timer = match.TimerID;

        match.Write(new GameCustomChoice(match.GameID, 1, 1), player.AccountID);
        // The second request has a countdown of its own from the moment of the answer, so after 59
        // seconds it is still open.
        WaitFor(59);

        Assert.That(match.SentOf<HideTimer>().Single().TimerID, Is.EqualTo(timer));
        Assert.That((Awaited, player.ConsecutiveAITimeouts), Is.EqualTo((2, 0)));
    }

    [Test]
    public void Who_is_late_is_answered_for_and_the_third_time_resigned()
    {
        AskForEver();

        // 59 and 1 seconds test both sides of the limit of 60.
        WaitFor(59);
        Assert.That(Awaited, Is.EqualTo(1));
        WaitFor(1);
        Assert.That(Awaited, Is.EqualTo(2));
        WaitFor(60);
        Assert.That((Awaited, match.ResignedForIdling.Count), Is.EqualTo((3, 0)));
        WaitFor(60);

        // The count goes from 1 to 2 to 3 with the first two time-outs, and the third one finds it
        // at 3 and resigns the player.
        Assert.That(match.ResignedForIdling, Is.EqualTo([player.AccountID]));
        Assert.That(match.SentOf<HideTimer>(), Is.Empty);
    }

    [Test]
    public void After_a_time_out_the_computer_players_go_on_by_themselves()
    {
        var computer = match.Seat();
        computer.SetAttribute(JYAttributes.IsAIPlayer, true);
        match.Play([Request(1).SendTo(match, player), Request(2).SendTo(match, computer), Request(3).SendTo(match, player)]);

        // Only the first request runs out. The computer player's request must be dealt with
        // without more time passing, which leaves the third one open.
        WaitFor(60);

        Assert.That(Awaited, Is.EqualTo(3));
    }

    [Test]
    public void An_answer_just_after_the_time_is_refused_however_slow_the_runner()
    {
        // This runner never carries anything out, so the time-out has to settle the request
        // without its help.
        var runner = new IdleRunner();
        match.Runner = runner;
        AskForEver();
        var late = new GameCustomChoice(match.GameID, 1, 1);

        WaitFor(60);
        match.Write(late, player.AccountID);

        // The one accepted answer is that of the time-out. The late one neither counts as an
        // answer nor resets the count, and no routine was started.
        Assert.That(match.AcceptedAnswers.Single(), Is.Not.SameAs(late));
        Assert.That((player.ConsecutiveAITimeouts, runner.Routines), Is.EqualTo((2, 0)));
    }

    [Test]
    public void A_time_that_runs_out_while_the_answer_is_on_its_way_in_does_not_count()
    {
        AskForEver();
        Thread expiring = null!;

        // The time-out needs this lock and is held up on its own thread, while this thread can
        // enter the lock again and deliver the answer. When the lock is released, the time-out
        // finds its request already answered.
        lock (match.RulesLock)
        {
            expiring = Beside.UntilItWaits(() => WaitFor(60));
            match.Write(new GameCustomChoice(match.GameID, 1, 1), player.AccountID);
        }
        // Joining must wait until the lock is released; inside it, both threads would wait for
        // each other.
        expiring.Join();

        Assert.That((Awaited, player.ConsecutiveAITimeouts, match.SentOf<HideTimer>().Count()), Is.EqualTo((2, 0, 1)));
    }

    [Test]
    public void A_timer_that_another_has_replaced_does_nothing()
    {
        AskForEver();
        // The new timer starts at the same moment but runs for 90 seconds. At 60 the replaced one
        // would be due and must change nothing; at 90 the new one runs out.
        match.Write(new SetTimer { TimerID = new TimerID(), AccountID = player.AccountID, SelectionMessage = Request(1), Wait = 90 }, null);

        WaitFor(60);
        Assert.That((Awaited, player.ConsecutiveAITimeouts), Is.EqualTo((1, 1)));
        WaitFor(30);
        Assert.That((Awaited, player.ConsecutiveAITimeouts), Is.EqualTo((2, 2)));
    }

    [Test]
    public void The_timer_ends_with_the_rules([Values] bool areBroken)
    {
        // At 3 the next time-out would resign the player, so a timer left running would show in
        // both values below.
        player.ConsecutiveAITimeouts = 3;
        AskForEver();

        if (areBroken)
            match.ReportFailure(new InvalidOperationException());
        else
            match.Resign();
        // The timer must be gone at once, not only when its time is up.
        Assert.That(match.TimerID, Is.Null);
        WaitFor(60);

        Assert.That((player.ConsecutiveAITimeouts, match.ResignedForIdling.Count), Is.EqualTo((3, 0)));
    }

    [Test]
    public void An_error_at_the_end_of_the_time_still_brings_an_answer()
    {
        match.FailsOnIdling = true;
        // This is over the limit, so the time-out tries to resign the player and meets the
        // exception. The request must be answered all the same.
        player.ConsecutiveAITimeouts = 5;
        AskForEver();
        LoggedErrors.Take();

        WaitFor(60);

        Assert.That(Awaited, Is.EqualTo(2));
        Assert.That(LoggedErrors.Take(), Has.Some.Contains("idle"));
    }

    [Test]
    public void A_timer_of_a_disposed_match_does_nothing()
    {
        AskForEver();
        match.MatchDisposed = true;
        WaitFor(60);

        // Both values are as they were before the wait, so the time-out neither answered nor
        // counted.
        Assert.That((Awaited, player.ConsecutiveAITimeouts), Is.EqualTo((1, 1)));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void A_common_timer_ends_with_the_last_answer(bool bothAnswer)
    {
        var other = match.Seat();
        AskBothWithCommonTimer(other);

        match.Write(new GameCustomChoice(match.GameID, 1, 1), player.AccountID);
        // The other player still has to answer, so the countdown must stay visible for both.
        Assert.That(match.SentOf<HideTimer>(), Is.Empty);
        if (bothAnswer)
            match.Write(new GameCustomChoice(match.GameID, 1, 2), other.AccountID);
        WaitFor(30);

        Assert.That(match.SentOf<HideTimer>().Select(hide => hide.AccountID), Is.EqualTo([player.AccountID, other.AccountID]));
        // An answer under the common timer leaves the count at 1 and doesn't reset it to 0; a
        // missed one raises it to 2.
        Assert.That((player.ConsecutiveAITimeouts, other.ConsecutiveAITimeouts), Is.EqualTo((1, bothAnswer ? 1 : 2)));
    }

    [Test]
    public void A_common_timer_spares_who_answered_without_an_account()
    {
        var other = match.Seat();
        AskBothWithCommonTimer(other);

        // Without an account, the answer can be assigned only by its counter: 1 belongs to the
        // first player.
        match.Write(new GameCustomChoice(match.GameID, 1, 1), null);
        WaitFor(30);

        // Two answers are accepted, this one and the one given for the other player when the time
        // ran out.
        Assert.That((player.ConsecutiveAITimeouts, other.ConsecutiveAITimeouts, match.AcceptedAnswers.Count), Is.EqualTo((1, 2, 2)));
    }

    private void AskBothWithCommonTimer(PlayerEntity other)
    {
        // Switched off so that the requests don't set countdowns of their own beside the common
        // one.
        match.UseTimers = false;
        match.Write(
            new SetSimultaneousTimer(match.GameID)
            {
                TimerID = new TimerID(),
                Wait = 30,
                SelectionMessageMap = new() { [player.AccountID] = Request(1), [other.AccountID] = Request(2) },
            },
            null);
        // Two waits follow, one for each of the two players' responses.
        match.Play(new Tests.Running.Steps(
            match, new ParallelResponseAction(player, 1, match), new ParallelResponseAction(other, 2, match),
            new WaitForParallelResponse(match), new WaitForParallelResponse(match)));
    }

    private static IntChoiceRequired Request(int counter) => new() { Counter = counter, min = 1, amount = 3 };

    /// <summary>A runner whose next frame is yet to come.</summary>
    private sealed class IdleRunner : IRoutineRunner
    {
        public int Routines { get; private set; }
        public bool RunsBesideTheRules => false;

        /// <summary>
        /// The routine is only counted, and no step of it is run.
        /// </summary>
        public void Execute(System.Collections.IEnumerator routine) => Routines++;
    }

    private sealed class TimedMatch : TestMatch
    {
        public bool FailsOnIdling { get; set; }

        public override void Start()
        {
            var timers = new TimerMessageRouter(this);
            MessageRouter = new MainMessageRouter(this);
            foreach (var name in new[] { "SetTimer", "ClearTimer", "SetSimultaneousTimer", "ClearSimultaneousTimer" })
                MessageRouter.InstallSubrouter(name, timers);
            UseTimers = true;
        }

        public override void HandleIdleResignFromGame(AccountID accountID)
        {
            // Throwing before the base call means that the base class never hears of the idle
            // player.
            if (FailsOnIdling)
                throw new InvalidOperationException("idle players can't be removed");
            base.HandleIdleResignFromGame(accountID);
        }
    }
}
