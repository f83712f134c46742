/*
 * Builds the sign for a level just reached: its number and title above, a picture of its tray in
 * the middle and the tray's name below. GameSummary adds it when the prompt brings a new level.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Solo;
using Tricks.Table;
using Vesk.utils.localization;
using vorn.src.challenges;

namespace Tricks.Matches;

/// <summary>Beside the figures of the last summary: the level that the game has brought, and the table that comes with it.</summary>
internal static class NewLevelSign
{
    private const float Width = 184;
    /// <summary>
    /// Leaves 12 on each side: 184 - 24 = 160.
    /// </summary>
    private const float PictureWidth = Width - 24;

    /// <summary>For a <see cref="Rooms.Room.Frame"/>.</summary>
    public static SceneObject Build(VornLevel level)
    {
        var tray = Levels.TrayOf(level);
        // The picture's height follows the proportions of the design. At 16 to 9 it would be 90,
        // reaching from 68 to 158, while the line below begins at 236 - 34 - 22 = 180. A taller
        // design would use up that gap.
        return new SceneObject("New level")
        {
            Place.TopRight(10, 20, Width, 236), Parts.Coat(Surfaces.TextPlate),
            Texts.Line(L.LT("level.number", level.Level), Letters.Display(22).In(Palette.BrassLight), Alignment.Centre).At(Place.AlongTop(30, y: 10, left: 10, right: 10)),
            Texts.Line(L.LT(level.Title), Letters.Text(15).In(Palette.Porcelain), Alignment.Centre).At(Place.AlongTop(22, y: 38, left: 10, right: 10)),
            TrayPicture.Build(tray, PictureWidth).At(Place.Top(0, 68, PictureWidth, PictureWidth * Design.Size.Y / Design.Size.X)),
            Texts.Line("match.endofgame.level.tray", Letters.Text(14).In(Palette.QuietOnLacquer), Alignment.Centre).Localized().At(Place.AlongBottom(22, y: 34, left: 10, right: 10)),
            Texts.Line(L.LT(tray.Name), Letters.Name.In(Palette.Porcelain), Alignment.Centre).At(Place.AlongBottom(28, y: 9, left: 10, right: 10)),
        };
    }
}
