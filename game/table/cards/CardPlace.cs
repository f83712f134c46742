using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>Where a card is played to: an outline while it waits, and a few short lines about the power of the card that lies there.</summary>
internal sealed class CardPlace : Component
{
    private const float CardScale = 0.82f;

    /// <summary>Narrower than the card, or the lines of two neighbours are read across.</summary>
    private const float PowerWidth = 110;

    private static readonly PanelLook Faint = Dashed(fill: 0, line: 0.35f);
    private static readonly PanelLook Inviting = Dashed(fill: 0.08f, line: 1);
    private static readonly PanelLook Filled = Dashed(fill: 0.25f, line: 1);

    [Authored] private Panel outline = null!;
    [Authored] private SceneObject invitation = null!;
    [Authored] private Label words = null!;
    [Authored] private Label power = null!;
    [Authored] private SceneObject leadTag = null!;
    [Authored] private PlaceState state;

    /// <summary>A card below it has the right size and lies in the right spot.</summary>
    [Authored]
    public Transform Anchor { get; private init; } = null!;

    public PlaceState State
    {
        get => state;
        set
        {
            state = value;
            Show();
        }
    }

    /// <summary>A card lies on it. It then shows nothing of its own, whatever its state.</summary>
    public bool IsTaken
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Under the star, while it is a target.</summary>
    public string Invitation { set => words.Text = value; }

    /// <summary>Below the card, with room for three lines.</summary>
    public Label Power => power;

    /// <summary>Above the card; active while that is the one that was led.</summary>
    public SceneObject LeadTag => leadTag;

    /// <summary>In a small window the lines about the power would be cut off; the large card still tells it.</summary>
    public bool IsCompact { set => power.enabled = !value; }

    /// <param name="x">From the middle of its parent.</param>
    /// <param name="degrees">By which the card on it is turned, against the clock.</param>
    public static SceneObject Build(float x = 0, float degrees = 0)
    {
        var anchor = new Transform { LocalScale = Vector3.One * CardScale, LocalRotation = Quaternion.FromEuler(0, 0, degrees) };
        var place = new CardPlace
        {
            Anchor = anchor,
            outline = Parts.Coat(Faint),
            words = Texts.Fitted("", Letters.Display(16).In(Palette.BrassLight)),
            power = new Label("", Letters.Text(13).In(Palette.Porcelain), Alignment.Top) { LineSpacing = 0.92f, Truncates = true, BlocksRays = false },
        };
        place.invitation = new SceneObject("Invitation", active: false)
        {
            Place.Fill(),
            new SceneObject("Star") { Place.Centre(44, 44, y: -10), Parts.Icon("power", Palette.BrassLight.At(0.75f)) },
            new SceneObject("Words") { Place.Centre(108, 28, y: 22), place.words },
        };
        place.leadTag = CardTag.Build("table.led").Named("Lead").At(Place.Top(0, -28, CardTag.Width, CardTag.Height));
        place.leadTag.IsActive = false;
        var (width, height) = CardLook.Size * CardScale;
        return new SceneObject("Place")
        {
            Place.Centre(width, height, x), place, place.outline, place.invitation, place.leadTag,
            new SceneObject("Power") { Place.Top(Math.Sign(x) * 2, height + 8, PowerWidth, 60), place.power },
            new SceneObject("Anchor") { anchor },
        };
    }

    /// <summary>The brass outline of all that a card can be dropped on, by the alphas of its inside and its line.</summary>
    public static PanelLook Dashed(float fill, float line, float radius = 9) =>
        Paints.Lined(fill > 0 ? (Fill)Palette.BrassLight.At(fill) : null, radius, Paints.Line(Palette.BrassLight.At(line), 2.4f) with { Dash = 8 });

    private void Show()
    {
        outline.enabled = !IsTaken;
        outline.Look = state switch { PlaceState.Target => Inviting, PlaceState.CardOverIt => Filled, _ => Faint };
        invitation.IsActive = !IsTaken && state != PlaceState.Empty;
    }
}

internal enum PlaceState
{
    /// <summary>No card is expected from the player here.</summary>
    Empty,
    Target,

    /// <summary>A dragged card would land here.</summary>
    CardOverIt,
}
