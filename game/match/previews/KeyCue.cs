using ravirorade.match.selection;
using ravirorade.wyl;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Names the keys of the table while the focus is on a card, and the gamepad's buttons if there is one. It stands above the plates,
/// and leaves that room to their slim form: while a card is read, only the way back is named, beside the large view.
/// </summary>
internal sealed class KeyCue : Component, IAfterEveryFrame
{
    private const float Height = 24;
    private const float ButtonSize = 9;

    /// <summary>The opacity of a key that would do nothing.</summary>
    private const float Idle = 0.45f;

    private static readonly PanelLook CapLook = Paints.Lined(Palette.Lacquer, 6, Paints.Line(Palette.Brass, 1.4f));

    [Authored] private SlimScores scores = null!;
    [Authored] private SceneObject rows = null!;
    [Authored] private SceneObject wayBack = null!;
    [Authored] private SceneObject[] gamepads = [];
    [Authored] private CanvasGroup enter = new();
    [Authored] private Label enterMeans = null!;
    [Authored] private Label upMeans = null!;
    private (CardControl? Card, ulong Choice) told;

    private ZOVSelectionResponder Responder => field ??= Finder.FindOrThrow<ZOVSelectionResponder>();

    private WylManager Previews => field ??= Finder.FindOrThrow<WylManager>();

    public static SceneObject Build(SlimScores scores)
    {
        var cue = new KeyCue { scores = scores, gamepads = [Gamepad(Vector2.Down), Gamepad(Vector2.Up), Gamepad(Vector2.Up)] };
        cue.rows = new SceneObject("Rows", active: false)
        {
            Place.Fill(),
            Row(y: -66, Arrow("previous"), Arrow("next"), Meaning("table.keys.choose"), new SceneObject("Enter")
            {
                InLine(), cue.enter, Cap(L.LT("table.keys.enter"), 52), cue.gamepads[0], Words("").Its(out cue.enterMeans),
            }),
            Row(y: -37, Arrow("next", degrees: 90), Words("").Its(out cue.upMeans), Cap($"{Key.V}", Height), cue.gamepads[1], Meaning("table.keys.read")),
        };

        var besideCard = Place.Top(-LargeCard.Size.X / 2 - 12, 6, 0, Height);
        besideCard.Pivot = Vector2.One;
        cue.wayBack = new SceneObject("Way back", active: false)
        {
            besideCard, new ContentFitter { Width = Fit.Preferred }, InLine(), Cap($"{Key.V}", Height), cue.gamepads[2], Meaning("table.keys.close"),
        };
        return new SceneObject("Key cue") { Place.Fill(), cue, cue.rows, cue.wayBack };
    }

    public void AfterEveryFrame()
    {
        var card = EventSystem.Current?.Selected?.Get<CardControl>();
        rows.IsActive = card is { Card.Look.HasFocus: true } && Previews.IsWylEnabled && !scores.IsInSight;
        wayBack.IsActive = card is { Card.Look.HasFocus: true } && card.Get<CardPreview>()!.WylActive;
        foreach (var gamepad in gamepads)
            gamepad.IsActive = Gamepads.Names.Count > 0;
        if (rows.IsActive && told != (card, Responder.Version))
            Tell(card!);
    }

    private void Tell(CardControl card)
    {
        told = (card, Responder.Version);
        var kind = Responder.CurrentChoice?.Kind;
        enter.Alpha = card.IsOffered ? 1 : Idle;
        enterMeans.Text = PileTarget.WordFor(kind) ?? L.LT("table.keys.play");
        upMeans.Text = L.LT(!card.IsInHand ? "table.keys.buttons" : kind == TricksPickerKinds.MayExchangeWithDecree ? "table.keepdecree" : "table.keys.table");
    }

    private static SceneObject Row(float y, params SceneObject[] content) => new("Row")
    {
        Place.Top(0, y, 0, Height), new ContentFitter { Width = Fit.Preferred }, InLine(), content,
    };

    private static HorizontalLayout InLine() => new() { Spacing = 6, Alignment = Alignment.Centre };

    private static SceneObject Meaning(string key) => Words(key).Localized();

    private static SceneObject Words(string text) => Texts.Line(text, Letters.Note.In(Palette.QuietOnLacquer));

    private static SceneObject Cap(string letters, float width) => new("Key")
    {
        LayoutElement.Fixed(width, Height), Parts.Coat(CapLook),
        Texts.Line(letters, Letters.Text(14, FontWeight.SemiBold).In(Palette.BrassLight), Alignment.Centre).At(Place.Fill()),
    };

    private static SceneObject Arrow(string icon, float degrees = 0) => new("Key")
    {
        LayoutElement.Fixed(Height, Height), Parts.Coat(CapLook),
        new SceneObject("Icon") { Turned(Place.Centre(16, 16), degrees), Parts.Icon(icon, Palette.BrassLight) },
    };

    private static RectangleTransform Turned(RectangleTransform place, float degrees)
    {
        place.LocalRotation = Quaternion.FromEuler(0, 0, degrees);
        return place;
    }

    /// <summary>A button goes by its place among the four, since every maker prints something else on it.</summary>
    private static SceneObject Gamepad(Vector2 meant) => new("Gamepad")
    {
        LayoutElement.Fixed(Height, Height), new[] { Vector2.Up, Vector2.Left, Vector2.Right, Vector2.Down }.Select(side => PadButton(side, side == meant)),
    };

    private static SceneObject PadButton(Vector2 side, bool isMeant)
    {
        var look = isMeant ? PanelLook.Plain(Palette.BrassLight, Paints.Round) : Paints.Lined(null, Paints.Round, Paints.Line(Palette.Brass, 1.2f, inside: 0.6f));
        var middle = side * ((Height - ButtonSize) / 2);
        return new SceneObject("Button") { Place.Centre(ButtonSize, ButtonSize, middle.X, -middle.Y), Parts.Coat(look) };
    }
}
