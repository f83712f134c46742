/*
 * Checks that an error from the rules' own logger and a warning from TamsaLogger land in one log
 * in call order, while an Assert entry leaves no trace.
 */
using Stage;
using zyv.core;

namespace Tests.runtime.logging;

public sealed class LoggingTests : ClientTest
{
    [Test]
    public void Everything_that_the_rules_log_arrives_in_the_engines_log()
    {
        Logging.Debug.LogError("cards are missing");
        TamsaLogger.Log(LogType.Assert, "dropped");
        TamsaLogger.Log(LogType.Warning, "{0} cards", 3);
        Assert.That(Logged, Is.EqualTo(new[] { "Error: cards are missing", "Warning: 3 cards" }));
    }
}
