/*
 * Checks the look-up, creation, copying and clean-up helpers of GameObjectUtil on a small tree
 * built anew for each test. Look-ups come in throwing, logging and silent kinds, and the tests pin
 * down which kind does what, along with the exact messages. The copying tests compare a template
 * with its copy and then look at destroyed objects.
 */
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.data;

namespace Tests;

public sealed class GameObjectUtilTests : StageTest
{
    /// <summary>
    /// A nested type's full name joins the outer and inner class with a plus sign.
    /// </summary>
    private const string MarkName = "Tests.GameObjectUtilTests+Mark";

    /// <summary>
    /// Each look-up is given the Canvas transform, so paths are relative to it and do not name it.
    /// Panel exists but carries no Mark, which separates a missing component from a missing path.
    /// The Canvas is the topmost object, so its Parent is refused as a place to start from.
    /// </summary>
    private static readonly TestCaseData[] Failures =
    [
        Case(root => root.GetComponentOrThrow<Camera>(), "Transform does not contain component Stage.Camera"),
        Case(root => root.gameObject.GetComponentOrThrow<Camera>(), "GameObject does not contain component Stage.Camera"),
        Case(root => root.gameObject.GetComponentInChildrenOrThrow<Camera>(), "GameObject and children do not contain component Stage.Camera"),
        Case(root => root.GetComponentOnAncestorOrThrow<Camera>(), "Stage.Camera not found."),
        Case(root => root.GetComponentByPathOrThrow<Mark>("Panel/Nothing"), "Could not find transform \"Panel/Nothing\""),
        Case(root => root.GetMonoInterfaceByPathOrThrow<Mark>("Panel"), $"Transform does not contain component implementing interface {MarkName}"),
        Case(root => root.GetGameObjectByPathOrThrow("Nothing"), "Child transform \"Nothing\" does not contain GameObject."),
        Case(root => root.Parent.FindOrThrow("Panel"), "GetComponentByPathOrThrow called with invalid root transform!"),
        Case(_ => GameObjectUtil.InstantiateResourceOrThrow("Nothing"), "Resource does not exist: Nothing"),
        Case(_ => GameObjectUtil.InstantiateResourceAs<Mark>("Nothing"), "Unable to load referenced resource 'Nothing'"),
    ];

    private Transform root = null!;

    /// <summary>
    /// Searched for on each use, so it works only while the tree stands.
    /// </summary>
    private Transform Button => root.FindOrThrow("Panel/Button");

    /// <summary>
    /// The tree lets order and activity be told apart: Canvas has a Mark, Hidden is inactive and
    /// has one too, Panel has none, and Button has two, so that taking the first can be checked.
    /// </summary>
    [SetUp]
    public void MakeTree() => root = new SceneObject("Canvas")
    {
        new Mark(),
        new SceneObject("Hidden", active: false) { new Mark() },
        new SceneObject("Panel") { new SceneObject("Button") { new Mark(), new Mark() } },
    }.EnterScene().transform;

    [TestCaseSource(nameof(Failures))]
    public void A_throwing_look_up_says_what_it_missed(Func<Transform, object> lookUp, string message) =>
        Assert.That(() => lookUp(root), Throws.Exception.Message.EqualTo(message));

    [Test]
    public void The_others_give_none_and_only_the_logging_ones_complain()
    {
        // The first three calls must stay silent and the last three must log one entry each. The
        // expected texts below follow the order of the calls, so moving an entry here means moving
        // its text as well.
        object?[] results =
        [
            root.GetComponentByPathOrSilence<Mark>("Nothing"), root.GetGameObjectByPathOrSilence("Nothing"), root.Parent.GetComponentOnAncestor<Mark>(),
            root.GetComponentByPath<Mark>("Panel"), root.GetMonoInterfaceByPath<Mark>("Nothing"), root.gameObject.GetComponentWithLogging<Camera>(),
        ];

        Assert.That(results, Is.All.Null);
        Assert.That(Host.Logged.Select(entry => entry.Text),
            Is.EqualTo(new[] { "Cannot find Panel on Canvas.", "Could not find transform \"Nothing\"", "Unable to get Stage.Camera from Canvas" }));
    }

    [TestCase(true, false, "Canvas Button Button")]
    [TestCase(false, false, "Button Button")]
    [TestCase(false, true, "Hidden Button Button")]
    public void Descendants_are_searched_in_order(bool includeSelf, bool includeInactive, string expected)
    {
        List<Mark> marks = [];
        root.GetMonoInterfacesInChildren(includeSelf, includeInactive, marks);

        Assert.That(string.Join(' ', marks.Select(mark => mark.Name)), Is.EqualTo(expected));
        // The look-up for a single component skips inactive objects, so in the case that lists
        // Hidden first it still returns the first Mark of Button.
        Assert.That(root.GetMonoInterfaceInChildren<Mark>(includeSelf), Is.SameAs(marks.First(mark => mark.IsActiveAndEnabled)));
    }

