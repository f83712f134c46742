/*
 * Tests how a computer player picks targets: by score, by weight, by chance among equals, or as a
 * script dictates. The table holds one entity per letter, where X, Y and Z are sources and a to d
 * are targets. Request offers them, a method of the profile or the static PredeterminedSelection
 * answers, and Text turns the answer into a short string such as "X ba". Null there means no
 * answer was made, while "pass" is an answer that selects nothing.
 */
using Networking.selection;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using skarn.vesk.selectionfilters;
using Vesk.attributes;
using Vesk.entities;
using Vesk.entities.ai;
using Vesk.selectionfilters;
using zyv.core.match.messages.outgoing;

namespace Tests.Opponent;

public class AIProfileAbsTests
{
    private TestMatch match = null!;
    private Profile profile = null!;

    [SetUp]
    public void LayTable()
    {
        match = new TestMatch();
        profile = new Profile(match);
        foreach (var name in "XYZabcd")
            match.Lay($"{name}");
    }

    [Test]
    public void A_decision_keeps_how_well_each_intent_is_served()
    {
        var decision = new AIChoiceContext(match, Request());
        decision.IncrementFitnessFor("attack", 3);
        decision.IncrementFitnessFor("attack", -1);
        // RankedIntentFor finds just what was put into this list, while IntentFor gives the
        // running sum, here 3 - 1 = 2, or 0 for an unknown intent.
        decision.RankedIntents.Add(decision.fitnessFor("attack"));

        Assert.That((decision.IntentFor("attack"), decision.IntentFor("defend")), Is.EqualTo((2, 0)));
        Assert.That((decision.RankedIntentFor("attack")?.fitness, decision.RankedIntentFor("defend")), Is.EqualTo((2, (IntentFitness?)null)));
        Assert.That($"{decision}", Is.EqualTo("[AIChoiceContext fits:attack=2,]"));
    }

    /// <summary>
    /// The scores are a 0, b int.MaxValue and c -5, so ascending order is c, a, b. Their spread
    /// exceeds an int, so comparing by subtraction would overflow and sort wrongly. Asking for 9
    /// gives the three there are.
    /// </summary>
    [TestCase(1, true, "X c")]
    [TestCase(2, false, "X ba")]
    [TestCase(9, true, "X cab")]
    [TestCase(-1, true, "X cab", Description = "No limit")]
    [TestCase(-2, true, "X ", Description = "Fewer than none")]
    public void The_best_targets_are_chosen_best_first(int wanted, bool ascending, string answer) =>
        Assert.That(Text(profile.SelectionWithTargetsFunctionSorted(Request(wanted), Scores(0, int.MaxValue, -5), ascending)), Is.EqualTo(answer));

    // a weighs 2, b 3 and c 4, and 6 are wanted.
    [TestCase(KnapsackSelectionMode.AsMuchAsPossibleButNoMoreThan, "X ba")]
    [TestCase(KnapsackSelectionMode.AsLittleAsPossibleButNoLessThan, "X bc")]
    public void The_best_targets_are_chosen_up_to_the_wanted_weight(KnapsackSelectionMode mode, string answer)
    {
        var weights = "abc".Select(name => Named($"{name}").EntityID).Zip([2, 3, 4]).ToDictionary();
        var offer = new KnapsackEntityListTargetInformation { ValidTargets = weights, TargetWeight = 6, knapsackSelectionMode = mode };
        var request = new SelectionWithTargetsRequired { TargetMap = { [Named("X").EntityID] = [offer] } };

        // Ascending scores give the order b, c, a. With "no more than", b makes 3, c would make 7
        // and is skipped, and a makes 5. With "no less than", b and c make 7, which reaches 6 and
        // ends the choice.
        Assert.That(Text(profile.SelectionWithTargetsFunctionSorted(request, Scores(3, 1, 2), true)), Is.EqualTo(answer));
    }

