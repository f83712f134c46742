using Stage;
using Stage.UI;
using Tests.ui.presses;
using zyv.core;
using zyv.core.data;
using zyv.core.ui.wyl;
using zyv.core.ui.wyl.cameraspace;

namespace Tests.ui.previews;

/// <summary>Adds to the table a canvas on which a unit is two pixels, and makes previews of 200 x 200 pixels.</summary>
public abstract class PreviewTest : PressTest
{
    protected Canvas Canvas { get; private set; } = null!;

    [SetUp]
    public void MakeCanvas()
    {
        Canvas = new SceneObject("Canvas").EnterScene().Add(new Canvas { ReferenceSize = new Vector2(640, 400), Scaling = CanvasScaling.Fit });
        Host.RunFrames();
    }

    [TearDown]
    public void NothingWasLogged() => Assert.That(Logged.Where(static line => !line.Contains("No valid rects")), Is.Empty);

    /// <summary>Not yet in the scene. Its template has half the size, and a collider.</summary>
    protected WylCamSpaceContentSimple NewContent()
    {
        var template = new SceneObject("Copy") { new SubscriptionProvider(), new BoxCollider(), new Box() };
        var content = new SceneObject("Content");
        return content.Add(new WylCamSpaceContentSimple
        {
            targetPrefab = template.Get<SubscriptionProvider>(),
            targetInstanceParent = content.transform,
            targetScale = 2,
            contentCamera = Camera,
            cameraDepth = 5,
        });
    }

    protected RectangleTransform OnCanvas(RectangleTransform place) => (RectangleTransform)Canvas.gameObject.Add(new SceneObject("Area") { place }).transform;

    protected static string Pixels(ScreenRect area) => $"{area.Left:0} {area.Bottom:0} {area.Width:0}x{area.Height:0}";

    /// <summary>A source of 100 x 100 pixels, or wider.</summary>
    protected sealed class Spot(float x, float y = 400, float width = 100) : IWylSource
    {
        public DataComposition? SourceData { get; } = new();

        public ScreenRect GetCurrentScreenRect() => new(new Vector2(x, y), new Vector2(width, 100));
    }
}
