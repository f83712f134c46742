/*
 * Builds a choice of two rule books. Each is a RulesCollection of pages, an expansion mark and a
 * button, and the rows are drawn from the same entries that the dialog holds. The buttons get no
 * action here; the dialog knows them only through rulesCollections.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The rule books, of which the game has only one: both ways lead to it.</summary>
internal static class RuleBooksScreen
{
    public static SceneObject Build()
    {
        var choice = new RulesChoiceDialog();
        var close = choice.GoingBack();
        var (game, challenges) = (new Button(), new Button());
        choice.rulesCollections = [new([Art.Of("cards/medallions/KeysSwan")], IsExpansion: false, game), new([Art.Of("cards/medallions/BellsMonarch")], IsExpansion: true, challenges)];
        var panel = Panels.Titled("older.rules", close).Localized().Sized(520, 420).With(
            Book("older.rules.game", choice.rulesCollections[0], y: 112), Book("older.rules.challenges", choice.rulesCollections[1], y: 252));
        return Frames.Panel(panel, first: game, back: close).For(choice);
    }

    /// <summary>
    /// The cover is the book's first page, so a book needs at least one. Rows are 120 high: the
    /// first spans 112 to 232 and the second begins at 252, which leaves a gap of 20.
    /// </summary>
    private static SceneObject Book(string key, RulesCollection book, float y) => Lists.HighRow(
            book.Button,
            new SceneObject("Cover") { Place.Left(16, 0, 96, 96), new Image(book.Pages[0]) { BlocksRays = false } },
            Texts.Line(key, Letters.Heading).Localized().At(Place.Fill(134, 0, 18, 0)))
        .At(Place.AlongTop(120, y, left: 40, right: 40));
}
