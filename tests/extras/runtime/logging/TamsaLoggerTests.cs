/*
 * Checks that TamsaLogger fills its arguments into the text and leaves an Assert entry out of the
 * engine's log.
 */
using Stage;
using zyv.core;

namespace Tests.runtime.logging;

public sealed class TamsaLoggerTests : ClientTest
{
    [Test]
    public void It_writes_to_the_engines_log_and_drops_assertions()
    {
        TamsaLogger.Log(LogType.Assert, "dropped");
        TamsaLogger.Log(LogType.Warning, "{0} cards", 3);
        Assert.That(Logged, Is.EqualTo(["Warning: 3 cards"]));
    }
}
