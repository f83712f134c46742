/*
 * Drives the news prompts from the alert at the start to the link in the browser, and checks what
 * is shown, reported and measured on the way. ReadNews connects the host to the feed in Services
 * before each test. A test that needs another set-up changes BeforeEachStart or Services.News
 * before it calls Start, since the screen is built from them.
 */
using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Menus;
using vorn.src.preferences;

namespace Tests;

/// <summary>The news of the stand-in's feed, as a player without a mouse reads them.</summary>
public sealed class NewsScreenTests : OnlineGameTest
{
    [SetUp]
    public void ReadNews() => BeforeEachStart = host => host.UseNews(Services);

    [Test]
    public void An_alert_opens_the_news_once_and_no_mouse_is_needed_to_read_them([Values(With.Keys, With.Gamepad)] With device)
    {
        Start();
        Await<DuzarozuvPrompt>();
        // The piece may lie below what is shown, so the selection moves down until it appears,
        // four steps at most.
        for (var steps = 0; steps < 4 && OnScreen.Control("Long live the Monarch") is null; steps++)
            GoDown(device);
        Press("Long live the Monarch", device);
        Await<DuzarozuvDetailsPrompt>();
        Press("Read on the web", device);
        Host.RunUntil(() => Host.Browser.Opened.Count > 0);
        Assert.That(Host.Browser.Opened[0].AbsoluteUri, Is.EqualTo("https://example.org/monarchs"));

        Await<DuzarozuvPrompt>();
        Host.Press(Key.Escape);
        Host.RunSeconds(2);
        // Exactly one prompt, and that the landing menu: closing the news must leave nothing
        // behind, and after the restart they must not open by themselves again.
        Assert.That(Prompts, Has.One.Items.And.All.TypeOf<LandingPrompt>());

        Restart();
        Host.RunSeconds(2);
        Assert.That(Prompts, Has.One.Items.And.All.TypeOf<LandingPrompt>());
        Press("News", device);
        Await<DuzarozuvPrompt>();
    }

    [Test]
    public void The_makers_learn_which_news_were_shown_opened_and_followed()
    {
        // Added with +=, so that the news set up by ReadNews stay connected.
        BeforeEachStart += host => Prefs.AnalyticsURL.SetWithoutSave(Services.Configuration["AnalyticsURL"]);
        Start();
        Await<DuzarozuvPrompt>();
        Press("Swans, explained");
        Press("Read on the web");
        Host.RunUntil(() => Count("LinkClicked") > 0);

        Assert.That((Count("Shown"), Count("Clicked"), Count("LinkClicked")), Is.EqualTo((8, 1, 1)));

        // Counts the bodies that hold the quoted name, not how often it occurs in them. The quotes
        // and the prefix keep "MOTDTileClicked" apart from "MOTDTileLinkClicked".
        int Count(string what) => Services.Events.Count(body => body.Contains($"\"MOTDTile{what}\""));
    }

    [Test]
    public void Without_a_news_service_the_menu_has_no_such_button()
    {
        // Assigned with =, which drops what ReadNews has set.
        BeforeEachStart = host => host.Use(Services);
        Start();
        Host.RunSeconds(2);
        Assert.That(OnScreen.Control("News"), Is.Null);
    }

    [Test]
    public void Of_what_follows_below_enough_is_seen_to_tell_that_there_is_more()
    {
        Start();
        Await<DuzarozuvPrompt>();
        Host.RunSeconds(1);

        var view = Scenes.FindAll<ScrollView>().Single(static view => view.VerticalBar is { Size: < 1 }).Get<RectangleTransform>()!.ScreenArea;
        // Heights grow upwards. Of the tiles that end below the view, this is the highest top
        // edge: with the view's bottom at 100 and that edge at 140, 40 units of the tile are seen.
        // A tile wholly below gives a negative number and fails.
        var next = Scenes.FindAll<NewsTile>().Select(static tile => tile.Get<RectangleTransform>()!.ScreenArea).Where(tile => tile.Bottom < view.Bottom).Max(static tile => tile.Top);
        Assert.That(next - view.Bottom, Is.InRange(30, 60));
    }

    [Test]
    public void However_much_an_alert_says_its_title_keeps_its_line()
    {
        Services.News = Services.News.Replace("We are winding the clock.", string.Concat(Enumerable.Repeat("We are winding the clock. ", 20)));
        Start();
        Await<DuzarozuvPrompt>();
        Host.RunSeconds(1);

        var words = OnScreen.Control("No online games on Tuesday, 3 to 5 in the morning")!.gameObject.GetAllBelow<Label>().ToList();
        // The first label is the title; squeezed by the long text, it would be lower than its own
        // letters. The sum below shows that the labels together still fit their parent, with one
        // unit for rounding.
        Assert.That(words[0].Rectangle.Height, Is.GreaterThan(words[0].FontSize));
        Assert.That(words.Sum(static label => label.Rectangle.Height), Is.LessThan(((RectangleTransform)words[0].transform.Parent!).Height + 1));
    }

    private void GoDown(With device)
    {
        if (device == With.Keys)
            Host.Press(Key.Down);
        else
            Host.Press(GamepadButton.Down);
        Host.RunSeconds(0.5f);
    }
}
