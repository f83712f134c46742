/*
 * Shows the icons in a grid, each one large on the case and small on a lacquer square. The names
 * come from the picture loader, so a new drawing under the icon folder appears without a change
 * here. Those listed as having their own colours are left untinted and come last.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using static Tricks.Gallery.Exhibits;

namespace Tricks.Gallery;

internal static class IconsPage
{
    private const string Sheet = "icons/";

    /// <summary>
    /// A name missing here is tinted as a whole and would lose its colours.
    /// </summary>
    private static readonly string[] InOwnColours = ["Bells", "Keys", "Moons", "Hat", "you", "opponent", "gem"];

    public static SceneObject Build()
    {
        // "icons/close" becomes "close". Names with their own colours are taken out here and
        // appended below, so none is shown twice.
        var tinted = PictureLoader.Shared.DrawingNames.Where(name => name.StartsWith(Sheet))
            .Select(name => name[Sheet.Length..]).Except(InOwnColours).Order();
        return Page("Icons", Case("Icons", 30, 100, 1220, 670, new SceneObject("All")
        {
            Place.Fill(30, 80, 30, 24), new GridLayout { CellSize = new Vector2(128, 94), Alignment = Alignment.Top },
            tinted.Concat(InOwnColours).Select(Cell),
        }));
    }

    private static SceneObject Cell(string name)
    {
        var isTinted = !InOwnColours.Contains(name);
        return new SceneObject(name)
        {
            new RectangleTransform(), Marks.Icon(name, 48, isTinted ? Palette.Ink : null).At(20, 4),
            new SceneObject("On lacquer")
            {
                Place.TopLeft(76, 11, 34, 34), new Panel(Palette.Lacquer, 10), Marks.Icon(name, 24, isTinted ? Palette.BrassLight : null),
            },
            Note(name, 0, 68, 128, Alignment.Centre),
        };
    }
}
