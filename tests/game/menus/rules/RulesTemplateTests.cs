/*
 * Plays through the rules prompt as a player would, from the landing menu, from the settings and
 * from within a challenge. The tests open it by its button, turn pages by keys, rows or links, and
 * read back through Open which page hangs in the book and which row is marked. The last two walk
 * through RulesPages.All, with TurnTo bringing up each page, to check its links and that it fits
 * the screen. OpenRules or a like opening has to come first, since Book finds nothing until the
 * prompt is there.
 */
using ravirorade.settings;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Menus;
using Tricks.Skins;
using Tricks.Solo;
using Tricks.Table;
using zyv.core.ui.match.prompt.prompts;

namespace Tests;

public sealed class RulesTemplateTests : WholeGameTest
{
    /// <summary>
    /// Looked up afresh at each use, so it also finds the prompt that a second opening has made. It
    /// may be used only while the rules are open.
    /// </summary>
    private static RulesPromptBehaviour Book => Scenes.Find<RulesPromptBehaviour>()!;

    /// <summary>The page that is shown, and the row that is marked.</summary>
    private static (string, string) Open =>
        (Book.contentsAnchor.Children.Single().Name, Book.gameObject.GetAllBelow<ListRow>().Single(row => row.IsChosen).Name);

    private static bool SpeaksOfChallenge => Book.gameObject.GetAllBelow<Label>().Any(label => label.Text.Contains("This challenge"));

    [Test]
    public void The_landing_menu_s_link_opens_the_rules_and_gets_the_player_back([Values] With device)
    {
        Start();
        Press("Rules", device);
        Press("Witch", device);
        // Open demands exactly one page and one marked row, so the swap gets two frames to finish
        // before it is read.
        Host.RunFrames(2);
        Assert.That(Open, Is.EqualTo(("witch", "witch")));

        Press("next", device);
        Host.RunFrames(2);
        Assert.That(Open, Is.EqualTo(("monarch", "monarch")));

        // Gamepad and touch have their own ways to close the rules. Keys and mouse share Escape.
        switch (device)
        {
            case With.Gamepad: Host.Press(GamepadButton.East); break;
            case With.Touch: Press("close", device); break;
            default: Host.Press(Key.Escape); break;
        }
        Host.RunSeconds(1);
        Assert.That(Game.IsAtLandingMenu);

        // The rules were left at "monarch", yet a new opening starts at "game" again.
        Press("Rules", device);
        Await<FlavoredDismissablePrompt>();
        Assert.That(Open, Is.EqualTo(("game", "game")));
    }

    [Test]
    public void Left_and_right_turn_the_pages_and_the_focus_goes_along()
    {
        Start();
        Press("Rules", With.Keys);
        Await<FlavoredDismissablePrompt>();
        List<string> seen = [];

        // From "game" two Rights lead to "deal" and "follow". Down turns nothing, as it moves the
        // focus to the next row, and Enter then opens "trick". Three Lefts go back to "game", and
        // the fourth still turns, on to "controls".
        foreach (var key in (Key[])[Key.Right, Key.Right, Key.Down, Key.Enter, Key.Left, Key.Left, Key.Left, Key.Left])
        {
            Host.Press(key);
            Host.RunFrames(3);
            seen.Add(Open.Item1);
        }

        Assert.That(seen, Is.EqualTo(["deal", "follow", "follow", "trick", "follow", "deal", "game", "controls"]));
    }

    [Test]
    public void The_settings_open_the_rules_and_come_back([Values] bool atTable)
    {
        Start();
        if (atTable)
        {
            Press("Play");
            Press("Play the computer");
            Press("Begin the game");
            Control("Score chart");
        }
        Host.Press(Key.Escape);
        Await<SettingsPrompt>();
        Press("Rules", With.Keys);
        Press("Scoring", With.Keys);
        Host.RunFrames(2);
        Assert.That(Words, Does.Contain("Rich"));
        // Even at a table the words about a challenge must be missing, since this is an ordinary
        // game.
        Assert.That(SpeaksOfChallenge, Is.False);

        Host.Press(Key.Escape);
        Await<SettingsPrompt>();
    }

    [Test]
    public void In_a_challenge_they_say_that_its_own_rules_differ()
    {
        Start();
        Game.Start(ChallengeLadder.All().First());
        Game.RunToChoice();
        Host.Press(Key.Escape);
        Await<SettingsPrompt>();
        Press("Rules");
        Press("Keeping count");
        Host.RunSeconds(1);

        SavePicture("rules-in-challenge");
        Assert.That(SpeaksOfChallenge);
        // Five, five and three signs add up to thirteen.
        Assert.That(Book.GetBelow<TrickRing>()!.AsText(), Is.EqualTo("*****-----◆◆◆"), "The example keeps the usual thirteen tricks.");
    }

    [Test]
    public void Every_link_leads_to_its_page([Values(With.Mouse, With.Touch)] With device)
    {
        OpenRules();
        var followed = 0;
        foreach (var page in RulesPages.All)
        {
            // Following a link leaves the page, so LinksOf turns back to it and measures the links
            // anew for each index. Past the last link ElementAtOrDefault gives a null name, which
            // does not match the pattern and ends the loop.
            for (var index = 0; LinksOf(page).ElementAtOrDefault(index) is ({ } name, var point); index++, followed++)
            {
                if (device == With.Mouse)
                    Host.Click(point);
                else
                    Host.Tap(point);
                Host.RunFrames(2);
                Assert.That(Open, Is.EqualTo((name, name)), $"from {page.Name}");
            }
        }
        // Guards against a run in which few or no links were found and the loop above checked next
        // to nothing.
        Assert.That(followed, Is.GreaterThan(RulesPages.All.Length));

        // Gives name and middle of each link on the page. A link's area is relative to the origin
        // of its label, so it is shifted by that and turned into a place on the screen, which is
        // what Click and Tap are given.
        List<(string? Name, Vector2 Point)> LinksOf(RulesPage page)
        {
            TurnTo(page);
            return
            [
                .. from label in Book.contentsAnchor.gameObject.GetAllBelow<Label>()
                from link in label.Layout.Links
                select (link.Name, label.Rectangle.LocalToScreen(label.Origin + link.Area.Centre)),
            ];
        }
    }

    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440, Explicit = true, Reason = "Paints large pictures, which takes long.")]
    public void No_page_scrolls_or_is_cut_off(int width, int height)
    {
        // Has to be set before OpenRules, which starts the game.
        BeforeEachStart = host => host.Screen.Resize(width, height, fullScreen: false);
        OpenRules();
        // Lets the loop go on after a page that fails, so one run names all the pages that do not
        // fit.
        using var all = Assert.EnterMultipleScope();
        foreach (var page in RulesPages.All)
        {
            TurnTo(page);
            SavePicture($"rules-{page.Name}");
            var view = Book.contentsScrollRect;
            // Contents no higher than the viewport leave nothing to scroll.
            Assert.That(view.Content!.Height, Is.LessThanOrEqualTo(view.Viewport.Height), page.Name);
            Assert.That(Book.gameObject.GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty, page.Name);
        }
    }

    private void OpenRules()
    {
        Start();
        Press("Rules");
        Await<FlavoredDismissablePrompt>();
    }

    /// <summary>
    /// Calls the book's own handler instead of pressing a row, so it works from whichever page is
    /// shown. The rules must be open. The frames let the new page be laid out before it is
    /// measured.
    /// </summary>
    private void TurnTo(RulesPage page)
    {
        Book.Event_SwapPage(page.Name);
        Host.RunFrames(3);
    }
}
