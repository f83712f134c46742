/*
 * Tests how a computer player reaches a decision while other threads, cheats, errors or an earlier
 * answer interfere. The set-up seats a Thinker marked as a computer, sends it a request and queues
 * a second one for another seat. Most tests plant a Thought, which Thinker runs just before the
 * inherited Decide, and then start the decision with Computers.RunAll. What counted is read from
 * AcceptedAnswers.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.ids;
using zyv.core.match.messages.outgoing;

namespace Tests.Entities;

/// <summary>How a player answers without a person.</summary>
public class PlayerEntityTests
{
    private TestMatch match = null!;
    private Thinker computer = null!;
    private IntChoiceRequired request = null!;

    [SetUp]
    public void AskTheComputerAndThenAPerson()
    {
        match = new TestMatch();
        match.AddPlayer(computer = new Thinker(match));
        computer.MoveTo(match.Playmat).SetAttribute(JYAttributes.IsAIPlayer, true);
        request = new IntChoiceRequired { amount = 3 };
        match.Play([request.SendTo(match, computer), new IntChoiceRequired().SendTo(match, match.Seat())]);
        // Discards errors logged so far, so that a later Single() counts those of the test alone.
        LoggedErrors.Take();
    }

    /// <summary>
    /// Takes the counter from the request, which has its number only after Play has sent it.
    /// </summary>
    private GameCustomChoice Answer() => new(match.GameID, 1, request.Counter);

    [Test]
    public void No_other_answer_enters_while_the_player_decides()
    {
        var other = Answer();
        Thread answering = null!;
        // The rival write must already be blocked when Thought returns; otherwise the test would
        // not show that it has to wait.
        computer.Thought = () => answering = Beside.UntilItWaits(() => match.Write(other, null));

        match.Computers.RunAll();
        answering.Join();

        Assert.That(match.AcceptedAnswers.Single(), Is.Not.SameAs(other));
    }

    [Test]
    public void A_cheat_waits_for_the_decision_lest_each_hold_an_executor_that_the_other_needs()
    {
        // With -1 as the start, a cheat that never ran differs from one that ran before the
        // answer, which would give 0.
        var answersBeforeCheat = -1;
        var cheat = match.Do(() => answersBeforeCheat = match.AcceptedAnswers.Count);
        Thread cheating = null!;
        computer.Thought = () => cheating = Beside.UntilItWaits(() => match.Run(MatchThread.CHEATS_THREAD, cheat));

        match.Computers.RunAll();
        cheating.Join();

        Assert.That(answersBeforeCheat, Is.EqualTo(1));
    }

    [Test]
    public void The_routine_ends_when_its_request_was_answered_otherwise()
    {
        var routine = computer.SelectFrom(request, match);
        match.Write(Answer(), null);

        // The tuple is evaluated from left to right: the first step still yields, the second finds
        // the request answered and ends.
        Assert.That((routine.MoveNext(), routine.MoveNext()), Is.EqualTo((true, false)));
    }

    [Test]
    public void An_error_while_deciding_is_logged_and_one_answer_is_given([Values] bool hasAnswered)
    {
        computer.Thought = () =>
        {
            // With an answer already accepted the error must not add a second; without one a
            // substitute has to be given. Both cases end at one.
            if (hasAnswered)
                match.Write(Answer(), null);
            throw new InvalidOperationException("lost in thought");
        };

        match.Computers.RunAll();

        Assert.That(match.AcceptedAnswers, Has.Count.EqualTo(1));
        Assert.That(LoggedErrors.Take().Single(), Does.Contain("lost in thought"));
    }

    private sealed class Thinker(Match table) : PlayerEntity(table, new AccountID(), "Thinker")
    {
        public System.Action? Thought { get; set; }

        protected override void Decide(SelectionMessage selection, Match match)
        {
            // Runs ahead of the base call, so an exception from Thought leaves the inherited
            // decision unmade.
            Thought?.Invoke();
            base.Decide(selection, match);
        }
    }
}
