/*
 * Tests how target pickers supply an action with targets, whether fixed, asked of a player or read
 * from an answer. Mark logs the name of each target it runs for and, with a minus, each it is
 * undone for, so the log shows count and order. Asking a player takes two steps: Play stops at the
 * question, and match.Write then brings the answer that lets the action run.
 */
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using Vesk.actions;
using Vesk.context;
using Vesk.context.targetpickers;
using Vesk.entities;
using zyv.core.match.messages.outgoing;

namespace Tests.Choices;

public class TargetPickerTests
{
    private TestMatch match = null!;
    private List<string> log = null!;

    [SetUp]
    public void MakeMatch() => (match, log) = (new TestMatch(), []);

    [Test]
    public void The_action_runs_once_for_each_target_and_is_undone_from_the_last()
    {
        Entity[] cards = [match.Lay("x"), match.Lay("y"), match.Lay("z")];
        var picker = new Mark(match, log).Targeting(cards);

        match.Play(picker);
        // The context given here has the playmat as its target; the cards to undo come from the
        // picker, not from that context.
        match.Play(picker.Undo(new Context(match.Playmat)));

        Assert.That(log, Is.EqualTo(["x", "y", "z", "-z", "-y", "-x"]));
        Assert.That(picker.Succeeded);
    }

    [Test]
    public void Without_a_target_nothing_runs_and_the_picker_says_so()
    {
        var picker = new Mark(match, log).Targeting();
        match.Play(picker);

        Assert.That((log.Count, picker.Succeeded), Is.EqualTo((0, false)));
    }

    [Test]
    public void Fixed_targets_may_be_a_pile_that_the_action_empties()
    {
        var (pile, elsewhere) = (match.Lay("Pile"), match.Lay("Elsewhere"));
        Entity[] cards = [match.Lay("x", pile), match.Lay("y", pile)];

        // Each move takes a card out of the pile whose children serve as the targets, and y must
        // still get its turn after x has left.
        match.Play(new Move(elsewhere, match).Targeting(new StaticTargetPicker<Entity>(match, pile.Children)));

        Assert.That(elsewhere.Children, Is.EqualTo(cards));
    }

    [Test]
    public void A_picker_waits_for_its_own_answer_under_the_number_it_was_given()
    {
        var player = match.Seat();
        var picker = new AnonymousAction(context => log.Add(context.GetTarget<int>().ToString()), match)
            .Targeting(new AskForNumber(match, 3)).WithSelectionCounter(42);
        match.Play(picker, player);
        Assert.That(match.HasPendingResponse(42));

        match.Write(new GameCustomChoice(match.GameID, 2, 42), player.AccountID);

        Assert.That(log, Is.EqualTo(["2"]));
        // A number given from outside must push the match's own counter past it, or a later
        // question could get one already in use.
        Assert.That(match.GetNextSelectionCounter(), Is.GreaterThan(43));
    }

    [Test]
    public void A_run_selection_reads_every_form_of_target()
    {
        var card = match.Lay("Card");
        var answer = new EntityListTargetResponse([card.EntityID]);
        var queue = new TargetResponseQueue(new IntTargetResponse(1), answer);

        Assert.That(Select(card), Is.SameAs(card));
        Assert.That(Select(new EntityIDTargetResponses(card.EntityID, [answer])), Is.SameAs(card));
        // The queue gives one response per selection: the number first, which is no card and
        // yields null, then the card, after which it is empty.
        Assert.That(Select(queue), Is.Null);
        Assert.That(Select(queue), Is.SameAs(card));
        Assert.That(queue.HasNext(), Is.False);

        Entity? Select(object target)
        {
            var selection = new RunSelection(match).WithContext(new Context(match.Playmat, target));
            match.Run("match", selection);
            Assert.That(selection.Succeeded, Is.EqualTo(selection.SelectedEntity is not null));
            return selection.SelectedEntity;
        }
    }

    private sealed class Mark(Vesk.Match m, List<string> log) : Action(m)
    {
        public override IEnumerable<Action> execute()
        {
            log.Add(Target.Name);
            yield break;
        }

        public override IEnumerable<Action> undo(Context context)
        {
            // Undo reads the target from the context passed in, whereas execute uses the action's
            // own Target.
            log.Add($"-{context.Target.Name}");
            yield break;
        }
    }
}
