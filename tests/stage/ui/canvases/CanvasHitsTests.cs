/*
 * Builds one small canvas before each test and asks it which graphics lie under a point. HitsAt
 * joins the names in the order the canvas gives them, topmost first, so one string checks both the
 * choice and the order. The tests then change flags, scale or sorting on that scene and ask again.
 */
using Stage;
using Stage.UI;

namespace Tests;

public sealed class CanvasHitsTests : StageTest
{
    private Canvas canvas = null!;

    [SetUp]
    public void Build() => new SceneObject("Screen")
    {
        (canvas = new Canvas()),
        new SceneObject("Ground") { new Panel() },
        new SceneObject("List")
        {
            Place.BottomLeft(100, 100, 200, 200), new Mask(), new CanvasGroup(),
            new SceneObject("Row") { Place.BottomLeft(0, 150, 200, 100), new HitArea(), new SceneObject("Words") { new Label("Mira") } },
        },
    }.EnterScene();

    /// <summary>
    /// The list spans 100 to 300 both ways, and Row spans 250 to 350 in height, counted from the
    /// bottom. At 275 both agree; at 325 the mask has cut Row off; at 150 the list has no graphic
    /// of its own.
    /// </summary>
    [TestCase(150, 275, "Words, Row, Ground")]
    [TestCase(150, 325, "Ground")]
    [TestCase(150, 150, "Ground")]
    [TestCase(-5, 150, "")]
    public void The_topmost_comes_first_and_masks_cut_off(float x, float y, string expected) =>
        Assert.That(HitsAt(canvas, x, y), Is.EqualTo(expected));

    [Test]
    public void Pointers_go_through_what_does_not_block_them()
    {
        canvas.GetBelow<Label>()!.BlocksRays = false;
        // Alpha 0 hides the group yet leaves Row in the answer; BlocksRays is what takes it out.
        canvas.GetBelow<CanvasGroup>()!.Alpha = 0;
        Assert.That(HitsAt(canvas, 150, 275), Is.EqualTo("Row, Ground"));

        canvas.GetBelow<HitArea>()!.transform.LocalScale = Vector3.Zero;
        Assert.That(HitsAt(canvas, 150, 275), Is.EqualTo("Ground"));

        // Back to full size, so that the group's flag alone explains the next result.
        canvas.GetBelow<HitArea>()!.transform.LocalScale = Vector3.One;
        canvas.GetBelow<CanvasGroup>()!.BlocksRays = false;
        Assert.That(HitsAt(canvas, 150, 275), Is.EqualTo("Ground"));
    }

    [Test]
    public void A_part_with_its_own_sorting_answers_for_itself_and_leaves_the_mask()
    {
        var lifted = canvas.transform.Find("List/Row")!.gameObject.Add(new Canvas());
        // The point lies on Row but above the mask's edge at 300.
        Assert.That(HitsAt(lifted, 150, 325), Is.Empty);

        lifted.OverridesSorting = true;
        Assert.That(HitsAt(canvas, 150, 275), Is.EqualTo("Ground"));
        Assert.That(HitsAt(lifted, 150, 325), Is.EqualTo("Words, Row"));
    }

    private static string HitsAt(Canvas canvas, float x, float y)
    {
        var hits = new List<Graphic>();
        canvas.FindGraphicsAt(new Vector2(x, y), hits);
        return string.Join(", ", hits.Select(hit => hit.Name));
    }
}
