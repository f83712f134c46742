using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// The table with every piece in its place, in any window; it needs a <see cref="TableCamera"/>. It knows nothing of the rules:
/// whoever does, sets the pieces and hangs cards below their anchors.
/// </summary>
internal sealed class TableLook : Component, IOnStarted, IOnCanvasScaled
{
    private const float SmallestRoomyScale = 0.9f;
    private const float SmallestOwnCard = 150;
    private const float OpponentsCardScale = 0.62f;
    private const float RoomForPowers = 18;
    private const float RightColumn = 144;
    private const float PlateDistance = 154;

    /// <summary>Of the ring's middle, as a share of the window's height.</summary>
    public const float RingHeight = 0.6375f;

    [Authored] private TrickRing ring = null!;
    [Authored] private RectangleTransform playArea = Place.Centre(0, 0);
    [Authored] private CardPlace ownPlace = null!;
    [Authored] private CardPlace opponentsPlace = null!;
    [Authored] private Deck deck = null!;
    [Authored] private Decree decree = null!;
    [Authored] private PreviousTrick previousTrick = null!;
    [Authored] private PlayerPlate ownPlate = null!;
    [Authored] private PlayerPlate opponentsPlate = null!;
    [Authored] private ScoreTable scores = null!;
    [Authored] private Label round = null!;
    [Authored] private Label prompt = null!;
    [Authored] private Panel veil = null!;
    [Authored] private Transform ownHand = new();
    [Authored] private Transform opponentsHand = new();

    public TrickRing Ring => ring;

    public Deck Deck => deck;

    public Decree Decree => decree;

    public PreviousTrick PreviousTrick => previousTrick;

    /// <summary>Between the plates.</summary>
    public ScoreTable Scores => scores;

    /// <summary>Above them.</summary>
    public string Round { set => round.Text = value; }

    /// <summary>One line of markup between the ring and the player's hand.</summary>
    public Label Prompt => prompt;

    /// <summary>How far the night of a lesson has fallen, from 0 to 1, on all that lies below <see cref="TableLayers.Veil"/>.</summary>
    public float Night
    {
        get => veil.enabled ? veil.Colour.A : 0;
        set => (veil.enabled, veil.Colour) = (value > 0, Colour.White.At(value));
    }

    public CardPlace PlaceOf(TableSide side) => side == TableSide.You ? ownPlace : opponentsPlace;

    public PlayerPlate PlateOf(TableSide side) => side == TableSide.You ? ownPlate : opponentsPlate;

    /// <summary>The middle of the hand's middle card. A card below it has the right size.</summary>
    public Transform HandOf(TableSide side) => side == TableSide.You ? ownHand : opponentsHand;

    /// <summary>A point for an overlay of the design's size. The deck is all that lies below: nobody needs it while they read.</summary>
    public static RectangleTransform TopOfLargeCard() => Place.Centre(0, 0, x: -195, y: -199).AnchoredAt(0.25f, RingHeight);

    /// <summary>The same, above the plates.</summary>
    public static RectangleTransform AboveScores() => Place.Centre(0, 0, x: RightColumn, y: -224).AnchoredAt(0.75f, RingHeight);

    /// <summary>For a piece of the table that covers its score table for a while. Its right edge is that of the plates.</summary>
    public static RectangleTransform BetweenPlates(float width) =>
        Place.Centre(width, 2 * PlateDistance - PlayerPlate.Size.Y - 12, x: RightColumn + (PlayerPlate.Size.X - width) / 2).AnchoredAt(0.75f, RingHeight);

    /// <summary>For what concerns the player alone, beside the prompt.</summary>
    public static RectangleTransform BelowOwnPlate(float width, float height) =>
        Place.Centre(width, height, x: RightColumn, y: PlateDistance + (PlayerPlate.Size.Y + height) / 2 + 18).AnchoredAt(0.75f, RingHeight);

    /// <param name="ground">Lies below all else. That of the first tray, if none is given.</param>
    public static SceneObject Build(SceneObject? ground = null)
    {
        var table = new TableLook { veil = new Panel(Surfaces.NightInLesson) { BlocksRays = false, enabled = false } };
        table.ownHand.LocalPosition = new Vector3(0, -CardLook.Size.Y / 2, 0);
        table.opponentsHand.LocalScale = Vector3.One * OpponentsCardScale;

        // Half of what a wide window has to spare goes between the ring and its neighbours.
        var lacquer = new SceneObject("Table")
        {
            TableCamera.Surface(), new CanvasRayCaster(), table,
            ground ?? Tray.Harbour.Build(),
            TrickRing.Build().Hung(0.5f, RingHeight).Its(out table.ring).With(new SceneObject("Play area")
            {
                table.playArea, CardPlace.Build(-66, degrees: 2).Its(out table.opponentsPlace), CardPlace.Build(66).Its(out table.ownPlace),
            }),
            Deck.Build().Hung(0.25f, RingHeight, x: -158, y: -8).Its(out table.deck),
            Decree.Build().Hung(0.25f, RingHeight, x: -1, y: -15).Its(out table.decree),
            PreviousTrick.Build().Hung(0.25f, RingHeight, x: -31, y: 176).Its(out table.previousTrick),
            PlayerPlate.Build(TableSide.Opponent).Hung(0.75f, RingHeight, x: RightColumn, y: -PlateDistance).Its(out table.opponentsPlate),
            RoundNote.Build().Hung(0.75f, RingHeight, x: RightColumn, y: -210).Its(out table.round),
            ScoreTable.Build().Hung(0.75f, RingHeight, x: RightColumn).Its(out table.scores),
            PlayerPlate.Build(TableSide.You).Hung(0.75f, RingHeight, x: RightColumn, y: PlateDistance).Its(out table.ownPlate),
            Bubbles.Prompt("").With(new CanvasGroup(), new Canvas { OverridesSorting = true, SortingOrder = TableLayers.Prompt }).Hung(0.5f, RingHeight, y: 238).Its(out table.prompt),
            new SceneObject("Top edge") { Spot(0.5f, 1, y: -3), new SceneObject("Opponent's hand") { table.opponentsHand } },
            new SceneObject("Lower edge") { Spot(0.5f, 0, y: -212), new SceneObject("Own hand") { table.ownHand } },
            new SceneObject("Veil") { new Canvas { OverridesSorting = true, SortingOrder = TableLayers.Veil }, table.veil },
        };
        return lacquer;
    }

    void IOnStarted.OnStarted() => FitWindow();

    void IOnCanvasScaled.OnCanvasScaled() => FitWindow();

    private static RectangleTransform Spot(float across, float up, float y = 0) => Place.Centre(0, 0, y: y).AnchoredAt(across, up);

    private void FitWindow()
    {
        var scale = Get<Canvas>()!.ApparentScale;
        var isSmall = scale < SmallestRoomyScale;
        deck.IsCompact = ownPlace.IsCompact = opponentsPlace.IsCompact = isSmall;
        playArea.AnchoredPosition = new Vector2(0, isSmall ? 0 : RoomForPowers);
        // The hand grows from its upper edge, out of the window: the index strips stay in sight.
        ownHand.Parent!.LocalScale = Vector3.One * Math.Max(1, SmallestOwnCard / (CardLook.Size.Y * scale));
    }
}
