/*
 * Checks the step that picks entities from a list: what is still on offer, when it may advance,
 * and in which order the answer names the picks. The tests open a request through OfferTest and
 * make moves given as strings. Two more look at hints and revealed entities, which the same choice
 * gives through further interfaces.
 */
using Networking.selection;
using zyv.core.match.selection;
using static Networking.selection.TargetStrength;

namespace Tests;

public sealed class EntityListTargetNodeTests : OfferTest
{
    /// <summary>
    /// With a minimum of -1 and a maximum of 2, two picks are wanted, or all there are if there are
    /// fewer. With both at -1 nothing is wanted and nothing is limited. An entity taken back
    /// returns at the end, so "a b -a" leaves "ca".
    /// </summary>
    [TestCase("abc", 2, 2, "a", "bc", false)]
    [TestCase("abc", 2, 2, "a c", "", true)]
    [TestCase("abc", 1, 2, "a b -a", "ca", true)]
    [TestCase("abc", 1, 2, "b a <", "abc", false)]
    [TestCase("abc", -1, 2, "a", "bc", false)]
    [TestCase("a", -1, 2, "a", "", true)]
    [TestCase("ab", 3, 3, "a", "b", false)]
    [TestCase("ab", 3, 3, "a b", "", true)]
    [TestCase("abc", -1, -1, "", "abc", true)]
    [TestCase("abc", -1, -1, "a b", "c", true)]
    [TestCase("", 1, 1, "", "", true)]
    public void A_forced_step_offers_up_to_its_maximum_and_wants_its_minimum_or_all_there_is(
        string targets, int min, int max, string moves, string available, bool mayAdvance)
    {
        Open(Asking(Step(targets, min, max)));
        Do(moves);

        Assert.That((Letters(Picking.AvailableSelections), Picking.MayAdvance), Is.EqualTo((available, mayAdvance)));
    }

    /// <summary>
    /// An empty answer is allowed despite the minimum of 2, because the step is free. In "a c -a a"
    /// the entity a loses its first place and comes after c.
    /// </summary>
    [TestCase(">", "entityList:[]")]
    [TestCase("a c -a a >", "entityList:[c,a]")]
    [TestCase("d", NotSelectable)]
    [TestCase("a a", NotSelectable)]
    [TestCase("a -b", NotSelected)]
    public void A_free_step_answers_with_any_of_its_targets_in_the_order_of_picking(string moves, string expected)
    {
        Open(Asking(Step("abc", min: 2, max: 2, forced: false)));

        Assert.That(After(moves), Does.Contain(expected));
    }

    [Test]
    public void Hints_come_in_the_order_of_the_request_and_what_has_none_is_weak()
    {
        var step = Step("abc");
        step.HintTargetMap = new() { [Super] = Ids("a"), [Strong] = Ids("adad") };
        Open(Asking(step));
        var node = (IHintedEntitySelection)Picking;

        // Here b has no hint and counts as Weak, although its list of strengths is empty.
        Assert.That(Ids("abd").Select(node.HintStrength), Is.EqualTo(new[] { Super, Weak, Strong }));
        Assert.That(node.HintStrengths(Id('b')), Is.Empty);
        // The strengths follow the order of the map and keep repetitions: a stands once under
        // Super and twice under Strong.
        Assert.That(node.AllHintStrengths(), Is.EqualTo(new Dictionary<object, TargetStrength[]>
        {
            [Id('a')] = [Super, Strong, Strong],
            [Id('d')] = [Strong, Strong],
        }));
    }

    [Test]
    public void Revealed_entities_are_found_by_id_whether_or_not_they_can_be_picked()
    {
        Open(Asking(new RevealDetailedEntityListTargetInformation
        {
            ValidTargets = Ids("b"),
            NumberToSelect = 1,
            RevealEntities = [new() { EntityID = Id('a'), EntityName = "Fox" }, new() { EntityID = Id('b'), EntityName = "Swan" }],
        }));

        // Here a is revealed but is no target, so it must be found by ID without being on offer.
        Assert.That(((IDetailedRevealChoice)Picking).RevealedEntitiesByID[Id('a')].EntityName, Is.EqualTo("Fox"));
        Assert.That(Letters(Picking.AvailableSelections), Is.EqualTo("b"));
    }
}
