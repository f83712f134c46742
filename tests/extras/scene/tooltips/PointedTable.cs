/*
 * Builds a scene in which pointing at a card lights it up and opens its tooltip after a delay. The
 * constructor lays out cameras, cards and the tip, and adds Pointing last because that reads them
 * in each frame. Pointing finds what lies under the mouse, tints the cards and tells Hover, whose
 * age and source the TooltipActivator turns into the tooltip to show. Show then fills the tip and
 * places it beside its source, or hides it. The tests read Cards, Borders and Tip to find out
 * where things are.
 */
using Stage;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils;
using zyv.core;
using zyv.core.camera;
using zyv.core.ui.zelu.tooltips;
using static zyv.core.layout.screen.RectAlignmentAnchor;

namespace Tests.scene;

/// <summary>
/// Cards with tooltips: three on a table that a tilted camera shows, one in the hand before it, and one in a corner that
/// has a camera of its own.
/// </summary>
internal sealed class PointedTable
{
    public const float Delay = 0.5f;
    public const float GapInInches = 0.15f;

    /// <summary>
    /// A layer number is a bit position in a camera's CullingMask: 1 &lt;&lt; 8 is the hand's. The
    /// table camera's mask of 1 takes in layer 0 alone, so no card is shown by two cameras.
    /// </summary>
    private const int HandLayer = 8;
    private const int CornerLayer = 9;
    /// <summary>
    /// Serves as the canvas plane's distance and as the depth in Show. The two must agree, or the
    /// tip would leave its canvas plane when it is placed.
    /// </summary>
    private const float TipDepth = 5;

    public PointedTable()
    {
        GameFonts.Add();
        new SceneObject("Table camera")
        {
            new Transform { LocalPosition = new Vector3(0, -7, -14), LocalEuler = new Vector3(-26.5f, 0, 0) },
            new Camera { FieldOfView = 45, CullingMask = 1, Background = Palette.Table },
        }.EnterScene();
        var hand = FlatCamera(HandLayer, depth: 2, size: 4);
        // Its view covers the right 15% and the top 30% of the screen. FlatCamera clears depth
        // alone, which would let the table show through, so this camera is switched to clearing
        // with a colour.
        var corner = FlatCamera(CornerLayer, depth: 1, size: 1.9f);
        (corner.Viewport, corner.Clear, corner.Background) = (new Rect(0.85f, 0.7f, 0.15f, 0.3f), CameraClear.Colour, Palette.Night);

        Cards =
        [
            Card("Keys5", -5, 1, "<b>Woodcutter</b>\nDraw a card, then put one under the deck."),
            Card("Moons9", 4, 1, "Witch"),
            Card("Bells11", 0, -1.2f, "Monarch"),
            Card("Keys3", 0, -1.7f, "Quorl", HandLayer),
            Card("Bells7", 0, 0, "<b>Treasure</b>\nWhoever wins the trick scores a point.", CornerLayer),
        ];

        // Sits on the hand camera's object because the borders take their camera from there, and
        // Show uses that camera for its conversions.
        Borders = hand.gameObject.Add(new MonoScreenBorders { LeftBorder = 0.02f, RightBorder = 0.02f, TopBorder = 0.04f, BottomBorder = 0.04f });
        // Starts inactive; Show turns it on once a tooltip is due.
        Tip = new SceneObject("Tip", layer: HandLayer, active: false)
        {
            Place.Centre(270, 92),
            new Panel(Surfaces.Tooltip),
            new SceneObject { Place.Fill(14), new Label("", Letters.Text(15.5f).In(Palette.Porcelain)) },
        };
        new SceneObject("Tips", layer: HandLayer) { new Canvas { Mode = CanvasMode.Camera, Camera = hand, PlaneDistance = TipDepth }, Tip }.EnterScene();
        hand.gameObject.Add(new Pointing(this));
    }

    public IReadOnlyList<MonoBounds> Cards { get; }

    public MonoScreenBorders Borders { get; }

    public SceneObject Tip { get; }

    /// <summary>
    /// Clearing depth alone keeps the picture of the cameras below and lets this layer cover it, as
    /// the hand does with the table.
    /// </summary>
    private static Camera FlatCamera(int layer, float depth, float size) =>
        new SceneObject("Flat camera") { new Transform { LocalPosition = Vector3.Back * 10 } }.EnterScene()
            .Add(new Camera { IsOrthographic = true, OrthographicSize = size, Depth = depth, CullingMask = 1 << layer, Clear = CameraClear.Depth });