    [Test]
    public void Equals_are_chosen_equally_often_and_a_seed_repeats_it()
    {
        List<string?> Choices()
        {
            // Seeding inside the function makes its second call start from the same state, so both
            // lists of 400 must agree.
            match.SeedRandom(5);
            return [.. Enumerable.Range(0, 400).Select(_ => Text(profile.SelectionWithTargetsFunctionSorted(Request(), Scores(2, 0, 0), true)))];
        }
        var choices = Choices();

        Assert.That(choices.Distinct(), Is.EquivalentTo(new[] { "X b", "X c" }));
        // Two equals in 400 draws give 200 each on average with a standard deviation of 10, so the
        // range allows three deviations. The fixed seed keeps the result the same in each run.
        Assert.That(choices.Count(choice => choice == "X b"), Is.InRange(170, 230));
        Assert.That(Choices(), Is.EqualTo(choices));
        // Still the first number for seed 5 after 400 choices, so ties must be drawn from another
        // generator; otherwise a computer's thinking would alter the course of the rules.
        Assert.That(match.Random.Next(), Is.EqualTo(new Random(5).Next()), "The rules' own generator is left alone.");
    }

    /// <summary>
    /// A null score takes a target out of the choice even if 3 are wanted. If none has a score, the
    /// result is null and not an empty selection.
    /// </summary>
    [TestCase("b", "X b")]
    [TestCase("none", null)]
    public void Targets_without_a_score_are_no_candidates(string scored, string? answer) => Assert.That(
        Text(profile.SelectionWithTargetsFunctionSortedOption(Request(3), target => target.Name == scored ? 1 : null, true)), Is.EqualTo(answer));

    [Test]
    public void Of_pairs_the_best_is_chosen_and_of_none_nothing()
    {
        // Adds the character codes: X with c gives 88 + 99 = 187, Y with d gives 89 + 100 = 189,
        // so Y d wins when the highest comes first.
        static int Score(Entity source, Entity target) => source.Name[0] + target.Name[0];

        Assert.That(Text(profile.SelectionWithTargetsTwoStepFunctionSorted(Request(3), Score, false)), Is.EqualTo("Y d"));
        // A request without sources still gets an answer, a pass, and leaves one logged error.
        Assert.That(Text(profile.SelectionWithTargetsTwoStepFunctionSorted(new(), Score, false)), Is.EqualTo("pass"));
        Assert.That(LoggedErrors.Take(), Has.Count.EqualTo(1));
    }

    [TestCase(true, 5)]
    [TestCase(false, 0)]
    public void Thoughts_are_written_only_for_a_reader(bool hasReader, int lines)
    {
        profile.HasReader = hasReader;

        profile.SelectionWithTargetsFunctionSorted(Request(), Scores(1, 2, 3), true);

        Assert.That(profile.Lines, Has.Count.EqualTo(lines));
    }

    /// <summary>
    /// An empty script leaves the decision open. ForceDone outranks a forced target, and a filter
    /// outranks a force for the same step. With IgnoreFirst a scripted source has no effect: Y is
    /// filtered, yet X c is the answer. A forced source without a scripted target takes one from
    /// its offer, as in Y d, or none if it has no second step, as with Z. Forcing a as the source
    /// gives null, because a is not among the sources on offer.
    /// </summary>
    [TestCase("", false, null)]
    [TestCase("ForceSelectionStepTwo=a ForceDone", true, "pass")]
    [TestCase("ForceSelectionStepTwo=a FilterSelectionStepTwo=b", true, "X b")]
    [TestCase("FilterSelectionStepOne=Y ForceSelectionStepTwo=c", true, "X c")]
    [TestCase("FilterSelectionStepOne=Y ForceSelectionStepOne=X ForceSelectionStepTwo=d", false, "Y d")]
    [TestCase("ForceSelectionStepOne=Y", false, "Y d")]
    [TestCase("ForceSelectionStepOne=Z", false, "Z ")]
    [TestCase("ForceSelectionStepOne=a", false, null)]
    public void A_script_dictates_targets(string script, bool ignoreFirst, string? answer)
    {
        var request = Request();
        request.IgnoreFirst = ignoreFirst;
        // An entry with "=" names a static field of CoreAttributes, found by reflection, and the
        // entity to give it. The spelling must match the field exactly, or the lookup returns null
        // and the test fails. An entry without "=" becomes ForceDone, whatever its word.
        var attributes = script.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('=') is [var name, var entity]
            ? ((AttributeDefinition<Vesk.utils.ids.EntityID>)typeof(CoreAttributes).GetField(name)!.GetValue(null)!).Factory(Named(entity).EntityID)
            : (IAttribute)CoreAttributes.ForceDone.Factory(true));

