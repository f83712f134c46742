/*
 * Checks the searches for components and scene objects: below or above an object, across the
 * scenes, by path and by tag. Gem and Ring share the base class Jewel, which carries the interface
 * IShiny, so one tree can be searched by class, base class and interface. The tests also change
 * the scene between searches, to show that answers follow what is active, live and tagged at that
 * moment.
 */
using Stage;

namespace Tests.Objects;

public sealed class LookupTests : StageTest
{
    private interface IShiny;

    [Test]
    public void Look_ups_find_classes_base_classes_and_interfaces_in_tree_order()
    {
        // Off is inactive and stands second, so the results show both whether it is left out and
        // whether it is listed in its place when included.
        var root = new SceneObject("Root")
        {
            new Gem(),
            new SceneObject("Off", active: false) { new Ring() },
            new SceneObject("A") { new SceneObject("B") { new Ring() } },
            new SceneObject("C") { new Gem(), new Ring() },
        }.EnterScene();
        var deepest = Scenes.FindAt("Root/A/B")!;

        Assert.Multiple(() =>
        {
            Assert.That(Names(root.GetAllBelow<IShiny>()), Is.EqualTo("Root Gem, B Ring, C Gem, C Ring"));
            Assert.That(Names(root.GetAllBelow<Jewel>(includeInactive: true)), Is.EqualTo("Root Gem, Off Ring, B Ring, C Gem, C Ring"));
            // The ring in B comes before the one in C because the search goes down into A first;
            // the one in Off is skipped.
            Assert.That(root.GetBelow<Ring>()!.Name, Is.EqualTo("B"));
            Assert.That(root.Get<Ring>(), Is.Null);
            Assert.That(deepest.GetAbove<Gem>()!.Name, Is.EqualTo("Root"));
            // The search upwards begins with the object itself: B's own ring is shiny, so the gem
            // at the root is not reached.
            Assert.That(deepest.GetAbove<IShiny>()!, Is.SameAs(deepest.Get<Ring>()));
            // The four are the gem at the root, the ring in B, and the gem and ring in C.
            Assert.That(Scenes.FindAll<IShiny>(), Has.Count.EqualTo(4));
            Assert.That(Scenes.FindAt("Root/Off"), Is.Null);
        });
    }

    [Test]
    public void Everything_can_be_found_before_the_first_creation_callback()
    {
        Gem? found = null;
        new SceneObject
        {
            // The diary is on the root and is created first, when the gem at the end of the tree
            // has had no creation callback yet. The search must find it all the same.
            new Diary(Happened, "first").On("created", () => found = Scenes.Find<Gem>()),
            new SceneObject("Last") { new Gem() },
        }.EnterScene();
        Assert.That(found?.Name, Is.EqualTo("Last"));
    }

    [Test]
    public void A_look_up_sees_new_classes_and_forgets_destroyed_and_inactive_ones()
    {
        // Searching while there is no Jewel matters: an empty answer kept for the base class would
        // hide the gem and the ring made below.
        Assert.That(Scenes.Find<Jewel>(), Is.Null);
        var gem = new SceneObject { new Gem() }.EnterScene();
        var ring = new SceneObject { new Ring() }.EnterScene();
        Assert.That(Scenes.Find<Jewel>(), Is.SameAs(gem.Get<Gem>()));

        gem.IsActive = false;
        // The gem is inactive but not destroyed, so the search moves on to the ring.
        Assert.That(Scenes.Find<Jewel>(), Is.SameAs(ring.Get<Ring>()));
        ring.DestroyNow();
        Assert.That(Scenes.FindAll<Jewel>(), Is.Empty);
    }

    [Test]
    public void Tags_can_change_and_keep_a_stable_order()
    {
        var first = new SceneObject("1", tag: "Seat").EnterScene();
        var second = new SceneObject("2").EnterScene();
        new SceneObject("3", tag: "Seat") { new SceneObject("4", tag: "Seat") }.EnterScene();
        second.Tag = "Seat";
        first.Tag = "";
        var seats = new List<SceneObject>();
        Scenes.FindAllTagged("Seat", seats);
        // The order follows when an object got the tag, not when it was made: object 2 is older
        // than 3 and 4 but was tagged after them. Object 1 has lost the tag and drops out.
        Assert.That(seats.Select(seat => seat.Name), Is.EqualTo(new[] { "3", "4", "2" }));
    }

    /// <summary>
    /// Writes the scene object's name and then the component's class, such as "B Ring", so one text
    /// shows both what was found and in what order.
    /// </summary>
    private static string Names(IEnumerable<object> components) =>
        string.Join(", ", components.Cast<Component>().Select(component => $"{component.Name} {component.GetType().Name}"));

    private abstract class Jewel : Component, IShiny;

    private sealed class Gem : Jewel;

    private sealed class Ring : Jewel;
}
