/*
 * Marks "intro" and "gift" as seen and checks that mere parts of them, "intr" and "ift", do not
 * count as seen.
 */
using ravirorade.match.tutorial;

namespace Tests;

public class TutorialUtilTests : ClientTest
{
    [Test]
    public void An_event_is_known_by_its_whole_name()
    {
        TutorialUtil.MarkOneTimeEventSeen("intro");
        TutorialUtil.MarkOneTimeEventSeen("gift");

        Assert.That(new[] { "intro", "gift", "intr", "ift" }.Select(TutorialUtil.HasSeenOneTimeEvent), Is.EqualTo(new[] { true, true, false, false }));
    }
}
