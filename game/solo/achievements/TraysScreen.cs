using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using Tricks.Table;
using Vesk.utils.localization;
using vorn.src.challenges;
using vorn.src.menus;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Solo;

/// <summary>
/// The tables that the player has earned, to choose one, and those that wait for a higher level. It lies over the screen that opens
/// it, is built when it is first asked for, and then stays with its scene.
/// </summary>
internal static class TraysScreen
{
    // Over the achievements, below the settings and any question.
    private const int Layer = 16;

    private const int Columns = 3;
    private const float PictureWidth = 288;
    private const float PictureHeight = 180;
    private const float TileWidth = PictureWidth + 20;
    private const float TileHeight = PictureHeight + 74;
    private const float Gap = 12;
    private const float Margin = 40;
    private const float FirstRow = 100;

    private static readonly PanelLook Night = PanelLook.Plain(Palette.Night.At(0.36f), 10);
    private static readonly PanelLook LockDisc = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass, 2));

    public static void Open(DialogRenderer below)
    {
        if (!Finder.TryFind<TraySelectionDialog>(out _))
            Build().EnterScene();
        below.Push<TraySelectionDialog>();
    }

    private static SceneObject Build()
    {
        var dialog = new TraySelectionDialog();
        var close = new Button().Calls(dialog, static dialog => dialog.GoBack());
        var tiles = Array.ConvertAll(Levels.All, level => Tile(dialog, level));
        dialog.trayList = Array.ConvertAll(tiles, static tile => tile.GetBelow<Button>()!);
        var rows = (tiles.Length + Columns - 1) / Columns;
        var panel = Panels.Titled("tray.title", close).Localized()
            .Sized(2 * Margin + Columns * (TileWidth + Gap) - Gap, FirstRow + rows * (TileHeight + Gap) + 22).With(tiles);

        var frame = Frames.Panel(panel, first: dialog.trayList[0], close);
        frame.Get<CreateInputContext>()!.UpdateContextLayer(Layer, combineLayers: false);
        (dialog.animator, frame.IsActive) = (frame.Get<Animator>()!, false);
        return new SceneObject("Trays", Finder.TAG) { Design.Canvas(Layer), new CanvasRayCaster(), dialog, frame };
    }

    /// <summary>Picture and words lie outside the row's body, which pales while the tray is locked: a night falls on the picture instead.</summary>
    private static SceneObject Tile(TraySelectionDialog dialog, VornLevel level)
    {
        var (tray, index) = (Levels.TrayOf(level), level.Level - 1);
        var button = new Button().Calls(dialog, index, static (dialog, index) => dialog.SelectTray(index));
        var locked = new SceneObject("Locked", active: false)
        {
            Parts.Coat(Night),
            new SceneObject("Lock") { Place.Centre(56, 56), Parts.Coat(LockDisc), Marks.Icon("lock", 30, Palette.BrassLight).At(Place.Centre(30, 30)) },
        };
        var need = Texts.Fitted("", Letters.Note);
        var row = Lists.HighRow(button)
            .With(new Animator { Controller = ChosenRow.Motion }, new Requirement { Level = level, Words = need, Lock = locked })
            .With(
                TrayPicture.Build(tray, PictureWidth).At(Place.Top(0, 10, PictureWidth, PictureHeight)).With(locked),
                Texts.Line(tray.Name, Letters.Name, Alignment.Centre).Localized().At(Place.AlongBottom(28, y: 32, left: 10, right: 10)),
                new SceneObject("Requirement") { Place.AlongBottom(22, y: 11, left: 10, right: 10), need });

        // In an object of its own, or a line would part it from its neighbour as it parts rows.
        return new SceneObject("Place")
        {
            Place.TopLeft(Margin + index % Columns * (TileWidth + Gap), FirstRow + index / Columns * (TileHeight + Gap), TileWidth, TileHeight),
            row.At(Place.Fill()),
        };
    }

    /// <summary>What opens the tray, in the language that the player has chosen by now, and whether it is still locked.</summary>
    private sealed class Requirement : Component, IOnActivated, IOnControlChanged
    {
        [Authored] public VornLevel Level { get; init; } = null!;
        [Authored] public Label Words { get; init; } = null!;
        [Authored] public SceneObject Lock { get; init; } = null!;

        public void OnActivated() =>
            Words.Text = Level.ChallengesRequired > 0 ? L.LT("tray.level", Level.Level, Level.ChallengesRequired) : L.LT("level.number", Level.Level);

        public void OnControlChanged(ControlState state) => Lock.IsActive = state.IsDisabled;
    }
}
