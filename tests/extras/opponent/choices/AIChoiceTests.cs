/*
 * Checks how the computer player's choice objects collect an answer and send it to the match. A
 * test asks a question through AskingMatch, wraps the returned context in a choice with a starting
 * rank, sets targets or takes the default, and calls SendResponse. What the rules made of the
 * response is then read from match.Answer. ChosenCards flattens target lists, and Step builds the
 * usual question.
 */
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.context.targetpickers;
using Vesk.entities.ai;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Tests.Opponent;

public class AIChoiceTests
{
    private AskingMatch match = null!;

    [SetUp]
    public void MakeMatch() => match = new AskingMatch();

    /// <summary>
    /// The number chosen is the smaller of wanted and offered: 5 wanted from "ab" gives 2. A wanted
    /// number of -1 takes all that is offered, and an empty offer still has to be answered, with no
    /// cards.
    /// </summary>
    [TestCase("abcde", 5, 5)]
    [TestCase("abcde", 2, 2)]
    [TestCase("ab", 5, 2)]
    [TestCase("abc", -1, 3)]
    [TestCase("", 1, 0)]
    public void By_default_as_many_targets_are_chosen_as_are_wanted_and_offered(string offered, int wanted, int chosen)
    {
        // The offer is keyed by an entity, which may be the ability itself or another one; the
        // response has to fit both.
        foreach (var source in new[] { match.Ability.EntityID, match.Playmat.EntityID })
        {
            var choice = new AIChoiceSelectionWithTargets(match.Ability, match.AskForTargets(Step(offered, wanted), source), 0);

            choice.DefaultTarget();
            choice.SendResponse();

            Assert.That(match.IsAnswered);
            // Counting distinct cards catches a card that was chosen twice.
            Assert.That(ChosenCards().Distinct().Count(), Is.EqualTo(chosen));
            Assert.That(match.Names(ChosenCards()), Is.SubsetOf(offered));
        }
    }

    [Test]
    public void Default_targets_are_equally_likely_and_a_seed_repeats_them()
    {
        List<string> Choices()
        {
            // Both calls seed the match anew before they build the choice, so the two lists can be
            // compared draw by draw.
            match.SeedRandom(5);
            var choice = new AIChoiceSelectionWithTargets(match.Ability, match.AskForTargets(Step("abcde", 2)), 0);
            return [.. Enumerable.Range(0, 2000).Select(_ =>
            {
                choice.DefaultTarget();
                return match.Names(((EntityListTargetResponse)choice.response[0]).EntityList);
            })];
        }
        var choices = Choices();

        // Two of five cards in 2000 draws means 800 expected for each card; the range allows 90
        // either way.
        Assert.That("abcde".Select(card => choices.Count(chosen => chosen.Contains(card))), Is.All.InRange(710, 890));
        Assert.That(Choices(), Is.EqualTo(choices));
        // After thousands of default choices the match's generator must still give its first
        // number, so the choices may not draw from it.
        Assert.That(match.Random.Next(), Is.EqualTo(new Random(5).Next()), "The rules' own generator is left alone.");
    }

    [Test]
    public void By_default_the_first_entity_with_targets_gets_one_of_them()
    {
        // Entity a has a step without targets, so it is passed over and b is taken, though c has a
        // target as well.
        var (a, b, c) = (match.Cards("a")[0], match.Cards("b")[0], match.Cards("c")[0]);
        var choice = new AIChoiceSelectionWithTargetsAndSubtargets(
            match.Ability, match.AskForTargets(new() { [a] = [Step("", 1)], [b] = [Step("de", 1)], [c] = [Step("a", 1)] }), 0);

        choice.DefaultTarget();
        choice.SendResponse();

        Assert.That(match.IsAnswered);
        Assert.That(((EntityIDTargetResponses)match.Answer!).entityID, Is.EqualTo(b));
        Assert.That(match.Names(ChosenCards()), Is.EqualTo("d").Or.EqualTo("e"));
    }

    [TestCase(3)]
    [TestCase(0)]
    public void By_default_any_of_the_offered_ways_is_chosen(int ways)
    {
        var step = new CustomChoiceTargetInformation { Choices = Texts(ways) };
        var choice = new AIChoiceSelectionWithTargetsCustomChoice(match.Ability, match.AskForTargets(step), 0);

        choice.DefaultTarget();
        choice.SendResponse();

        Assert.That(match.IsAnswered);
        // With three ways the answer is 0 to 2. With none the upper bound is held at 0, so the
        // question is still answered, with 0.
        Assert.That(((IntTargetResponse)((EntityIDTargetResponses)match.Answer!).targetResponses[0]).Amount, Is.InRange(0, Math.Max(0, ways - 1)));
    }

