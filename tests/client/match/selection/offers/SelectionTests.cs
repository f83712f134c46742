/*
 * Checks the life of an offer: how it begins, is answered, replaced or withdrawn, and whom it
 * tells. Listen writes the begin and end events to Happened, and responders add their own entries,
 * so one string shows the order of events. Some tests drive Selection directly, others use the
 * commands that carry out a received message.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using zyv.core.commands;
using zyv.core.match.selection;

namespace Tests;

public sealed class SelectionTests : OfferTest
{
    [SetUp]
    public void Listen()
    {
        Selection.SelectionBegan += _ => Happened.Add("began");
        Selection.SelectionEnded += _ => Happened.Add("ended");
    }

    [Test]
    public void An_answer_closes_the_offer_once()
    {
        Open(Asking(Step("ab")));
        Do("a >");
        // The answer has already closed the offer, so this call must not raise a second "ended".
        Selection.EndOffer();

        Assert.That(TakeHappened(), Is.EqualTo("began, ended"));
        Assert.That(new object?[] { Selection.CurrentOffer, Selection.CurrentChoice, Selection.OfferMessage }, Is.All.Null);
    }

    [Test]
    public void An_offer_that_answers_itself_is_closed_when_it_has_begun()
    {
        // Without steps the skipped root p has nothing left to ask and answers during opening. The
        // end must still be reported after the beginning, or listeners would miss the pairing.
        Open(Asking());

        Assert.That(Outcome, Is.EqualTo("SelectionWithTargets {entityID:p,targetResponses:[]}"));
        Assert.That(TakeHappened(), Is.EqualTo("began, ended"));
    }

    [Test]
    public void A_second_offer_is_refused_and_leaves_the_first_alone()
    {
        Open(Asking(Step("ab")));

        // The refusal must leave the first offer working, which is why it is then answered with b.
        Assert.That(() => Open(new MulliganChoiceRequired()), Throws.InvalidOperationException);
        Assert.That(Selection.OfferMessage, Is.TypeOf<SelectionWithTargetsRequired>());
        Assert.That(After("b >"), Does.Contain("entityList:[b]"));
    }

    [Test]
    public void A_new_request_drops_the_open_offer_in_silence_and_opens_a_step_later()
    {
        // With no offer open the command finishes in a single step. The replacing one needs two:
        // the first drops the old offer without an event, the second opens the new one.
        Assert.That(new SelectionOffer(Received(Asking(Step("ab")))).MoveNext(), Is.False);
        var dropped = Selection.CurrentOffer!;
        var replacing = new SelectionOffer(Received(new MulliganChoiceRequired()));

        replacing.MoveNext();
        Assert.That(Selection.CurrentOffer, Is.Null);
        replacing.MoveNext();
        Assert.That(Sheet.Answers, Is.Empty);

        // Whoever still holds the old tree can't close the new offer with it.
        dropped.Cancel();
        Assert.That(Selection.CurrentOffer, Is.TypeOf<MulliganChoiceNode>());
        Assert.That(TakeHappened(), Is.EqualTo("began, began"));
    }

    [Test]
    public void A_withdrawn_request_ends_the_offer_without_an_answer()
    {
        Open(Asking(Step("ab")));

        CommandExecutor.Get().Execute(new SelectionEndOffer(new SelectionFinished()));
        // The second withdrawal finds no open offer and must pass without another "ended".
        CommandExecutor.Get().Execute(new SelectionEndOffer(new SelectionFinished()));
        Host.RunFrames(2);

        Assert.That(TakeHappened(), Is.EqualTo("began, ended"));
        Assert.That(Sheet.Answers, Is.Empty);
    }

    [Test]
    public void Responders_hear_of_the_nodes_of_their_type_and_of_a_skipped_root_last()
    {
        // Both the step and the skipped root match this type, so it hears of two nodes: the step
        // first, the root last. The mulligan responder matches neither and stays silent.
        Selection.RegisterResponder<IEntityListSelection>(node => Happened.Add(node.GetType().Name));
        Selection.RegisterResponder<IMulliganChoice>(_ => Happened.Add("mulligan"));

        Open(Asking(Step("ab")));

        Assert.That(TakeHappened(), Is.EqualTo("began, EntityListTargetNode, SelectionWithTargetsNode"));
    }

    [Test]
    public void A_responder_may_unregister_while_it_is_told()
    {
        // Once fits the step and the root alike, but removes itself during the first call. The
        // other responder must still be told, and a second removal throws because the entry is
        // gone.
        Selection.RegisterResponder<ISelectionNode>(Once);
        Selection.RegisterResponder<IIgnoreFirst>(_ => Happened.Add("root"));

        Open(Asking(Step("ab")));

        Assert.That(TakeHappened(), Is.EqualTo("began, once, root"));
        Assert.That(() => Selection.UnregisterResponder<ISelectionNode>(Once), Throws.TypeOf<KeyNotFoundException>());

        void Once(ISelectionNode node)
        {
            Happened.Add("once");
            Selection.UnregisterResponder<ISelectionNode>(Once);
        }
    }
}
