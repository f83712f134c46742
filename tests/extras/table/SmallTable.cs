using marro;
using Stage;
using Stage.Drawing;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Table;
using vorn.match;
using zyv.core;
using zyv.core.input;
using zyv.core.input.multitouch;
using zyv.core.match;
using zyv.core.match.data;

namespace Tests.table;

/// <summary>
/// A table as other games have it: it lies flat in the plane y = 0, a tilted camera looks down on it, and <see cref="VornClickAndDrag"/>
/// plays it. Each pile of the mirror is a row of cards. Cards named after a face, such as "Keys4", show it.
/// </summary>
/// <remarks>Until the first frame a test may still change the services' settings, or pretend to be on a touch device.</remarks>
internal sealed class SmallTable
{
    public const float CardDistance = 1.6f;
    public const float RowDistance = 2.6f;

    private static readonly Vector2 Size = new(14, 8);

    /// <param name="piles">Such as "Trick: Bells11, Hand: Keys4 Moons9". The first lies at the far end.</param>
    public SmallTable(string piles) : this(new PlainEntities(piles.Split(", ")))
    {
    }

    public SmallTable(PlainEntities mirror)
    {
        Mirror = mirror;
        Surface = BuildSurface().EnterScene();
        Camera = new SceneObject("Camera", Camera.MainTag) { new Camera { Background = Palette.Night } }.EnterScene().Get<Camera>()!;
        EventObject.Build().EnterScene();

        var card = BuildCard();
        Services = new SceneObject("Match", Finder.TAG)
        {
            new EntitiesProvider(), new UpdateManager(), new MatchCommandQueue(), new InputManager(), new MultitouchInputManager(), new PinchGesture(),
            new PoolManager { PoolDefinitions = [new() { Prefab = card.Get<PoolableItem>() }] },
            new PlainViews { defaultUnit = card.Get<UnitView>() },
            (CameraManager = BuildCameraManager()),
            (Pieces = new BoardgamePieceMonitor()),
            (Driver = new VornClickAndDrag { dragContainer = BuildDragContainer().transform }),
        }.EnterScene();

        EntitiesProvider.Find().Initialize(mirror);
        var piles = mirror.Playmat!.Children;
        for (var row = 0; row < piles.Count; row++)
            BuildPile(piles[row].EntityName!, RowDistance * ((piles.Count - 1) / 2f - row)).EnterScene();
        Services.Get<ViewManager>()!.OnDeserialize();
    }

    /// <summary>Where further services go.</summary>
    public SceneObject Services { get; }

    public PlainEntities Mirror { get; }

    public Camera Camera { get; }

    /// <summary>The player may pan and zoom it.</summary>
    public EnvironmentCameraManager CameraManager { get; }

    /// <summary>By which the camera is dragged.</summary>
    public SceneObject Surface { get; }

    public VornClickAndDrag Driver { get; }

    public BoardgamePieceMonitor Pieces { get; }

    public UnitView Card(string name) => (UnitView)Services.Get<ViewManager>()!.ViewFor(Mirror[name]);

    public ContainerView Pile(string name) => (ContainerView)Services.Get<ViewManager>()!.ViewFor(Mirror[name]);

    /// <summary>Runs until all lies in its place and the camera is the player's.</summary>
    public SmallTable Open(HeadlessHost host)
    {
        host.RunFrames(2);
        host.RunUntil(() => !CameraManager.isTransitioning);
        return this;
    }

    /// <summary>Where a point of the world is seen, in screen pixels.</summary>
    public Vector2 OnScreen(Vector3 point) => Camera.WorldToScreenPoint(point).XY;

    private static SceneObject BuildSurface() => new("Surface")
    {
        new BoxCollider { Size = new Vector3(Size.X, 0, Size.Y) },
        Flat(new PanelRenderer { Size = Size * 100, Look = PanelLook.Plain(Palette.Table, radius: 60), SortingOrder = TableLayers.Cards - 1 }),
    };

    private static SceneObject BuildCard() => new("Card")
    {
        new UnitView(), new PoolableItem(), new FaceOfCard(),
        new BoxCollider { Size = new Vector3(CardLook.Size.X / 100, 0, CardLook.Size.Y / 100) },
        Flat(new CardRenderer { SortingOrder = TableLayers.Cards }),
    };

    /// <summary>What is painted upright and in pixels lies on its back, a hundred times smaller.</summary>
    private static SceneObject Flat(Renderer renderer) =>
        new("Picture") { new Transform { LocalEuler = new Vector3(90, 0, 0), LocalScale = Vector3.One / 100 }, renderer };

    private static SceneObject BuildPile(string name, float z) => new(name)
    {
        new Transform { LocalPosition = new Vector3(0, 0.05f, z) },
        new PlaymatPileDataProvider { pileName = name },
        new PileView
        {
            register = true,

            // Each lies a little higher than the one before: what plays the table goes by distance alone.
            step = new Vector3(CardDistance, 0.01f, 0),
            bounds = new Vector3(Size.X - 2, 1, 0),
            pivot = new Vector3(0.5f, 1, 0.5f),
            align = new Vector3(0.5f, 0, 0.5f),
        },
    };

    /// <summary>Dragged cards are held above all others.</summary>
    private static SceneObject BuildDragContainer() =>
        new SceneObject("Dragged") { new Transform { LocalPosition = new Vector3(0, 1, 0) } }.EnterScene();

    private EnvironmentCameraManager BuildCameraManager()
    {
        var home = new SceneObject("Home")
        {
            new Transform { LocalPosition = new Vector3(0, 9, -5.5f), LocalEuler = new Vector3(60, 0, 0) },
            new EnvironmentCameraPosition { positionID = "home", CanDrag = true, transitionDuration = 0 },
        }.EnterScene();
        return new EnvironmentCameraManager
        {
            cam = Camera,
            defaultFOV = 40,
            startingLocation = home.transform,
            startingPosition = home.Get<EnvironmentCameraPosition>()!,
            environmentContainer = Surface.transform,
            environmentDrag = Surface.transform,
            ZoomMin = 20,
            ZoomMax = 5,
        };
    }

    private sealed class PlainViews : ViewManager
    {
        protected override void init() { }
    }

    private sealed class FaceOfCard : Observer
    {
        public override void DirtyUpdate() => GetBelow<CardRenderer>()!.Picture = Assets.Load<Sprite>($"cards/faces/{parent?.data?.EntityName}");
    }
}
