/*
 * Runs a reconnect command for the seat "forgotten" and expects it to end with code 500 and leave
 * Happened empty.
 */
using zyv.core.match.commands;

namespace Tests;

public sealed class ReconnectToLiveMatchCommandTests : GenericJoinTest
{
    [Test]
    public void A_seat_that_the_game_has_forgotten_is_refused_for_good()
    {
        Assert.That(Run(new ReconnectToLiveMatchCommand(new() { PlayerSessionId = "forgotten", GameSession = Session }, "Duel")).Code, Is.EqualTo(500));
        Assert.That(Happened, Is.Empty);
    }
}
