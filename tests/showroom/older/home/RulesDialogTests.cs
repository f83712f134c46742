/*
 * Turns the pages of the rules by keyboard and by link, and checks that the dialog reopens at the
 * page read last.
 */
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using vorn.src.menus;

namespace Tests;

public sealed class RulesDialogTests : OlderGameTest
{
    /// <summary>
    /// Read afresh at each use; it throws if no table of contents is in the scene.
    /// </summary>
    private static string Page => Scenes.Find<TableOfContentsView>()!.currentSection!.Name;

    [Test]
    public void A_reader_turns_pages_by_rows_and_links_and_finds_the_last_one_open()
    {
        Open();
        Press("settings");
        Press("Rules", With.Keys);
        AwaitScreen<RulesDialog>();
        Assert.That(Page, Is.EqualTo("game"));

        Press("Scoring", With.Keys);
        Host.RunSeconds(0.5f);
        SavePicture("older-rules");
        Assert.That(Page, Is.EqualTo("scoring"));

        // Raises the event directly, as a link within a page would, without pressing a row.
        Scenes.Find<IRulesPages>()!.Event_SwapPage("witch");
        Assert.That(Page, Is.EqualTo("witch"));
        Host.Press(Key.Escape);
        AwaitScreen<OptionsMenuRenderer>();
        Press("Rules");
        AwaitScreen<RulesDialog>();
        // Closing must not reset the page to "game", where the first visit began.
        Assert.That(Page, Is.EqualTo("witch"));
    }
}
