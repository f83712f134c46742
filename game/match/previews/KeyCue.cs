/*
 * Build makes the cue once, as two rows of key caps and words, and keeps hold of the parts that
 * change later. After every frame the component reads the selection of the event system and shows
 * the rows only for a card or a table button that really has the focus. While they are shown, it
 * compares the focus, the version of the choice and whether the card's large view is open with
 * what it told last, and Tell rewrites the words only if one of them differs. The component sits
 * beside the rows and not within them, so hiding them leaves its own object active.
 */
using ravirorade.match.selection;
using ravirorade.wyl;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Names the keys of the table above the plates while they are used, and the gamepad's buttons if there is one. On a card they play
/// and read, on a button they press and lead back to the cards.
/// </summary>
internal sealed class KeyCue : Component, IAfterEveryFrame
{
    private const float Height = 24;
    private const float ButtonSize = 9;

    /// <summary>The opacity of a key that would do nothing.</summary>
    private const float Idle = 0.45f;

    private static readonly PanelLook CapLook = Paints.Lined(Palette.Lacquer, 6, Paints.Line(Palette.Brass, 1.4f));

    /// <summary>How far the button of the chat pushes the keys aside.</summary>
    private const float RoomForChat = 54;

    [Authored] private SceneObject rows = null!;
    [Authored] private SceneObject up = null!;
    [Authored] private SceneObject down = null!;
    [Authored] private SceneObject read = null!;
    [Authored] private SceneObject[] gamepads = [];
    [Authored] private CanvasGroup enter = new();
    [Authored] private Label enterMeans = null!;
    [Authored] private Label upMeans = null!;
    [Authored] private Label readMeans = null!;
    /// <summary>
    /// Starts without a focus, while rows that are shown have one, so the first showing counts as a
    /// change and fills in the empty words.
    /// </summary>
    private (Selectable? Focused, ulong Choice, bool IsReading) told;

    private ZOVSelectionResponder Responder => field ??= Finder.FindOrThrow<ZOVSelectionResponder>();

    private WylManager Previews => field ??= Finder.FindOrThrow<WylManager>();

    public static SceneObject Build()
    {
        // The order counts: the first goes beside Enter, the second beside the key for reading.
        var cue = new KeyCue { gamepads = [Gamepad(Vector2.Down), Gamepad(Vector2.Up)] };
        // Empty, since Tell chooses these words by the focus, while those for down stay the same.
        cue.up = new SceneObject("Up") { InLine(), Arrow("next", degrees: 90), Words("").Its(out cue.upMeans) };
        cue.down = new SceneObject("Down") { InLine(), Arrow("next", degrees: -90), Words("table.keys.cards").Localized() };
        cue.read = new SceneObject("Read") { InLine(), Cap($"{Key.V}", Height), cue.gamepads[1], Words("").Its(out cue.readMeans) };
        cue.rows = new SceneObject("Rows", active: false)
        {
            Place.Fill(),
            Row(y: -58, Arrow("previous"), Arrow("next"), Words("table.keys.choose").Localized(), new SceneObject("Enter")
            {
                InLine(), cue.enter, Cap(L.LT("table.keys.enter"), 52), cue.gamepads[0], Words("").Its(out cue.enterMeans),
            }),
            Row(y: -29, cue.up, cue.down, cue.read),
        };
        return new SceneObject("Key cue") { TableLook.AboveScores(), cue, cue.rows };
    }

    public void AfterEveryFrame()
    {
        var focused = EventSystem.Current?.Selected?.Get<Selectable>();
        // Being selected isn't enough. A text field, a button outside the table or no selection at
        // all hides the rows, as do previews that are switched off.
        rows.IsActive = Previews.IsWylEnabled && focused switch
        {
            CardControl card => card.Card.Look.HasFocus,
            Button button => button.State.IsFocused && button.GetAbove<TableLook>() is not null,
            _ => false,
        };
        // Asked anew each frame, so a gamepad that is plugged in or out during a match is noticed.
        foreach (var gamepad in gamepads)
            gamepad.IsActive = Gamepads.Names.Count > 0;

        var now = (focused, Responder.Version, focused?.Get<CardPreview>() is { WylActive: true });
        // What changes while the rows are hidden isn't recorded. If the choice goes from version 4
        // to 6 meanwhile, the next frame that shows them still finds 4 and tells it.
        if (rows.IsActive && told != now)
            Tell(told = now);
    }

    private void Tell((Selectable? Focused, ulong Choice, bool IsReading) now)
    {
        // The button of the chat lies in the corner beside them.
        ((RectangleTransform)rows.transform).AnchoredPosition = new Vector2(MatchOptions.TryFind() is { IsOfflineMatch: false } ? -RoomForChat : 0, 0);

        // Null means a button here, as the caller lets nothing else through.
        var card = now.Focused as CardControl;
        (up.IsActive, down.IsActive, read.IsActive) = (card is not null, card is null, card is not null);
        readMeans.Text = L.LT(now.IsReading ? "table.keys.close" : "table.keys.read");
        if (card is null)
        {
            (enter.Alpha, enterMeans.Text) = (1, L.LT("table.keys.press"));
            return;
        }

        var kind = Responder.CurrentChoice?.Kind;
        // Enter stays in its place but is dimmed for a card that isn't on offer.
        enter.Alpha = card.IsOffered ? 1 : Idle;
        enterMeans.Text = PileTarget.WordFor(kind) ?? L.LT("table.keys.play");
        // Follows the rows that TableKeys links: above the table's cards lie the corner's buttons,
        // and above the hand the table or, during an exchange, the way to decline.
        upMeans.Text = L.LT(!card.IsInHand ? "table.keys.buttons" : kind == TricksPickerKinds.MayExchangeWithDecree ? "table.keepdecree" : "table.keys.table");
    }

    private static SceneObject Row(float y, params SceneObject[] content) => new("Row")
    {
        Place.Top(0, y, 0, Height), new ContentFitter { Width = Fit.Preferred }, InLine(), content,
    };

    private static HorizontalLayout InLine() => new() { Spacing = 6, Alignment = Alignment.Centre };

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

    /// <summary>
    /// Changes the place it was given and hands it back, so that it fits into an initialiser.
    /// </summary>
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
        // (24 - 9) / 2 = 7.5 from the middle. With its radius of 4.5 each button just reaches the
        // edge at 12.
        var middle = side * ((Height - ButtonSize) / 2);
        return new SceneObject("Button") { Place.Centre(ButtonSize, ButtonSize, middle.X, -middle.Y), Parts.Coat(look) };
    }
}
