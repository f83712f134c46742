/*
 * Shows the other games in a scrolling list, whose rows CatalogDialog makes from one template.
 * Build hands it the template and the place for the rows, and adds a note for when there are none.
 * Row builds the template and fills the fields of its CatalogEntryRenderer as it goes.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The makers' other games, each with a picture and the way to its page on the web.</summary>
internal static class CatalogScreen
{
    /// <summary>
    /// The picture starts at 12 and so ends at 156. The words begin at 144 + 30 = 174, which leaves
    /// 18 between them.
    /// </summary>
    private const float PictureWidth = 144;

    public static SceneObject Build()
    {
        var catalog = new CatalogDialog { catalogEntryPrefab = Row() };
        var close = catalog.GoingBack();
        var list = Lists.Scrolling().Its(out ScrollView rows);
        catalog.catalogAnchor = rows.Content!;
        var nothing = EmptyList.Build("KeysSwan", "older.catalog.none");
        // Goes on the content because that is where the rows are put, while the note itself lies
        // beside the list in the panel.
        rows.Content!.gameObject.Add(new NoteWhenEmpty { Note = nothing });
        var panel = Panels.Titled("older.catalog", close).Localized().Sized(720, 640).With(list.At(Place.Fill(30, 100, 22, 34)), nothing);
        // The template is kept under an inactive object, so it is part of the screen without being
        // seen.
        return Frames.Panel(panel, back: close).For(catalog).With(new SceneObject("Templates", active: false) { catalog.catalogEntryPrefab.gameObject });
    }

    private static CatalogEntryRenderer Row()
    {
        var entry = new CatalogEntryRenderer { image = new Image { Covers = true, BlocksRays = false } };
        var words = Texts.Paragraph("", Letters.Label, Alignment.Left).Its(out entry.displayText).At(Place.Fill(PictureWidth + 30, 8, 110, 8));
        // Has to follow the line above, which sets displayText. The text keeps 110 free on the
        // right, where a flag takes 18 + 90 = 108; both flags lie in that one place.
        entry.displayText.Truncates = true;
        (entry.isNew, entry.isUpdated) = (Flag("older.news.new"), Flag("older.catalog.updated"));
        Lists.HighRow(new Button().Calls(entry, static entry => entry.OpenLink()),
                new SceneObject("Picture") { Place.Left(12, 0, PictureWidth, 68), new Mask { Radius = 12 }, new SceneObject("Cover") { entry.image } },
                words, entry.isNew, entry.isUpdated)
            .With(entry);
        return entry;
    }

    private static SceneObject Flag(string key) =>
        Texts.Line(key, Letters.Display(17).In(Palette.Danger), Alignment.Right).Localized().At(Place.AlongRight(90, x: 18));
}
