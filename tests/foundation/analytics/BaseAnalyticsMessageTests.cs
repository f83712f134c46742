/*
 * Checks the JSON text that a BaseAnalyticsMessage builds from the caller's data, its event name
 * and the game named by the manager passed to body.
 */
using analytics;

namespace Tests.analytics;

public class BaseAnalyticsMessageTests
{
    private sealed class Collector : DefaultAnalyticsManager
    {
        public override string game() => "tricks";
    }

    [Test]
    public void What_the_caller_says_comes_first_and_wins()
    {
        var message = new BaseAnalyticsMessage("opened", new() { ["game"] = "other", ["scene"] = "Menu" });

        Assert.That(message.body(new Collector()), Is.EqualTo("""{"game":"other","scene":"Menu","eventName":"opened"}"""));
    }

    [Test]
    public void The_game_of_the_first_manager_stays()
    {
        var message = new BaseAnalyticsMessage("opened", []);

        Assert.That(message.body(new Collector()), Is.EqualTo("""{"eventName":"opened","game":"tricks"}"""));
        // This manager isn't a Collector, yet the text still says "tricks": the first call to body
        // settled the game for good.
        Assert.That(message.body(new DefaultAnalyticsManager()), Is.EqualTo("""{"eventName":"opened","game":"tricks"}"""));
    }

    [Test]
    public void Without_data_there_is_nothing_to_tell() =>
        Assert.That(new BaseAnalyticsMessage("opened", null).body(new Collector()), Is.Empty);
}