    [Test]
    public void An_object_counts_among_its_own_ancestors()
    {
        // The search begins at the object itself, and of the two marks on Button it returns the
        // first. HasAncestor likewise counts an object as its own ancestor.
        Assert.That(Button.GetMonoInterfaceOnParent<Mark>(), Is.SameAs(Button.Get<Mark>()));
        Assert.That((Button.HasAncestor(Button), Button.HasAncestor(root), root.HasAncestor(Button)), Is.EqualTo((true, true, false)));
        Assert.That(Button.TransformHierarchy(), Is.EqualTo("Scene Root->Canvas->Panel->Button"));
    }

    /// <summary>
    /// The cases make a whole path, add one object below an existing parent and name an inactive
    /// object. A leading slash makes no difference.
    /// </summary>
    [TestCase("/A/B", ".A.B")]
    [TestCase("Canvas/Panel/Icon", ".Canvas.Panel.Icon")]
    [TestCase("/Canvas/Hidden", ".Canvas.Hidden")]
    public void What_is_missing_on_a_path_is_made_once(string path, string expected)
    {
        var mark = GameObjectUtil.FindOrCreateComponentObject<Mark>(path);

        Assert.That(mark.transform.ToPath(), Is.EqualTo(expected));
        // The second call must find what the first one returned and not add another.
        Assert.That(GameObjectUtil.FindOrCreateComponentObject<Mark>(path), Is.SameAs(mark));
    }

    [Test]
    public void A_template_is_copied_onto_its_parent_with_its_data()
    {
        // The template gets an offset and a flattened scale on purpose: the copy must lie at zero
        // with a scale of one under its new parent, whatever the template had.
        var template = new SceneObject("Row") { new Transform { LocalPosition = Vector3.One, LocalScale = Vector3.Up } }.Add<SubscriptionProvider>();
        var data = new DataComposition();

        var row = template.InstantiateWithDataComposition(Button, data);

        Assert.That((row.transform.Parent, row.transform.LocalPosition, row.transform.LocalScale), Is.EqualTo((Button, Vector3.Zero, Vector3.One)));
        Assert.That(row.Data, Is.SameAs(data));
        // The data goes to the copy alone, so one template can serve many rows.
        Assert.That(template.Data, Is.Null);

        // The row hangs below Button and is destroyed along with the root. A destroyed template
        // then counts as missing: the data version throws and names its parameter, while plain
        // Instantiate returns null.
        root.gameObject.DestroyNow();
        Assert.That(() => row.InstantiateWithDataComposition(root, data), Throws.ArgumentNullException.With.Message.Contains("prefab"));
        Assert.That(GameObjectUtil.Instantiate(row), Is.Null);
    }

    [TestCase(true, 300)]
    [TestCase(false, 40)]
    public void A_rectangle_takes_the_size_of_its_new_parent_if_asked(bool matchSize, float width)
    {
        var slot = root.gameObject.Add(new SceneObject { Place.Centre(300, 200) }).transform;
        var template = Place.Centre(40, 40, x: 5);
        var moved = new SceneObject { template };

        // The copy has to be made before the move, because ParentToAndZero resizes the template
        // itself; copied afterwards, it would already have the new width and prove nothing. With
        // matching, both widths go from 40 to the slot's 300; without it they stay 40. The offset
        // of 5 is cleared either way.
        var copy = GameObjectUtil.InstantiateAndZero(template, slot, matchSize);
        moved.ParentToAndZero(slot, matchSize);

        Assert.That((copy.Width, template.Width, copy.LocalPosition), Is.EqualTo((width, width, Vector3.Zero)));
    }

    [Test]
    public void Layers_reach_inactive_children_and_destruction_spares_the_exceptions()
    {
        root.SetLayerRecursively(5);
        // Hidden is passed as an exception and survives, while Panel goes. Its layer then shows
        // that the change above reached an inactive child. A frame is run before the children are
        // read, so that destruction put off until then has taken effect.
        root.DestroyAllChildren(root.FindOrThrow("Hidden"));
        Host.RunFrames(1);

        Assert.That(root.Children.Select(child => (child.Name, child.gameObject.Layer)), Is.EqualTo(new[] { ("Hidden", 5) }));
    }

    /// <summary>
    /// A lambda has no readable text of its own, so the expected message alone names the case in
    /// the test results.
    /// </summary>
    private static TestCaseData Case(Func<Transform, object> lookUp, string message) => new TestCaseData(lookUp, message).SetArgDisplayNames(message);

    /// <summary>
    /// Also serves the look-ups for interfaces, which accept a class as their type argument.
    /// </summary>
    private sealed class Mark : Component;
}
