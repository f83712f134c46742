/*
 * Follows the join of an online match from the request for a seat to the handover of its
 * connection to the match's scene, using the other game set up by the base class. It also covers
 * the two ways this can fail: nobody takes the connection, or no seat is given.
 */
using platform.websocket;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.matchmaking.messages.incoming;
using zyv.core.session;

namespace Tests;

public sealed class GenericJoinTests : GenericJoinTest
{
    [Test]
    public void The_connection_is_handed_to_the_matchs_scene([Values] bool isRejoin)
    {
        Assert.That(Run(new JoinOnlineMatchCommand(Session, isRejoin, "Duel", retries: 0)).Succeeded);
        Host.RunUntil(() => Happened.Count == 2);
        Assert.That(TakeHappened(), Is.EqualTo("found Lobby, SerializedGameState"));
    }

    [Test]
    public void A_connection_that_no_game_takes_is_closed([Values] bool hasProvider)
    {
        // With a provider but no listener, the scene is never loaded and the command waits for it
        // in vain; without a provider there is nothing to wait for. Hence 31 seconds in one case
        // and a moment in the other.
        if (hasProvider)
            SessionProvider.Find().RemoveListener<MatchFound>(GoToTable);
        else
            Finder.FindOrThrow<MatchProvider>().Destroy();
        var socket = new ZYVWebSocket("ws://127.0.0.1:1/Tricks");
        CommandUtil.Execute(new StartOnlineLobbyMatch(Session, "seat", socket, sm: null, "Duel"));
        Host.RunSeconds(hasProvider ? 31 : 0.1f);
        // A closed socket is recognised by its refusal to write.
        Assert.That(() => socket.Write("anybody there?"), Throws.InvalidOperationException);
    }

    /// <summary>
    /// The first number after the status counts the retries already made. At 0 the match is asked
    /// for again, after 5 seconds for a 400 and at once for a 404, and the 501 of "playturn"
    /// surfaces; at 4 the refusal of the seat itself is the outcome.
    /// </summary>
    [TestCase(400, 0, 5)]
    [TestCase(404, 0, 0)]
    [TestCase(400, 4, 0)]
    public void Without_a_seat_the_match_is_asked_for_again_a_few_times(int status, int retries, int seconds)
    {
        Services.Refuse("createplayersession", status);
        Services.Refuse("playturn", 501);
        var begin = Clock.Time;
        var outcome = Run(new JoinOnlineMatchCommand(Session, false, "Duel", retries));

        Assert.That(Clock.Time - begin, Is.EqualTo(seconds).Within(0.3));
        Assert.That(outcome.Exception!.Message, Does.Contain(retries == 4 ? $"{status}" : "501"));
    }
}
