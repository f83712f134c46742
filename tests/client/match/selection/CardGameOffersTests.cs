/*
 * Plays the client's selection tree against the real rules of a TricksTable. OpenRequest sends the
 * table's current request through JSON and opens it as an offer, Do makes the moves, and
 * RulesAccept carries the single answer back through JSON to the table. The two are called in
 * turn, since OpenRequest empties the sheet from which RulesAccept reads exactly one answer.
 */
using Networking.selection.messages;
using tricks.vesk.enums;
using Vesk.json;
using zyv.core.match.selection;

namespace Tests;

/// <summary>The tree between the real rules' requests and their check of the answers, with JSON in both directions.</summary>
public sealed class CardGameOffersTests : OfferTest
{
    private TricksTable table = null!;

    [Test]
    public void Whole_games_are_played_through_the_tree([Values] TricksDeckType deck, [Values(1, 2)] int people)
    {
        var setup = TricksTable.Setup(seed: 5, people);
        setup.DeckType = deck;
        setup.numCardsToDeal = 6;
        table = new TricksTable(setup).Start();
        var random = new System.Random(5);

        while (table.Request is not null)
        {
            var step = OpenRequest();
            Assert.That(step.AvailableSelections, Is.EqualTo(table.Offer.ValidTargets));
            Assert.That(step.MayAdvance, Is.EqualTo(!table.Offer.Forced));

            // Second thoughts leave no trace in the answer.
            step.Select(step.AvailableSelections[0]);
            // With a pick made, cancelling takes the pick back and leaves the offer open. Without
            // one it would end the offer.
            Do("<");
            // A free step is left empty about half the time, so that games with passes are played
            // too. A forced one needs its pick before it can advance.
            if (step.Forced || random.Next(2) == 0)
                step.Select(step.AvailableSelections[random.Next(step.AvailableSelections.Count)]);
            Do(">");

            Assert.That(RulesAccept(), Is.True);
        }

        Assert.That(table.Results, Is.Not.Null);
    }

    [Test]
    public void The_hint_names_a_pile_that_cannot_be_picked()
    {
        table = new TricksTable(TricksTable.Deal("K3 B2 M4", "B4 B6 B8")).Start();
        var step = OpenRequest();

        // The hints name exactly one entity more than can be selected. Single fails if there is
        // none or a second one.
        var pile = step.AllHintStrengths().Keys.Except(step.AvailableSelections).Single();

        Assert.That(pile, Is.EqualTo(table.First.PlayArea.EntityID));
        Assert.That(() => step.Select(pile), Throws.Exception.With.Message.EqualTo(NotSelectable));
    }

    [TestCase(">")]
    [TestCase("<")]
    public void The_exchange_is_declined_by_advancing_or_cancelling_without_a_pick(string move)
    {
        table = new TricksTable(TricksTable.Deal("K3 B2 M4", "B4 B6 B8")).Start().Play("K3");
        OpenRequest();

        Do(move);

        Assert.That(RulesAccept(), Is.True);
        Assert.That(table.Asked, Is.SameAs(table.Second));
        Assert.That(table.First.Hand.Children, Does.Not.Contain(table.Card("M6")));
    }

    // Whoever cancels for the player must look at the step first.
    [Test]
    public void A_card_that_must_be_played_can_be_cancelled_into_a_pass_which_the_rules_refuse()
    {
        table = new TricksTable(TricksTable.Deal("K4 B2", "K8 M1")).Start();
        Assert.That(OpenRequest(), Has.Property("Forced").True.And.Property("MayCancel").True);

        Do("<");

        Assert.That(RulesAccept(), Is.False);
    }

    private EntityListTargetNode OpenRequest()
    {
        Sheet.Answers.Clear();
        Selection.BeginOffer((SelectionMessage)JSON.Deserialize(JSON.ToJSON(table.Request))!);
        return (EntityListTargetNode)Selection.CurrentChoice!;
    }

    /// <summary>
    /// Rules that refuse an answer leave the same request standing, so any other request, or none
    /// at the end of the game, counts as acceptance. The old one has to be kept before Write, which
    /// moves the table on.
    /// </summary>
    private bool RulesAccept()
    {
        var request = table.Request;
        return table.Write(JSON.Deserialize(Sheet.Answers.Single())!).Request != request;
    }
}
