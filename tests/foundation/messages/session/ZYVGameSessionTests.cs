/*
 * Checks that GameID is read from the identifier that ends GameSessionID, and is null for a
 * session that is null, too short or ends in other text.
 */
using Networking.game;

namespace Tests.messages.session;

public class ZYVGameSessionTests
{
    [TestCase("fleet/session-6a000000-0000-4000-8000-000000000001", "6a000000-0000-4000-8000-000000000001")]
    [TestCase("session-1", null)]
    [TestCase("a session whose name is long enough but says nothing", null)]
    [TestCase(null, null)]
    public void The_game_is_named_at_the_end_of_the_session(string? session, string? game) =>
        Assert.That(new ZYVGameSession { GameSessionID = session }.GameID?.ToString(), Is.EqualTo(game));
}
