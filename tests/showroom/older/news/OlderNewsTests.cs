/*
 * Visits the ways in which the older menus tell news: list and page, alert, tiles, a server
 * message and the message of the day. The setup connects the news service before each start, and a
 * test may add further sources before it opens the game. Look lets a screen settle and saves its
 * picture under a common prefix. The keyboard tour returns to the news board after each stop, so
 * each part relies on the one before having closed its screen.
 */
using lib;
using lib.duzarozuv;
using Stage.Drawing;
using Stage.Input;
using Tricks.Older;
using vorn.src.menus;
using zyv.core.duzaRozuv;

namespace Tests;

public sealed class OlderNewsTests : OlderOnlineTest
{
    /// <summary>
    /// Plain assignment replaces whatever was set for the start, so a test that needs more must add
    /// with +=.
    /// </summary>
    [SetUp]
    public void ReadNews() => BeforeEachStart = host => host.UseNews(Services);

    [Test]
    public void Keys_lead_to_each_way_of_telling_news_and_back()
    {
        Open();
        Press("More screens", With.Keys);
        AwaitScreen<MoreScreens>();
        Press("News", With.Keys);
        AwaitScreen<NewsBoard>();

        // The same word names the button on the previous screen and the one on the board, so the
        // board must be showing before this second press.
        Press("News", With.Keys);
        AwaitScreen<DuzaRozuvNewsTilesDialogRenderer>();
        Look("list");
        Press("Swans, explained", With.Keys);
        Control("Read on the web");
        Look("page");
        // Enter is pressed without choosing the link, so the page must open with that control
        // already selected.
        Host.Press(Key.Enter);
        Assert.That(Host.Browser.Opened.Single().AbsoluteUri, Is.EqualTo("https://example.org/swans"));
        // The first Escape leaves the page for the list and the second leaves the list; the pause
        // between lets the list return.
        Host.Press(Key.Escape);
        Host.RunSeconds(0.5f);
        Host.Press(Key.Escape);
        AwaitScreen<NewsBoard>();

        Press("Alert", With.Keys);
        AwaitScreen<DuzaRozuvAlertDialogRenderer>();
        Look("alert");
        Host.Press(Key.Enter);
        AwaitScreen<NewsBoard>();

        Press("All tiles", With.Keys);
        AwaitScreen<DuzaRozuvTilesDialogRenderer>();
        Host.Press(Key.Escape);
        AwaitScreen<NewsBoard>();

        Press("Tiles in other shapes", With.Keys);
        Await<DuzaRozuvTilesPrompt>();
        Look("tiles");
        Host.Press(Key.Escape);
        AwaitScreen<NewsBoard>();

        Press("A message from the server", With.Keys);
        AwaitScreen<OkDialog>();
        Look("message");
        Host.Press(Key.Enter);
        AwaitScreen<NewsBoard>();
        Host.Press(Key.Escape);
        AwaitScreen<MoreScreens>();
    }

    [Test]
    public void A_panel_that_was_published_for_the_alert_stands_in_it()
    {
        // Added to the news from the setup, because this test needs the alert and the published
        // panel together.
        BeforeEachStart += host => host.UseContent(Services);
        Open();
        Show<NewsBoard>();
        Press("Alert");
        AwaitScreen<DuzaRozuvAlertDialogRenderer>();
        Look("published-alert");
        Assert.That(Words, Has.Member("Meanwhile"));
    }

    [TestCase("Tonight we wind the clock.")]
    [TestCase(null)]
    public void The_message_of_the_day_hangs_above_the_board_and_after_a_login_also_on_it(string? message)
    {
        // Must be set before the login, after which the message is also shown on the board.
        Services.MessageOfTheDay = message;
        LogIn();
        Show<NewsBoard>();
        // The two come from different services, and in any order.
        Game.RunUntil(() => message is null ? Words.Contains("There is none today.") : Words.Count(words => words.EndsWith(message)) == 2);
        Look(message is null ? "quiet-board" : "board");
    }

    private void Look(string name)
    {
        Host.RunSeconds(1);
        SavePicture($"older-news-{name}");
    }
}
