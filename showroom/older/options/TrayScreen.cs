/*
 * Builds the panel in which a player picks a tray and a colour, and wires it to a
 * TraySelectionDialog. Build lays out one cell per level and one per suit, hands their buttons to
 * the dialog as two lists, and frames the panel. A press passes an index to the dialog's
 * SelectTray or SelectColor, so the order of cells, lists and indices must agree.
 */
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using Tricks.Solo;
using tricks.vesk.enums;
using vorn.src.challenges;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>A tray for each level, with its figure, and the colours of the suits, which change nothing.</summary>
internal static class TrayScreen
{
    private const float Margin = 40;
    private const float Step = 112;
    private const float CellWidth = 104;

    private static readonly TricksSuits[] Suits = [TricksSuits.Bells, TricksSuits.Keys, TricksSuits.Moons, TricksSuits.Hat];

    public static SceneObject Build()
    {
        var dialog = new TraySelectionDialog();
        var close = dialog.GoingBack();
        var trays = Levels.All.Select((level, index) => Tray(dialog, level).At(Margin + index * Step, 142)).ToArray();
        var colours = Suits.Select((suit, index) => Colour(dialog, suit, index).At(Margin + index * Step, 344)).ToArray();
        (dialog.trayList, dialog.colorList) = (ButtonsOf(trays), ButtonsOf(colours));
        // Cells are 104 wide at steps of 112, so the last step's gap of 8 is taken off. With five
        // levels the last cell ends at 40 + 448 + 104 = 592, and the width of 632 leaves the
        // margin of 40.
        var panel = Panels.Titled("older.tray", close).Localized().Sized(2 * Margin + Levels.All.Length * Step - 8, 470)
            .With(Caption("older.tray.trays", 106), Caption("older.tray.colours", 308)).With(trays).With(colours);
        // Needs at least one level, or there is no first button to take.
        return Frames.Panel(panel, first: dialog.trayList[0], back: close).For(dialog);
    }

    private static Button[] ButtonsOf(SceneObject[] cells) => Array.ConvertAll(cells, static cell => cell.GetBelow<Button>()!);

    private static SceneObject Caption(string key, float y) => Texts.Line(key, Letters.Label).Localized().At(Place.AlongTop(26, y, left: Margin, right: Margin));

    private static SceneObject Tray(TraySelectionDialog dialog, VornLevel level)
    {
        // The index comes from the level's number, but trayList follows Levels.All: they match
        // only while that runs 1, 2, 3 without gaps.
        var button = new Button().Calls(dialog, level.Level - 1, static (dialog, index) => dialog.SelectTray(index));
        var figure = Parts.Picture($"cards/medallions/{Levels.FigureOf(level)}");
        return Cell(button, height: 140,
            new SceneObject("Figure") { Place.Top(0, 8, 88, 88), figure, new InteractableColor { button = button, uninteractableColor = Palette.Hex(0xc9c2b4) } },
            Texts.Line($"{level.Level}", Letters.Display(20), Alignment.Centre).At(Place.AlongBottom(30, y: 8)));
    }

    private static SceneObject Colour(TraySelectionDialog dialog, TricksSuits suit, int index) => Cell(
        new Button().Calls(dialog, index, static (dialog, index) => dialog.SelectColor(index)), height: 84,
        new SceneObject("Mark") { Place.Centre(52, 52), Parts.Picture($"cards/marks/{suit}") });

    /// <summary>In an object of its own, or a line would part it from its neighbour as it parts rows.</summary>
    private static SceneObject Cell(Button button, float height, params SceneObject[] content) => new SceneObject("Cell")
    {
        new RectangleTransform(), Lists.Row(button, content).With(new Animator { Controller = ChosenRow.Motion }).At(Place.Fill()),
    }.Sized(CellWidth, height);
}