    private static MonoBounds Card(string name, float x, float y, string tooltip, int layer = 0) => new SceneObject(name, layer: layer)
    {
        new Transform { LocalPosition = new Vector3(x, y, 0) },
        new SpriteRenderer { Picture = Tricks.Look.Art.Of($"cards/faces/{name}") },
        new BoxCollider { Size = new Vector3(2.5f, 3.5f, 0) },
        new ColliderBounds(),
        new StringTooltipSource { TooltipString = tooltip },
    }.EnterScene().Get<MonoBounds>()!;

    /// <summary>
    /// Called in every frame, so an open tip follows its source, and null closes it.
    /// </summary>
    private void Show(ITooltipSource? source)
    {
        Tip.IsActive = source is not null;
        if (source is null)
            return;

        Tip.GetBelow<Label>()!.Text = (string)source.Data!;
        var (camera, size) = (Borders.Camera!, ((RectangleTransform)Tip.transform).Size);
        var beside = RayUtil.GetLargestVisibleScreenRect(source.Bounds!);
        // The tip goes to the right if the source's right edge plus the tip's width stays left of
        // the border, otherwise to the left, as for the card in the corner.
        var anchor = beside.Right + size.X < Borders.Rect.Right ? Anchor.RightAlignTopEdges : Anchor.LeftAlignTopEdges;
        var wished = PositionRelative(beside, new Bounds(default, size.ToV3()), Tip.transform, anchor, GapInInches, camera, TipDepth);
        // The wished place is a world point. It is turned into pixels, moved inside the borders,
        // and turned back at the same depth, so near an edge the tip may no longer line up with
        // its source.
        var inside = CameraUtil.PositionWithinScreenRect(Borders.Rect, size, camera.WorldToScreenPoint(wished).XY);
        Tip.transform.Position = camera.ScreenToWorldPoint(new Vector3(inside, TipDepth));
    }

    private sealed class ColliderBounds : MonoBounds
    {
        /// <summary>
        /// Centred on the card's own origin and read from the collider, so the bounds used for
        /// placing match the area that the pointer can hit.
        /// </summary>
        public override Bounds Bounds => new(Vector3.Zero, Get<BoxCollider>()!.Size);
    }

    private sealed class Pointing(PointedTable table) : Component, IEveryFrame
    {
        private readonly Hover hover = new();

        /// <summary>
        /// Made on first use, because an initializer may not refer to the instance field hover. It
        /// must then be kept, since it follows the hovering over many frames.
        /// </summary>
        private TooltipActivator Activator => field ??= new TooltipActivator(Delay, Delay, hover);

        public void EveryFrame()
        {
            // Null when the pointer is over nothing; then no card's transform equals it and the
            // loop dims them all.
            var pointedAt = RayUtil.GetSingleHitInAllCameras(Mouse.Position, allowOffCameraRectHits: false)?.Hit.Transform;
            foreach (var card in table.Cards)
                card.Get<Renderer>()!.Colour = card.transform == pointedAt ? Colour.White : new Colour(0.6f, 0.65f, 0.7f);

            // Hover has to be updated before the activator is asked, or the tooltip would lag a
            // frame behind the pointer.
            hover.RestOn(pointedAt.GetComponentInVisualAncestry<ITooltipSource>());
            table.Show(Activator.ActiveTooltip);
        }
    }

    private sealed class Hover : VersionedModel, ITooltipPressProcessor
    {
        public float TooltipAge { get; private set; }

        public bool TooltipIsTouch => false;

        public ITooltipSource? CurrentTooltip { get; private set; }

        public void RestOn(ITooltipSource? source)
        {
            // Has to come before CurrentTooltip is replaced, as it compares old with new. With
            // frames of 0.1 seconds the age on one card runs 0, 0.1, 0.2 and so on, and moving to
            // another card starts again at 0.
            TooltipAge = source == CurrentTooltip ? TooltipAge + Clock.UnscaledFrameTime : 0;
            CurrentTooltip = source;
            // Needed even when the source is the same, because the age has changed.
            markDirty();
        }
    }
}