    [Test]
    public void The_first_button_is_pressed_unless_a_better_one_is_found()
    {
        // The choice starts at rank 5 on button 0. An update of rank 3 is ignored, while one of
        // rank 9 moves it to button 2.
        foreach (var (rank, button) in new[] { (3, 0), (9, 2) })
        {
            var choice = new AIChoiceCustom(match.Ability, match.Ask(new SelectedCustomChoice(match, Texts(3))), 5);

            choice.UpdateChoice(rank, 2);
            choice.SendResponse();

            Assert.That((match.IsAnswered, match.Answer), Is.EqualTo((true, (object)button)));
        }
    }

    [Test]
    public void Groups_are_taken_whole_or_not_at_all()
    {
        // With no target set, the response is accepted and holds no cards, although the step's
        // minimum is 1. With "ab" set, the whole first group comes back.
        foreach (var chosen in new[] { "", "ab" })
        {
            var step = new EntityGroupingTargetInformation
            {
                ValidTargets = [new() { Items = match.Cards("ab") }, new() { Items = match.Cards("c") }],
                NumberToSelect = 1,
                MinimumToSelect = 1,
            };
            var choice = new AIChoiceEntityGrouping(match.Ability, match.AskForTargets(step), 0);

            if (chosen.Length > 0)
                choice.SetTarget(match.Cards(chosen));
            choice.SendResponse();

            Assert.That((match.IsAnswered, match.Names(ChosenCards())), Is.EqualTo((true, chosen)));
        }
    }

    [Test]
    public void A_late_answer_is_not_even_written()
    {
        var choice = new AIChoiceSelectionWithTargets(match.Ability, match.AskForTargets(Step("ab", 1)), 0);
        choice.DefaultTarget();

        choice.SendResponse();
        choice.SendResponse();

        // Written counts from the match's creation, so asking the question adds nothing and the
        // second response must stop before Write.
        Assert.That(match.Written, Is.EqualTo(1));
    }

    [Test]
    public void A_better_answer_replaces_the_present_one_and_any_is_better_than_none()
    {
        var choice = new AIChoiceSelectionWithTargets(match.Ability, match.AskForTargets(Step("abc", 1)), 7);
        Assert.That(() => choice.FirstResponse(), Throws.InvalidOperationException);

        // The first update ranks below 7 but is taken because there is no answer yet, and the rank
        // stays 7. The second ties at 7 and loses, so replacing an answer takes a strictly higher
        // rank, as the third has.
        foreach (var (rank, card, expected) in new[] { (5, "a", (7, "a")), (7, "b", (7, "a")), (8, "c", (8, "c")) })
        {
            choice.UpdateChoice(rank, match.Cards(card)[0]);
            Assert.That((choice.rank, match.Names([choice.FirstResponse()])), Is.EqualTo(expected));
        }
    }

    /// <summary>
    /// The colour does not simply climb with the rank: 0 and 95 are both gray.
    /// </summary>
    [TestCase(0, "gray")]
    [TestCase(19, "yellow")]
    [TestCase(50, "orange")]
    [TestCase(85, "green")]
    [TestCase(95, "gray")]
    public void The_log_shows_whose_ability_it_is_and_its_rank_in_colour(int rank, string colour)
    {
        var choice = new AIChoiceEntityGrouping(match.Ability, match.AskForTargets(Step("a", 1)), rank) { notes = "in a hurry" };

        Assert.That($"{choice}", Is.EqualTo($"Ann.Strike => <color={colour}>{rank}</color> in a hurry"));
    }

    /// <summary>
    /// Forced, and with a minimum of -1, so that NumberToSelect alone varies between the cases.
    /// </summary>
    private EntityListTargetInformation Step(string cards, int wanted) =>
        new() { ValidTargets = match.Cards(cards), NumberToSelect = wanted, MinimumToSelect = -1, Forced = true };

    private IEnumerable<EntityID> ChosenCards() => ((EntityIDTargetResponses)match.Answer!).targetResponses
        .Cast<EntityListTargetResponse>().SelectMany(response => response.EntityList);

    private static LocalizableText[] Texts(int count) => [.. Enumerable.Range(0, count).Select(place => new LocalizableText($"way.{place}"))];
}
