/*
 * Plays a RunAbility against a seated player and reads from a log which effects ran and on which
 * card. Offer puts one Strike before the player; the price, if charged, and the ability each make
 * a Take. A Take hands the context it was given to a RunSelection and logs its verb with the card
 * that comes out. The log is shared by the fixture, the Strike and its Takes, so it must be empty
 * before each test.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Tests.Choices;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.context.targetpickers;
using Vesk.entities;
using Vesk.utils.ids;

namespace Tests.Abilities;

public class AbilityTests
{
    private PickerTable table = null!;
    private Strike strike = null!;
    private readonly List<string> log = [];

    [SetUp]
    public void MakeTable()
    {
        table = new PickerTable();
        strike = new Strike(table.Match, table.Cards, log);
        // NUnit by default runs the tests of a fixture on one instance, so lines of an earlier
        // test would still be here.
        log.Clear();
    }

    private RunAbility Offer(bool runCost, bool forced = true)
    {
        var run = new RunAbility(table.Match, runCost);
        table.Match.Play(run.Targeting(new SelectedAbility([strike], table.Match, forced, null).WithParam("mode", 2)), table.Player);
        return run;
    }

    [TestCase(true, "pay A, hit B")]
    [TestCase(false, "hit A")]
    public void Price_and_ability_take_their_targets_from_one_answer(bool runCost, string ran)
    {
        Offer(runCost);
        var request = table.Request<SelectionWithTargetsRequired>();
        Assert.That(request.SelectionParams, Is.EqualTo(new Dictionary<string, object?> { ["mode"] = 2 }));

        // Two responses, used up in order: with a price, A goes to pay and B to hit; without one,
        // the hit takes A and B stays unused.
        table.Answer(PickerTable.Response(table.Cards[0]), PickerTable.Response(table.Cards[1]));

        Assert.That(string.Join(", ", log), Is.EqualTo(ran));
        Assert.That(table.Match.SentOf<SelectionFinished>().Count(), Is.EqualTo(1));
    }

    [Test]
    public void An_answer_without_an_ability_runs_none_not_even_an_earlier_one()
    {
        // The ability is preset so that the null id in the answer has something to clear.
        var run = new RunAbility(table.Match, true) { SelectedAbility = strike };
        table.Match.Run("match", run.WithContext(new Context(table.Player, new EntityIDTargetResponses(null, []))));

        Assert.That((run.Succeeded, run.SelectedAbility), Is.EqualTo((false, (AbilityDefinition?)null)));
        Assert.That(log, Is.Empty);
    }

    [Test]
    public void A_saved_ability_says_of_which_kind_it_is() =>
        Assert.That(strike.Serialize().Attributes!.GetAttributeValue(CoreAttributes.AbilityIDAttribute, null), Is.EqualTo(Strike.Kind));

    /// <summary>Costs one card and hits another.</summary>
    private sealed class Strike(Match match, Entity[] cards, List<string> log) : AbilityDefinition(match, "Strike", null)
    {
        public static readonly AbilityID Kind = new();

        public override AbilityID GetAbilityID() => Kind;
        public override IEnumerable<Action> Action(Match match, Context context) => [new Take(match, "hit", context, log)];
        public override CostAction Cost(Match match, Context context) => new Take(match, "pay", context, log);

        public override IEnumerable<TargetInformation> Targets(Match match, Context context)
        {
            var step = new EntityListTargetInformation
            {
                ValidTargets = [.. cards.Select(card => card.EntityID)],
                NumberToSelect = 1,
                MinimumToSelect = -1,
            };
            // One step for the price and one for the hit, both offering the same cards.
            return [step, step];
        }
    }

    private sealed class Take(Match match, string verb, Context answer, List<string> log) : CostAction(match)
    {
        public override bool CanBePaid(Context context) => true;

        public override IEnumerable<Action> execute()
        {
            var select = new RunSelection(Match);
            // The match has to run the selection before the next line can read its result, hence
            // the yield first.
            yield return select.WithContext(answer);
            log.Add($"{verb} {select.SelectedEntity!.Name}");
        }
    }
}
