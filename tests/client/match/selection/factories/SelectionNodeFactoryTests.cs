/*
 * Checks which node the factory makes for a request or step, and where the answer of the resulting
 * offer goes. The node tests begin an offer through Selection and look at CurrentChoice, so the
 * factory is exercised as the game uses it. The private step types have no maker of their own and
 * force a lookup through their ancestors.
 */
using Networking.selection.messages;
using Networking.selection.targetinformation;
using Stage;
using zyv.core;
using zyv.core.match;
using zyv.core.match.selection;

namespace Tests;

public sealed class SelectionNodeFactoryTests : OfferTest
{
    /// <summary>
    /// Each row holds a step, the node type it must give and that node's Kind. OverrideKind
    /// replaces the type name for entity lists, but a custom choice ignores it. OwnList borrows its
    /// ancestor's node and still reports its own name.
    /// </summary>
    private static readonly object[][] steps =
    [
        [new EntityListTargetInformation(), typeof(EntityListTargetNode), "EntityListTargetInformation"],
        [new EntityListTargetInformation { OverrideKind = "hand" }, typeof(EntityListTargetNode), "hand"],
        [new OwnList(), typeof(EntityListTargetNode), "OwnList"],
        [new RevealEntityListTargetInformation { OverrideKind = "hand" }, typeof(RevealEntityListTargetInfoNode), ""],
        [new RevealDetailedEntityListTargetInformation(), typeof(RevealDetailedEntityListTargetInfoNode), ""],
        [new KnapsackEntityListTargetInformation { OverrideKind = "pay" }, typeof(KnapsackEntityListTargetNode), "pay"],
        [new CustomChoiceTargetInformation { OverrideKind = "hand" }, typeof(CustomChoiceInfoNode), "CustomChoiceTargetInformation"],
        [new XTargetInformation(), typeof(XTargetNode), ""],
    ];

    [TestCaseSource(nameof(steps))]
    public void A_step_is_made_by_its_own_type_or_else_by_its_only_known_ancestor(TargetInformation info, Type node, string kind)
    {
        Selection.BeginOffer(Asking(info));

        Assert.That(Selection.CurrentChoice, Is.TypeOf(node).And.Property("Kind").EqualTo(kind));
    }

    [Test]
    public void What_has_no_maker_or_two_opens_no_offer()
    {
        // The requests fail while the node is being made, so CurrentOffer must still be null
        // afterwards; an offer left open would also make the next BeginOffer fail for the wrong
        // reason.
        Assert.That(() => Selection.BeginOffer(new IntChoiceRequired()), Throws.ArgumentException.With.Message.EndsWith("IntChoiceRequired"));
        Assert.That(() => Selection.BeginOffer(Asking(new OwnStep())), Throws.ArgumentException.With.Message.EndsWith("OwnStep"));
        Assert.That(() => Selection.BeginOffer(Asking(new OwnReveal())), Throws.Exception.With.Message.StartsWith("Ambiguous factories found for"));
        Assert.That(Selection.CurrentOffer, Is.Null);
    }

    [Test]
    public void The_card_game_answers_to_the_match_that_was_there_when_the_offer_began()
    {
        Selection.gameObject.Add(new SelectionRegistrar());
        Host.RunFrames(1);
        var match = new ListeningMatch();

        // The match enters the scene after this offer has begun, so the first answer still goes to
        // Sheet. The second offer begins with the match present: Sheet stays at 1 and the match
        // counts 1.
        Open(Asking(Step("ab")));
        new SceneObject("Rules", Finder.TAG) { match }.EnterScene();
        Do("a >");
        Assert.That((Sheet.Answers.Count, match.Answers), Is.EqualTo((1, 0)));

        Open(Asking(Step("ab")));
        Do("a >");
        Assert.That((Sheet.Answers.Count, match.Answers), Is.EqualTo((1, 1)));
    }

    private sealed class OwnStep : TargetInformation;

    private sealed class OwnList : EntityListTargetInformation;

    private sealed class OwnReveal : RevealEntityListTargetInformation;

    private sealed class ListeningMatch : VeskMatch
    {
        public int Answers { get; private set; }

        public override void Write(object message) => Answers++;
    }
}
