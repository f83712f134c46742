/*
 * Runs three pickers, KnapsackSelectedFrom, SelectTargetsFrom and TakeFrom, against a PickerTable
 * that is built anew before each test. A test hands a picker to the table, reads the request that
 * went out, answers it, and compares the targets the action then ran with. TakeFrom departs from
 * that path: it chooses by itself, so its test expects no sent message at all. The order run,
 * request, answer matters, because the answer belongs to a question that must already be pending.
 */
using Networking.selection;
using Networking.selection.messages;
using Networking.selection.targetinformation;
using Vesk;
using Vesk.actions;
using Vesk.context;
using Vesk.context.targetpickers;
using Vesk.entities;
using Vesk.utils.ids;

namespace Tests.Choices.Entities;

public class OtherEntityPickersTests
{
    private PickerTable table = null!;

    [SetUp]
    public void MakeTable() => table = new PickerTable();

    // Weights 2, 3 and 4, and 6 are wanted.
    [TestCase(KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan, "AC", true)]
    [TestCase(KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan, "BC", false)]
    [TestCase(KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan, "BC", true)]
    [TestCase(KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan, "AB", false)]
    public void Weights_must_not_miss_the_target_on_the_wrong_side(KnapsackSelectionMode mode, string cards, bool allowed)
    {
        // Zip pairs the cards with the weights by position, so A weighs 2, B 3 and C 4. Against
        // the wanted 6, AC hits it exactly, BC makes 7 and AB makes 5, which is why BC passes in
        // one mode and fails in the other.
        var weights = table.Cards.Zip([2, 3, 4]).ToDictionary(pair => pair.First, pair => pair.Second);
        // The condition sees a pair of card and weight as its target, not a bare card, so it has
        // to read the target with that type. With these weights it lets all three cards through.
        table.Run(new KnapsackSelectedFrom(weights, table.Match, true, 6, mode, false, null, false)
            .With(context => context.GetTarget<KeyValuePair<Entity, int>>().Value > 0));

        var offer = (KnapsackEntityListTargetInformation)table.Request<SelectionWithTargetsRequired>().TargetMap.Values.Single().Single();
        Assert.That(offer.ValidTargets!.Values, Is.EqualTo([2, 3, 4]));
        Assert.That((offer.TargetWeight, offer.knapsackSelectionMode), Is.EqualTo((6, mode)));

        table.Answer([.. cards.Select(name => table.Cards[name - 'A'])]);
        Assert.That(table.TargetNames, Is.EqualTo(allowed ? cards : ""));
        LoggedErrors.Take();
    }

    [Test]
    public void The_whole_answer_to_an_own_offer_is_handed_on_once()
    {
        var picker = new SelectTargetsFrom(OfferOfTwoSteps(), table.Match, waitForResponse: true, forced: true, ignoreFirst: true);
        table.Run(picker);
        // One response goes in for each of the two steps, B for the first and C for the second.
        table.Answer(PickerTable.Response(table.Cards[1]), PickerTable.Response(table.Cards[2]));

        // Single holds the rule of this test: two answered steps still make one target, which is
        // the whole answer. GetEntityTargets then takes the player and the first step's card out
        // of it, while SelectedTargets on the picker lists the cards of both steps.
        var answer = new Context(table.Player, table.Targets.Single());
        var (source, chosen) = SelectTargetsFrom.GetEntityTargets<Entity>(table.Match, answer)!.Value;
        Assert.That(source, Is.EqualTo(table.Player));
        Assert.That(chosen, Is.EqualTo([table.Cards[1]]));
        Assert.That(picker.SelectedTargets, Is.EqualTo([table.Cards[1].EntityID, table.Cards[2].EntityID]));
    }

    [Test]
    public void An_own_offer_can_be_asked_beside_other_questions()
    {
        var rules = table.Match.GetThread(MatchThread.MAIN_THREAD);
        // The question with counter 8 is still open when the offer goes out, so both must be
        // pending side by side afterwards. The offer is told not to wait for its response.
        table.Match.Play([
            new ParallelResponseAction(table.Player, 8, table.Match),
            new NoopAction(table.Match).Targeting(new SelectTargetsFrom(OfferOfTwoSteps(), table.Match, false, true, true)),
        ]);

        Assert.That(rules.HasPendingResponse(8));
        Assert.That(rules.HasPendingResponse(table.Request<SelectionWithTargetsRequired>().Counter));
    }

    [TestCase(2, "AB")]
    [TestCase(0, "")]
    [TestCase(-1, "ABC")]
    public void Cards_are_taken_from_the_top_without_a_question(int number, string taken)
    {
        // The cards now lie as A, X, B, C. Taking 2 must give A and B, so a card that fails the
        // condition is skipped without using up the number; -1 takes all that pass.
        table.Match.Lay("X", table.Player).MoveTo(table.Player, 1);
        table.Run(new TakeFrom(number, table.Player, table.Match).With(context => context.Target.Name != "X"));

        Assert.That(table.TargetNames, Is.EqualTo(taken));
        Assert.That(table.Match.Sent, Is.Empty);
    }

    private Dictionary<EntityID, TargetInformation[]> OfferOfTwoSteps()
    {
        var step = new EntityListTargetInformation
        {
            ValidTargets = [.. table.Cards.Select(card => card.EntityID)],
            NumberToSelect = 1,
            MinimumToSelect = -1,
        };
        // The same step object stands in the array twice. The length of the array makes the number
        // of steps, so an answer needs two responses.
        return new() { [table.Player.EntityID] = [step, step] };
    }
}