        Assert.That(Text(AIProfileAbs.PredeterminedSelection(request, new Script(match, [.. attributes]))), Is.EqualTo(answer));
    }

    /// <summary>
    /// A number of -1 counts as not set, so the filter 7 goes before the force 1, and with both at
    /// -1 nothing is dictated. The number choice cuts 7 down to its amount of 3; the button choice
    /// passes 7 on.
    /// </summary>
    [TestCase(7, 1, 3, 7)]
    [TestCase(-1, 1, 1, 1)]
    [TestCase(-1, -1, null, null)]
    public void A_script_dictates_numbers_up_to_the_highest_on_offer(int filter, int force, int? number, int? button)
    {
        var script = new Script(match, CoreAttributes.FilterIntChoice.Factory(filter), CoreAttributes.ForceIntChoice.Factory(force));
        int? Answer(SelectionMessage request) => ((GameCustomChoice?)AIProfileAbs.PredeterminedSelection(request, script))?.Selection;

        Assert.That(Answer(new IntChoiceRequired { amount = 3 }), Is.EqualTo(number));
        Assert.That(Answer(new ArchetypeCustomChoiceRequired()), Is.EqualTo(button));
    }

    /// <summary>
    /// The other score has 8 possible values, 3 to 10, so a step of the main score weighs 8. Main 0
    /// with other 10 gives 0 * 8 + 7 = 7, and main 1 with other 3 gives 1 * 8 + 0 = 8. Two main
    /// values times 8 make the range 0 to 15.
    /// </summary>
    [TestCase(0, 10, 7)]
    [TestCase(1, 3, 8)]
    public void The_main_score_decides_before_the_other(int main, int other, int value) =>
        Assert.That(new IntervalScore(main + 5, 5, 6).ThenByIntervalScore(new(other, 3, 10)), Is.EqualTo(new IntervalScore(value, 0, 15)));

    /// <summary>X offers a, b and c; Y offers d; Z has no second step.</summary>
    private SelectionWithTargetsRequired Request(int wanted = 1)
    {
        TargetInformation[] Offer(string names) =>
            [new EntityListTargetInformation { ValidTargets = [.. names.Select(name => Named($"{name}").EntityID)], NumberToSelect = wanted }];
        // X comes first, and tests that score targets of a single source expect the answer from
        // it.
        return new() { TargetMap = { [Named("X").EntityID] = Offer("abc"), [Named("Y").EntityID] = Offer("d"), [Named("Z").EntityID] = [] } };
    }

    private Entity Named(string name) => match.Playmat.GetChild(name)!;

    /// <summary>
    /// Takes the score by letter, a first. Three scores cover a to c; scoring d with them would
    /// throw, so they suit choices among the targets of X.
    /// </summary>
    private static Func<Entity, int> Scores(params int[] scores) => target => scores[target.Name[0] - 'a'];

    private string? Text(object? answer)
    {
        if (answer is not SelectionWithTargets { selection: var selection })
            return null;
        // Stays null for a pass; otherwise the cast demands entity lists, and the names keep the
        // order in which the targets were chosen.
        var targets = selection?.targetResponses.Cast<EntityListTargetResponse>().SelectMany(response => response.EntityList);
        return selection is null ? "pass" : $"{match.Entities[selection.entityID!].Name} {string.Concat(targets!.Select(id => match.Entities[id].Name))}";
    }

    private sealed class Profile(TestMatch match) : AIProfileAbs
    {
        public bool HasReader { get; set; }
        public List<string> Lines { get; } = [];

        public override Vesk.Match Match => match;
        protected override bool IsLogRead => HasReader;
        public override void AILog(string text) => Lines.Add(text);
    }

    private sealed class Script : PlayerSelectionFiltering
    {
        /// <summary>
        /// Replaces the filters by a single one that returns the same attributes whatever it is
        /// asked about.
        /// </summary>
        public Script(TestMatch match, params IAttribute[] attributes) : base(match) => aiFilters = [new SimpleSelectionFilter(match, _ => attributes)];
    }
}
