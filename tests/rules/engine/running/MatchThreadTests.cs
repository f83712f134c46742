/*
 * Pins down how a MatchThread works off its stack of actions: the order of steps, waits for
 * answers, errors, nested runs and calls from other threads. MakeMatch gives each test a new
 * TestMatch and its main thread. The tests play actions that write their names into the shared
 * list `steps`, then compare that list, the pending responses or the match's failures. Steps, at
 * the end, is an action with a fixed list of children, and AsStep wraps a single action in it.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.messages;
using zyv.core;
using zyv.core.match;
using zyv.core.match.messages.outgoing;

namespace Tests.Running;

public class MatchThreadTests
{
    private TestMatch match = null!;
    private MatchThread rules = null!;
    private List<string> steps = null!;

    [SetUp]
    public void MakeMatch()
    {
        match = new TestMatch();
        rules = match.GetThread(MatchThread.MAIN_THREAD);
        steps = [];
    }

    /// <summary>
    /// The name is added when the action runs, not when it is made, so `steps` shows the order of
    /// execution.
    /// </summary>
    private Action Step(string name) => match.Do(() => steps.Add(name));

    [Test]
    public void A_child_runs_to_its_end_before_the_next_one_starts()
    {
        match.Play([new ChainedAction(match, Step("a1"), new ChainedAction(match, Step("a2"))), Step("b")]);

        Assert.That(steps, Is.EqualTo(["a1", "a2", "b"]));
        Assert.That(rules.IsEmpty);
    }

    [Test]
    public void An_empty_step_stops_the_run_and_the_next_run_goes_on_behind_it()
    {
        // The null ends the first run after "a". The enumerator stays on the stack just behind it,
        // so the second run goes on with "b" and doesn't repeat "a".
        rules.PushAction(new Steps(match, Step("a"), null, Step("b")).WithContext(match.Playmat));

        rules.Run();
        Assert.That(steps, Is.EqualTo(["a"]));

        rules.Run();
        Assert.That(steps, Is.EqualTo(["a", "b"]));
    }

    [Test]
    public void A_disposed_match_takes_no_step()
    {
        match.MatchDisposed = true;
        match.Play(Step("a"));

        Assert.That(steps, Is.Empty);
    }

    [Test]
    public void A_blocking_wait_gives_up_all_other_answers_and_a_parallel_one_keeps_them()
    {
        var player = match.Seat();
        match.Play(new Steps(
            match,
            new ParallelResponseAction(player, 3, match), new ParallelResponseAction(player, 4, match), new WaitForParallelResponse(match),
            new WaitForResponseAction(player, 7, match)));
        Assert.That((rules.HasPendingResponse(3), rules.HasPendingResponse(4)), Is.EqualTo((true, true)));

        Assert.That(rules.ConsumeCounter(3, "answer"));
        rules.Run();
        // Counter 3 was answered already, yet the blocking wait for 7 drops that answer too, along
        // with the open counter 4. Whoever needs a parallel answer must read it before the next
        // blocking wait.
        Assert.That(rules.GetResponse(3), Is.Null);
        Assert.That((rules.HasPendingResponse(4), rules.HasPendingResponse(7)), Is.EqualTo((false, true)));
    }

    [Test]
    public void Of_two_answers_the_first_counts()
    {
        match.Play(new WaitForResponseAction(null, 7, match).AsStep());

        Assert.That(rules.ConsumeCounter(7, "first"));
        // ConsumeCounter tells by its result whether the answer was taken. The refused second one
        // leaves the stored "first" as it was.
        Assert.That(rules.ConsumeCounter(7, "second"), Is.False);
        Assert.That(rules.GetLastResponse(), Is.EqualTo("first"));
    }

    [Test]
    public void Reading_a_pending_answer_gives_it_up()
    {
        match.Play(new WaitForResponseAction(null, 7, match).AsStep());

        // GetResponse is no mere look: asked before the answer is there, it returns null and
        // removes the counter. HasPendingResponse looks without that effect.
        Assert.That(rules.GetResponse(7), Is.Null);
        Assert.That(rules.ConsumeCounter(7, "late"), Is.False);
    }

    [Test]
    public void A_forced_answer_replaces_the_player_s_others()
    {
        var (player, other) = (match.Seat(), match.Seat());
        match.Play(new Steps(
            match, new ParallelResponseAction(player, 3, match), new ParallelResponseAction(other, 4, match), new WaitForParallelResponse(match)));

        // Counters belong to players here: 9 takes the place of the player's 3, while the other
        // player's 4 stays open.
        rules.ForcePendingResponse(new IntChoiceRequired { Counter = 9 }, player);

        Assert.That(rules.GetCounterForPlayerEntity(player), Is.EqualTo(9));
        Assert.That(rules.GetCounterForPlayerEntity(other), Is.EqualTo(4));
        Assert.That(rules.GetPlayerEntityForCounter(3), Is.Null);
    }

    [Test]
    public void The_dump_says_who_is_asked_what()
    {
        var player = match.Seat();
        rules.ForcePendingResponse(new IntChoiceRequired { Counter = 9 }, player);

        Assert.That(rules.DumpPendingResponses(), Does.StartWith("(counter: 9, ").And.Contains($"{player.AccountID}").And.Contains(nameof(IntChoiceRequired)));
    }

    [Test]
    public void A_step_that_clears_the_stack_takes_its_own_child_along()
    {
        // Resign empties the stack while this very step is still running. The run must not carry
        // on with the list it was working through, or "never" would be added after the results
        // went out.
        match.Play([match.Do(() => match.Resign()), Step("never")]);

        Assert.That(steps, Is.Empty);
        Assert.That(match.SentOf<ZOVGameResults>().Count(), Is.EqualTo(1));
        Assert.That(rules.IsEmpty);
    }

    [Test]
    public void A_step_may_push_onto_its_own_stack()
    {
        match.Play([
            match.Do(() => rules.PushAction(Step("pushed").WithContext(match.Playmat))),
            Step("next"),
        ]);

        // EquivalentTo ignores the order, so which of the two steps comes first is left open. Each
        // must run exactly once.
        Assert.That(steps, Is.EquivalentTo(["pushed", "next"]));
        Assert.That(rules.IsEmpty);
    }

    [Test]
    public void A_run_inside_a_step_leaves_the_outer_rules_alone()
    {
        // The inner Play runs on the same match before the step around it has returned. "inner"
        // must be done by then, and "outer" must neither be lost nor run twice.
        match.Play([match.Do(() => match.Play(Step("inner"))), Step("outer")]);

        Assert.That(steps, Is.EqualTo(["inner", "outer"]));
    }

    [Test]
    public void An_error_in_a_rule_goes_to_the_host_and_not_to_the_caller()
    {
        var broken = new InvalidOperationException("broken rule");

        match.Play(match.Do(() => throw broken));

        // Play returns normally. The exception arrives in Failures under SERVER_CRASH, and in the
        // log as well.
        Assert.That(match.Failures, Is.EqualTo(new ErrorInfo[] { new() { Code = MatchErrors.SERVER_CRASH, Exception = broken } }));
        Assert.That(LoggedErrors.Take(), Has.Some.Contains("broken rule"));
    }

    [Test]
    public void After_an_error_no_late_answer_takes_the_rules_past_it()
    {
        match.Play([new ParallelResponseAction(null, 3, match), match.Do(() => throw new IOException()), Step("never")]);

        // Counter 3 was still open when the rule broke. Its answer may neither resume the stack,
        // which would add "never", nor cause a second failure.
        match.Write(new GameCustomChoice(null, 1, 3), null);

        Assert.That(steps, Is.Empty);
        Assert.That(match.Failures, Has.Count.EqualTo(1));
        LoggedErrors.Take();
    }

    [Test]
    public void An_error_beside_the_rules_leaves_the_game_running()
    {
        match.Play(new WaitForResponseAction(null, 7, match).AsStep());

        match.Run(MatchThread.CHEATS_THREAD, match.Do(() => throw new InvalidOperationException("broken cheat")));

        // Only the log hears of an error on the cheats thread: no failure is reported, and the
        // main thread still waits for counter 7.
        Assert.That((match.Failures.Count, rules.HasPendingResponse(7)), Is.EqualTo((0, true)));
        Assert.That(LoggedErrors.Take(), Has.Some.Contains("broken cheat"));
    }

    [Test]
    public void What_is_pushed_does_nothing_before_the_run()
    {
        rules.PushAction(new ChangeAttribute<int?>(JYAttributes.Points, 1, match).WithContext(match.Playmat));
        rules.PushAction(new Shuffled().Send(match));
        Assert.That(match.Sent, Is.Empty);

        rules.Run();
        // What was pushed last runs first, so Shuffled goes out ahead of the attribute change that
        // was pushed before it.
        Assert.That(match.Sent.Select(sent => sent.Message.GetType()), Is.EqualTo([typeof(Shuffled), typeof(AttributeModified)]));
    }

    [Test]
    public void Rules_that_a_step_starts_in_place_of_its_own_keep_their_wait()
    {
        match.Play(match.Do(() =>
        {
            // Clear removes the rules this step belongs to, then the nested Play puts new ones
            // there that wait for 7. When the step returns, the outer run must respect that wait;
            // going on would add "too early".
            rules.Clear();
            match.Play([new WaitForResponseAction(null, 7, match), Step("too early")]);
        }));

        Assert.That((steps.Count, rules.HasPendingResponse(7)), Is.EqualTo((0, true)));
    }

    [Test]
    public void A_resignation_from_another_thread_waits_until_the_rules_stand()
    {
        Thread resigning = null!;
        match.Play([
            match.Do(() => resigning = Beside.UntilItWaits(() => match.Resign())),
            Step("rest of the rule"),
            new WaitForResponseAction(null, 7, match),
        ]);
        // Joining inside the step would block for good, as the resigning thread waits for the very
        // rules that would be waiting for it.
        resigning.Join();

        Assert.That(steps, Is.EqualTo(["rest of the rule"]));
        Assert.That((match.SentOf<ZOVGameResults>().Count(), rules.HasPendingResponse(7)), Is.EqualTo((1, false)));
    }

    [Test]
    public void Rules_without_end_are_stopped()
    {

        // Forever is a lazy iterator that never ends, so only a limit inside the run lets Play
        // return at all.
        match.Play(Forever());

        Assert.That(match.Failures.Single().Code, Is.EqualTo(MatchErrors.INFINITE_LOOP_DETECTED));
        LoggedErrors.Take();

        IEnumerable<Action> Forever()
        {
            while (true)
                yield return new NoopAction(match);
        }
    }

    [Test]
    public void The_stack_can_be_read()
    {
        match.Play(new Steps(match, new WaitForTimeAction(null!, 1, match)));

        // The text names Steps alone, not the WaitForTimeAction that it has yielded.
        Assert.That(rules.DebugInfo(), Is.EqualTo("MatchThread(Steps)"));
    }
}

/// <summary>Yields exactly these steps, empty ones included.</summary>
internal sealed class Steps(Match m, params Action?[] steps) : Action(m)
{
    /// <summary>
    /// The `!` only quiets the compiler: nulls do reach the thread, which takes them as a stop.
    /// Each call gives the same array, to be read from its start.
    /// </summary>
    public override IEnumerable<Action> execute() => steps!;
}

internal static class StepExtensions
{
    /// <summary>
    /// The wrapper belongs to the same match as the action it holds.
    /// </summary>
    public static Action AsStep(this Action action) => new Steps(action.Match, action);
}
