/*
 * Checks what a copy takes from its template and when it comes to life. Copying a component copies
 * the whole object it sits on, with what lies below, and returns the component's counterpart. The
 * tests fill a Card with references, collections, plain objects and structs and then compare what
 * was made anew with what is shared. Witness notes its lifecycle calls, which shows that a
 * template outside the scene stays still while its copy runs.
 */
using Stage;

namespace Tests.Templates;

public sealed class CopyingTests : StageTest
{
    private interface IPart;

    [Test]
    public void References_within_the_tree_lead_into_the_copy_and_others_stay()
    {
        var outside = new SceneObject("Outside").Add<Part>();
        var sprite = new Table();
        var label = new Part();
        // The label sits in the tree that is copied, while the outside part and the table don't,
        // so the copy has to point to its own label and share the other two.
        var template = new Card { Label = label, Outside = outside, Table = sprite, Parts = [label, outside], ByName = { ["label"] = label } };
        _ = new SceneObject("Card") { template, new SceneObject("Label") { label } };

        var copy = template.Copy();
        var copiedLabel = copy.gameObject.GetBelow<Part>();
        Assert.Multiple(() =>
        {
            Assert.That(copiedLabel, Is.Not.SameAs(label));
            Assert.That(copy.Label, Is.SameAs(copiedLabel));
            Assert.That(copy.Outside, Is.SameAs(outside));
            Assert.That(copy.Table, Is.SameAs(sprite));
            Assert.That(copy.Parts, Is.EqualTo(new IPart?[] { copiedLabel, outside }));
            // The list itself has to be new, or adding to the copy's list would change the
            // template's.
            Assert.That(copy.Parts, Is.Not.SameAs(template.Parts));
            Assert.That(copy.ByName["label"], Is.SameAs(copiedLabel));
        });
    }

    /// <summary>The hundredth copy is made by another way than the first.</summary>
    [TestCase(1)]
    [TestCase(100)]
    public void Plain_objects_and_structs_are_copied_with_what_they_hold(int copies)
    {
        var label = new Part();
        var template = new Card { Choices = [new Choice { Name = "Red", Part = label }], Pair = new Pair(label, 3) };
        _ = new SceneObject("Card") { template, label };

        // Makes and destroys 99 copies first, so that the one checked below is the hundredth; with
        // copies at 1 the loop doesn't run.
        for (var i = 1; i < copies; i++)
            template.Copy().gameObject.DestroyNow();
        var copy = template.Copy();
        var copiedLabel = copy.Get<Part>();
        // Writing to the copy's choice shows whether the plain object was copied or shared: the
        // template must still read Red.
        copy.Choices[0].Name = "Blue";
        Assert.Multiple(() =>
        {
            Assert.That(template.Choices[0].Name, Is.EqualTo("Red"));
            Assert.That(copy.Choices[0].Part, Is.SameAs(copiedLabel));
            Assert.That(copy.Pair, Is.EqualTo(new Pair(copiedLabel, 3)));
        });
    }

    [Test]
    public void Only_authored_values_are_taken_over_also_from_a_live_object()
    {
        var live = new Card { Points = 1 };
        new SceneObject("Row", tag: "Row", layer: 3) { live }.EnterScene();
        // Set after construction, so the copy's 7 shows that the value of the moment counts and
        // not the first one. NotAuthored holds 7 as well, but starts at zero in the copy.
        live.Points = 7;
        live.NotAuthored = 7;
        live.transform.LocalPosition = new Vector3(1, 2, 3);

        var copy = live.Copy();
        Assert.Multiple(() =>
        {
            Assert.That(copy.Points, Is.EqualTo(7));
            Assert.That(copy.NotAuthored, Is.Zero);
            Assert.That(copy.transform.LocalPosition, Is.EqualTo(new Vector3(1, 2, 3)));
            Assert.That((copy.Name, copy.gameObject.Tag, copy.gameObject.Layer), Is.EqualTo(("Row", "Row", 3)));
        });
    }

    [Test]
    public void A_template_never_runs_and_its_copy_is_created_within_the_call()
    {
        var template = new SceneObject("Row") { new Witness() };
        Host.RunFrames(1);
        Assert.That(template.Get<Witness>()!.Moments, Is.Empty);

        // Copy needs no EnterScene: the new object is in the scene and created when the call
        // returns, and is started in the next frame.
        var copy = template.Copy();
        Assert.That(copy.Get<Witness>()!.Moments, Is.EqualTo("loaded created "));
        Host.RunFrames(1);
        Assert.That(copy.Get<Witness>()!.Moments, Is.EqualTo("loaded created started "));
    }

    [Test]
    public void An_inactive_row_is_filled_first_and_created_when_it_is_activated()
    {
        var list = new SceneObject("List") { new SceneObject("Row", active: false) { new Witness() } }.EnterScene();
        // Between copying and activating, a caller can fill the row: OnLoaded has run by then, and
        // OnCreated runs within the setting of IsActive.
        var row = list.transform.Children[0].gameObject.Copy(list.transform);
        Assert.That(row.Get<Witness>()!.Moments, Is.EqualTo("loaded "));
        row.IsActive = true;
        Assert.That(row.Get<Witness>()!.Moments, Is.EqualTo("loaded created "));
    }

    [Test]
    public void A_copy_is_placed_by_local_values_in_place_or_at_a_point_of_the_world()
    {
        var template = new SceneObject("Card");
        template.transform.LocalPosition = new Vector3(1, 0, 0);
        var parent = new SceneObject("Parent").EnterScene().transform;
        parent.LocalPosition = new Vector3(10, 0, 0);

        Assert.Multiple(() =>
        {
            // With the parent at 10, Copy keeps the local (1, 0, 0) and lands at 11 in the world.
            // CopyInPlace keeps the world place of 1, and the last form takes the given point as a
            // place in the world, whatever the parent.
            Assert.That(template.Copy(parent).transform.Position, Is.EqualTo(new Vector3(11, 0, 0)));
            Assert.That(template.CopyInPlace(parent).transform.Position, Is.EqualTo(new Vector3(1, 0, 0)));
            Assert.That(template.Copy(new Vector3(5, 5, 5), Quaternion.Identity, parent).transform.Position, Is.EqualTo(new Vector3(5, 5, 5)));
            Assert.That(parent.Children, Has.Count.EqualTo(3));
        });
    }

    private sealed class Part : Component, IPart;

    private sealed class Table : Asset;

    private sealed class Choice
    {
        public string Name { get; set; } = "";

        public Part? Part { get; init; }
    }

    private readonly record struct Pair(Part? Part, int Count);

    /// <summary>
    /// The marked members are public and internal fields, one of them readonly, and init-only and
    /// settable properties, so copying is tried on each of these kinds.
    /// </summary>
    private sealed class Card : Component
    {
        [Authored] public Part? Label;
        [Authored] internal IPart? Outside;
        [Authored] internal readonly Dictionary<string, Part> ByName = [];

        [Authored]
        public List<IPart> Parts { get; init; } = [];

        [Authored]
        public Table? Table { get; set; }

        [Authored]
        public Choice[] Choices { get; set; } = [];

        [Authored]
        public Pair Pair { get; set; }

        [Authored]
        public int Points { get; set; }

        public int NotAuthored { get; set; }
    }

    private sealed class Witness : Component, IOnLoaded, IOnCreated, IOnStarted
    {
        public string Moments { get; private set; } = "";

        public void OnLoaded() => Moments += "loaded ";

        public void OnCreated() => Moments += "created ";

        public void OnStarted() => Moments += "started ";
    }
}
