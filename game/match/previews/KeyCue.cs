using ravirorade.wyl;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Names the key for the large view while the focus is on a card, and the gamepad's button if there is one. It stands where that view
/// comes, which then covers it.
/// </summary>
internal sealed class KeyCue : Component, IAfterEveryFrame
{
    private const float Height = 24;
    private const float ButtonSize = 9;

    [Authored] private SceneObject row = null!;
    [Authored] private SceneObject gamepad = null!;

    private WylManager Previews => field ??= Finder.FindOrThrow<WylManager>();

    public static SceneObject Build()
    {
        var cue = new KeyCue
        {
            gamepad = new SceneObject("Gamepad")
            {
                LayoutElement.Fixed(Height, Height), PadButton(Vector2.Up), PadButton(Vector2.Left), PadButton(Vector2.Right), PadButton(Vector2.Down),
            },
        };
        cue.row = new SceneObject("Row", active: false)
        {
            Place.Top(0, 12, 0, Height), new ContentFitter { Width = Fit.Preferred }, new HorizontalLayout { Spacing = 8, Alignment = Alignment.Centre },
            new SceneObject("Key")
            {
                LayoutElement.Fixed(Height, Height), Parts.Coat(Paints.Lined(Palette.Lacquer, 6, Paints.Line(Palette.Brass, 1.4f))),
                Texts.Line($"{Key.V}", Letters.Text(14, FontWeight.SemiBold).In(Palette.BrassLight), Alignment.Centre).At(Place.Fill()),
            },
            cue.gamepad,
            Texts.Line("table.largeview", Letters.Note.In(Palette.QuietOnLacquer)).Localized(),
        };
        return new SceneObject("Key cue") { Place.Fill(), cue, cue.row };
    }

    public void AfterEveryFrame()
    {
        row.IsActive = EventSystem.Current?.Selected?.Get<CardControl>() is { Card.Look.HasFocus: true } && Previews.IsWylEnabled;
        gamepad.IsActive = Gamepads.Names.Count > 0;
    }

    /// <summary>By its place among the four, since every maker prints something else on it.</summary>
    private static SceneObject PadButton(Vector2 side)
    {
        var look = side == Vector2.Up ? PanelLook.Plain(Palette.BrassLight, Paints.Round) : Paints.Lined(null, Paints.Round, Paints.Line(Palette.Brass, 1.2f, inside: 0.6f));
        var middle = side * ((Height - ButtonSize) / 2);
        return new SceneObject("Button") { Place.Centre(ButtonSize, ButtonSize, middle.X, -middle.Y), Parts.Coat(look) };
    }
}
