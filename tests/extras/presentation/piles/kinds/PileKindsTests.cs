/*
 * Covers two ways of seating cards in slots: a view that switches between fixed sets by number of
 * children, and a layout that makes slots from a prototype as it needs them. Both tests lay a
 * table with a custom pile view, then change its size and check positions, active slots and order.
 */
using marro;
using Stage;
using zyv.core;

namespace Tests;

public sealed class PileKindsTests : TableTest
{
    [Test]
    public void The_number_of_children_chooses_the_set_of_slots_and_only_that_is_active()
    {
        // The X values tell the sets apart: 1 to 3 belong to the usual set, 10 and 20 to the pair.
        var (usual, pair) = (Slots(1, 2, 3), Slots(10, 20));
        Lay("Trick: a b, Hand: c", name => name == "Hand" ? null
            : new CountDependentSlottedPileView { slots = usual, countSlotOverrides = [null, new() { slots = pair }] });
        // Two children pick the second override, so b, the second card, sits at 20.
        Assert.That((Card("b").t.Position.X, usual[0].gameObject.IsActive, pair[0].gameObject.IsActive), Is.EqualTo((20f, false, true)));

        Mirror["Trick"].AddChild(Mirror["c"]);

        // Three children are beyond the two overrides, so slot index 2 of the usual set gives 3.
        Assert.That((Aim("Trick", 3, 2)[0].position.X, usual[0].gameObject.IsActive, pair[0].gameObject.IsActive), Is.EqualTo((3f, true, false)));
    }

    [TestCase(false, "c b a")]
    [TestCase(true, "a b c")]
    public void A_layout_seats_the_sorted_cards_in_slots_made_on_demand_and_keeps_those_that_fall_empty(bool reverse, string inSceneOrder)
    {
        var prototype = new SceneObject("Slot", active: false);
        var layout = new OnDemandSlottedLayout { slotPrototype = prototype.transform, reverse = reverse };
        Lay("Hand: a b c", _ => new SceneObject { layout, new Backwards(), prototype }.Add<LayoutPileView>());
        // Backwards sorts to c b a; reverse turns round only the scene order.
        Assert.That(Seated(), Is.EqualTo(inSceneOrder));

        Card("c").UnparentAndDespawn();
        Pile("Hand").StartRoutine(Pile("Hand").OnEntitiesRemoved(new MoveContext()));
        Host.RunFrames();

        // The third slot is switched off rather than destroyed.
        Assert.That(layout.slots.Select(slot => slot.gameObject.IsActive), Is.EqualTo([true, true, false]));
        Assert.That((Seated(), Shown), Is.EqualTo((reverse ? "a b" : "b a", "Hand: b a")));
        Assert.That(Logged, Is.Empty);

        string Seated() => string.Join(' ', Pile("Hand").gameObject.GetAllBelow<UnitView>().Select(view => view.data!.EntityName));
    }

    /// <summary>
    /// Each slot is its own scene object, so its active state can be checked separately.
    /// </summary>
    private static Transform[] Slots(params float[] xs) =>
        [.. xs.Select(x => new SceneObject { new Transform { LocalPosition = new Vector3(x, 0, 0) } }.EnterScene().transform)];

    private LocalTransform[] Aim(string pile, int newSize, params int[] slots)
    {
        var poses = new LocalTransform[slots.Length];
        Pile(pile).GetPositionsFor(new MoveContext { newSize = newSize, slots = [.. slots] }, poses);
        return poses;
    }

    private sealed class Backwards : Component, IViewSorter
    {
        /// <summary>
        /// Swapping the operands makes the ordinal order descending.
        /// </summary>
        public void SortViews(List<UnitView> views) => views.Sort((a, b) => string.CompareOrdinal(b.data!.EntityName, a.data!.EntityName));
    }
}
