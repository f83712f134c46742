/*
 * Tests that a feed that is no JSON, or whose tiles are an object and not a list, ends in one log
 * line and no tiles.
 */
using zyv.core.duzaRozuv;
using zyv.core.loader;
using zyv.core.session;

namespace Tests.News;

public sealed class UnreadableFeedTests : ServicesTest
{
    [TestCase("Back soon.")]
    [TestCase("""{"tiles":{"1":{}}}""")]
    public void Of_a_feed_that_cannot_be_read_the_log_says_so(string feed)
    {
        Host.UseNews(Services);
        Managers.Add(new SessionProvider());
        Managers.Add(Loader.OverResources());
        // Set before the provider is added, since it fetches without a further call.
        Services.News = feed;
        var provider = Managers.Add(new DuzaRozuvProvider { client = "tricks" });

        Host.RunUntil(() => Logged.Any());
        Assert.That(Logged, Has.One.Contains("The news feed can't be read"));
        Assert.That(provider.DuzaRozuvData, Is.Empty);
    }
}
