/*
 * Leads through the older news screens with the keys: list and page, alert, tiles, other tiles and
 * a server message. Each way starts at the NewsBoard and must end there again, so the next press
 * finds its button; the last Escape goes home. Look saves a picture on the way.
 */
using lib;
using lib.duzarozuv;
using ravirorade.menus.prompts;
using Stage.Drawing;
using Stage.Input;
using Tricks.Older;
using vorn.src.menus;
using zyv.core.duzaRozuv;

namespace Tests;

public sealed class OlderNewsTests : OlderGameTest
{
    protected override string Showpiece => "older-news";

    /// <summary>
    /// The news must be in place before the game starts, hence the hook and not a call in the test.
    /// </summary>
    [SetUp]
    public void ReadNews() => BeforeEachStart = host => host.UseNews(Services);

    [Test]
    public void Keys_lead_to_each_way_of_telling_news_and_back()
    {
        Launch();
        AwaitScreen<NewsBoard>();
        Look("board");

        Press("News", With.Keys);
        AwaitScreen<DuzaRozuvNewsTilesDialogRenderer>();
        Look("list");
        Press("Swans, explained", With.Keys);
        Control("Read on the web");
        Look("page");
        Host.Press(Key.Enter);
        // Single also fails if Enter opened nothing, or opened the page twice.
        Assert.That(Host.Browser.Opened.Single().AbsoluteUri, Is.EqualTo("https://example.org/swans"));
        // Two steps back, from the page to the list and from the list to the board, with a pause
        // so that the second key meets the list.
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
        AwaitScreen<GameSelectMenu>();
    }

    private void Look(string name)
    {
        // A second of game time lets the screen come to rest before it's pictured.
        Host.RunSeconds(1);
        SavePicture($"older-news-{name}");
    }
}
