/*
 * Checks how PlayerSelectionFiltering narrows a player's options: it looks through a request for
 * the first source, target or button that passes and returns the restriction as attributes. Where
 * nothing passes, or the message is of another kind, the result is empty. The requests name
 * entities by ID, so the entities must lie in the same match that the filtering was built with.
 * The last test uses Scripted, which fills the lists of filters in init, to show that people and
 * computer players are served from separate lists.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Vesk.attributes;
using Vesk.entities;
using Vesk.selectionfilters;
using skarn.vesk.selectionfilters;

namespace Tests.Choices.Filters;

public class PlayerSelectionFilteringTests
{
    private TestMatch match = null!;
    private PlayerSelectionFiltering filtering = null!;

    /// <summary>
    /// The match is assigned inside the constructor call, so the field and the filtering share one
    /// match. With two matches the IDs in a request would lead nowhere.
    /// </summary>
    [SetUp]
    public void MakeMatch() => filtering = new PlayerSelectionFiltering(match = new TestMatch());

    /// <summary>
    /// Single throws if a name is missing or taken twice, so the five entities must be laid before
    /// an offer is built and their names must stay unique.
    /// </summary>
    private Entity Find(string name) => match.Entities.Values.Single(entity => entity.Name == name);

    /// <summary>Offers the cards C and D for the source A, and D and E for B.</summary>
    private SelectionWithTargetsRequired Request()
    {
        foreach (var name in "ABCDE")
            match.Lay(name.ToString());
        return new() { TargetMap = { [Find("A").EntityID] = [Offer("C", "D")], [Find("B").EntityID] = [Offer("D", "E")] } };
    }

    private EntityListTargetInformation Offer(params string[] names) =>
        new() { ValidTargets = [.. names.Select(name => Find(name).EntityID)] };

    /// <summary>
    /// D is offered by both A and B, yet it may come out once. E is found although A, the first
    /// source, doesn't have it. C with source B gives nothing, because C is offered by A, and X is
    /// no source at all.
    /// </summary>
    [TestCase("AB", "D", "D")]
    [TestCase("AB", "E", "E", Description = "Only the second source offers it")]
    [TestCase("B", "C", null)]
    [TestCase("X", "C", null)]
    public void The_first_target_that_passes_is_the_only_choice(string sources, string targets, string? chosen)
    {
        var restriction = filtering.FilterSelectionStepTwo(
            Request(), source => sources.Contains(source.Name), target => targets.Contains(target.Name)).ToList();

        // The attributes are turned into pairs of key and value so that they can be compared by
        // content. No match means an empty list and not an attribute with a null value.
        Assert.That(restriction.Select(attribute => (attribute.Name, attribute.Value)), Is.EqualTo(chosen is null
            ? []
            : new (int, object?)[] { (CoreAttributes.FilterSelectionStepTwo.Key, Find(chosen).EntityID) }));
    }

    [Test]
    public void A_source_can_be_forced()
    {
        // A is turned down, so B is the first source that passes.
        var restriction = filtering.ForceSelectionStepOne(Request(), source => source.Name != "A").Single();

        Assert.That(restriction.Name, Is.EqualTo(CoreAttributes.ForceSelectionStepOne.Key));
        Assert.That(restriction.Value, Is.EqualTo(Find("B").EntityID));
        Assert.That(filtering.ForceSelectionStepOne(new SelectionFinished(), PlayerSelectionFiltering.TrueSelection()), Is.Empty);
    }

    [TestCase("B", 1)]
    [TestCase("C", null)]
    public void A_button_is_found_by_its_text(string text, int? index)
    {
        // Two buttons say "B", at 1 and 2, and the first of them wins. The value is the index in
        // the list, counted from 0.
        var request = new CustomChoiceRequired { Buttons = [new("A"), new("B"), new("B")] };

        Assert.That(filtering.FilterCustomChoice(request, text).Select(attribute => attribute.Value), Is.EqualTo(index is null ? [] : new object[] { index }));
        Assert.That(filtering.FilterCustomChoice(new SelectionFinished(), text), Is.Empty);
    }

    [Test]
    public void People_and_computers_have_filters_of_their_own()
    {
        var scripted = new Scripted(match);
        // The filters are added in init and not in the constructor, so it has to be called before
        // they are asked for. The plain filtering never had that call and returns no filters.
        scripted.init();

        Assert.That(Choice(scripted.GetValidSelectionFilter(new SelectionFinished())), Is.EqualTo(2));
        Assert.That(Choice(scripted.GetValidAISelectionFilter(new SelectionFinished())), Is.EqualTo(3));
        Assert.That(filtering.GetValidSelectionFilter(new SelectionFinished()), Is.Empty);

        // Null will do as the argument, since the functions in Scripted ignore what they are
        // given.
        static object? Choice(IEnumerable<SelectionFilter> filters) => filters.First().GetAttributes(null!).Single().Value;
    }

    private sealed class Scripted(Vesk.Match m) : PlayerSelectionFiltering(m)
    {
        public override void init()
        {
            base.init();
            // This filter comes first in the list but its condition fails, so the choice of 2
            // shows that invalid filters are passed over.
            filters.Add(new SimpleSelectionFilter(match, _ => ForceIntChoice(1)).With(() => false));
            filters.Add(new SimpleSelectionFilter(match, _ => ForceIntChoice(2)));
            aiFilters.Add(new SimpleSelectionFilter(match, _ => ForceIntChoice(3)));
        }
    }
}
