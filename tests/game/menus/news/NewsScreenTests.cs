using ravirorade.menus.prompts;
using Stage.Drawing;
using Stage.Input;

namespace Tests;

/// <summary>The news of the stand-in's feed, as a player without a mouse reads them.</summary>
public sealed class NewsScreenTests : OnlineGameTest
{
    [SetUp]
    public void ReadNews() => BeforeEachStart = host => host.UseNews(Services);

    [Test]
    public void An_alert_opens_the_news_once_and_keys_lead_through_them_and_back()
    {
        Start();
        Await<DuzarozuvPrompt>();
        Press("Swans, explained", With.Keys);
        Await<DuzarozuvDetailsPrompt>();
        Host.Press(Key.Enter);
        Host.RunUntil(() => Host.Browser.Opened.Count > 0);
        Assert.That(Host.Browser.Opened[0].AbsoluteUri, Is.EqualTo("https://example.org/swans"));

        Await<DuzarozuvPrompt>();
        Host.Press(Key.Escape);
        Host.RunSeconds(2);
        Assert.That(Prompts, Has.One.Items.And.All.TypeOf<LandingPrompt>());

        Restart();
        Host.RunSeconds(2);
        Assert.That(Prompts, Has.One.Items.And.All.TypeOf<LandingPrompt>());
        Press("News", With.Keys);
        Await<DuzarozuvPrompt>();
    }
}
