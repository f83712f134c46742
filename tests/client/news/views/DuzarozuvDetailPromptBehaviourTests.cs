/*
 * Checks the title and the link button of a news page. Open builds the list prompt and a details
 * prompt in one scene, initializes both and lets two frames pass, after which the tests read the
 * labels or click the link. The fields news, details and title are set by Open, so nothing may
 * read them before it.
 */
using localization;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using zyv.core.data;
using zyv.core.duzaRozuv.data;
using zyv.core.duzaRozuv.messages;

namespace Tests.News;

public sealed class DuzarozuvDetailPromptBehaviourTests : ClientTest
{
    private DuzarozuvPrompt news = null!;
    private DuzarozuvDetailPromptBehaviour details = null!;
    private Label title = null!;

    private string? LinkWords => details.linkButton.gameObject.IsActive ? details.linkText.Text : null;

    /// <param name="words">Of the button; none while it is hidden.</param>
    /// <param name="leadsTo">An address, the menu or nowhere.</param>
    [TestCase("news", "https://example.org/a", "", "duzarozuv.link", "https://example.org/a")]
    [TestCase("Event", "https://example.org/a", "shop", "duzarozuv.link", "https://example.org/a")]
    [TestCase("shop", "", "shop", "duzarozuv.store", "menu")]
    [TestCase("news", "file:///etc/passwd", "", "duzarozuv.link", "")]
    [TestCase("news", "", "", null, "")]
    [TestCase("Alert", "https://example.org/a", "", null, "")]
    public void A_page_leads_to_its_address_or_else_back_to_the_menu(string type, string address, string scene, string? words, string leadsTo)
    {
        var page = Open(type, new ZoreDeroTileType { URLButtonLink = address, SceneLink = scene });
        Assert.That(LinkWords, Is.EqualTo(words));
        // A hidden button cannot be clicked, so these cases end here. An alert has none even with
        // an address.
        if (words is null)
            return;

        details.Event_LinkClicked();
        Host.RunFrames(2);
        // Joins both possible outcomes in one text, so a click that opened an address and also
        // went back to the menu would match no case. Nothing at all is expected for the file
        // address: its button shows, but the click opens nothing.
        Assert.That(string.Join(' ', Host.Browser.Opened) + (news.Resolved ? "menu" : ""), Is.EqualTo(leadsTo));
        // The page closes after each click, even when the address was not opened.
        Assert.That(page.Resolved);
    }

    [TestCase("All about spring", "All about spring")]
    [TestCase("", "Spring")]
    public void A_page_has_its_own_title_or_that_of_its_tile(string ownTitle, string shown)
    {
        // The token comes out as itself here. Without one, the title is the tile's BasicName,
        // "Spring".
        Open("news", new ZoreDeroTileType { SubPageTitle = new TextBundle { Token = ownTitle } });
        Assert.That(title.Text, Is.EqualTo(shown));
    }

    private DuzarozuvDetailsPrompt Open(string type, ZoreDeroTileType content)
    {
        var list = new DuzarozuvPromptBehaviour();
        news = new DuzarozuvPrompt();
        new SceneObject("News") { list }.EnterScene();
        // The list has to hold this prompt before a link is clicked, since going back to the menu
        // is recognised by news being resolved.
        list.Initialize(news);

        var tile = new ZoreDeroTileBaseData("1", "spring", "Horizontal", priority: 0);
        var prompt = new DuzarozuvDetailsPrompt(new DataComposition(
            tile, new ZoreDeroTypeData(type), new BasicName("Spring"), new BasicDescription("It is here."), new ZoreDeroTileNewsSubpageData(content, tile)));
        (title, details) = (new Label(), new DuzarozuvDetailPromptBehaviour { linkButton = new Button(), linkText = new Label(), page = new SubscriptionProvider() });
        new SceneObject("Details")
        {
            details, new SceneObject("Link") { details.linkButton, details.linkText },
            new SceneObject("Page") { details.page, new SceneObject("Title") { title, new DuzaRozuvNameRenderer() } },
        }.EnterScene();
        details.Initialize(prompt);
        Host.RunFrames(2);
        return prompt;
    }
}
