/*
 * Checks the catalog of other games: which rows are marked new or updated, where they lead, and
 * what remains when the catalog can't be loaded. The setup connects the content service and opens
 * the screen from which OpenCatalog reaches the dialog. Rows turns the visible entries into short
 * strings, so that one comparison covers name, order and marks.
 */
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Older;
using vorn.src.menus;

namespace Tests;

public sealed class CatalogScreenTests : OlderGameTest
{
    /// <summary>
    /// Takes the title before the first colon and adds a mark for each active badge, as in "Seven
    /// Swans, new".
    /// </summary>
    private static List<string> Rows => Scenes.FindAll<CatalogEntryRenderer>().ConvertAll(static row =>
        $"{row.displayText.Text.Split(':')[0]}{(row.isNew.IsActive ? ", new" : "")}{(row.isUpdated.IsActive ? ", updated" : "")}");

    [SetUp]
    public void OpenMoreScreens()
    {
        BeforeEachStart += host => host.UseContent(Services);
        Open();
        Press("More screens");
    }

    [Test]
    public void Other_games_are_new_once_updated_once_and_lead_to_their_page()
    {
        var catalog = OpenCatalog();
        Host.RunSeconds(1);
        SavePicture("older-catalog");
        Assert.That(Rows, Is.EqualTo(new[] { "Seven Swans, new", "The Woodcutter's Path, new", "Two Witches, new" }));
        // Three entries count as updated, while four names are known: one more than the rows
        // shown.
        Assert.That((catalog.UpdatedItems, catalog.GameNames.Count()), Is.EqualTo((3, 4)));
        Assert.That(Scenes.FindAll<CatalogEntryRenderer>().Exists(static row => row.image.Sprite is null), Is.False);

        Press(Scenes.Find<CatalogEntryRenderer>()!.Get<Button>()!);
        Assert.That(Host.Browser.Opened, Is.EqualTo(new[] { "https://example.org/swans" }));

        Host.Press(Key.Escape);
        // Raising only the version of "forest" must mark that one row as updated. The others have
        // been seen and lose their "new", so the count falls from 3 to 1.
        Services.Catalog = Services.Catalog.Replace("""
            "key":"forest","version":"1"
            """.Trim(), """
            "key":"forest","version":"2"
            """.Trim());
        OpenCatalog();
        Assert.That(Rows, Is.EqualTo(new[] { "Seven Swans", "The Woodcutter's Path, updated", "Two Witches" }));
        Assert.That(catalog.UpdatedItems, Is.EqualTo(1));
    }

    [TestCase(Fault.Slow)]
    [TestCase(Fault.Refusing)]
    [TestCase(Fault.Cut)]
    [TestCase(Fault.Garbled)]
    public void Without_an_answer_the_catalog_stays_as_it_was(Fault fault)
    {
        // Broken before the load is run by hand, so that this very request meets the fault.
        Services.Break(fault, "vantle.json");
        var load = new LoadCatalog();
        Game.Run(load);
        Assert.That(load.Status().Failed);
        // The dialog must still open after a failed load, unconfigured and with a line in place of
        // the rows.
        Assert.That(OpenCatalog().Configured, Is.False);
        Assert.That(Words, Has.Member("No other games"));
        Host.Press(Key.Escape);
        AwaitScreen<MoreScreens>();
    }

    private CatalogDialog OpenCatalog()
    {
        // Waiting here first lets callers press Escape and call this at once.
        AwaitScreen<MoreScreens>();
        Press("More games");
        return AwaitScreen<CatalogDialog>();
    }
}
