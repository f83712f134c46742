/*
 * Cuts, silences and outages are played through on the host's clock, to see when the match
 * reconnects, when it gives up and what becomes of its messages. Connections counts the lines
 * opened so far, and Happened ends with "reload" or "leave" where there is no way back. Limits are
 * pinned by running the clock to just before and just after them.
 */
using Stage;
using Vesk.game.messages.chat;

namespace Tests;

/// <summary>A cut costs no message; and if there is no way back, the player leaves with a reason or gets a new table.</summary>
public sealed class VeskOnlineMatchReconnectingTests : MatchLineTest
{
    [Test]
    public void After_a_cut_the_match_goes_on_with_what_had_arrived_too_early()
    {
        Open(Frame(0, "0"), Frame(2, "2"));
        Cut();
        Host.RunUntil(() => Connections == 2);

        // Only 1 is sent on the new connection; 2 has to come from what the match kept from the
        // old one.
        Say(Frame(1, "1"));
        Host.RunUntil(() => Happened.Count == 3);
        Host.RunSeconds(20);

        Assert.That(TakeHappened(), Is.EqualTo("0, 1, 2"));
    }

    [Test]
    public void A_connection_that_is_lost_on_its_way_to_the_match_is_renewed()
    {
        // Frame 0 is already in the connection's queue when the line is cut, so it must still be
        // delivered although the match takes over a dead connection.
        Open(isCutAtOnce: true, Frame(0, "0"));
        Host.RunUntil(() => Connections == 2);
        Say(Frame(1, "1"));
        Host.RunUntil(() => Happened.Count == 2);
    }

    [Test]
    public void A_match_that_begins_anew_lets_go_of_its_earlier_connection()
    {
        Open(Frame(0, "0"));
        SitDown();
        Host.RunUntil(() => HasLeftTheFirst);
    }

    /// <summary>
    /// The two rows lie on either side of the 15 seconds: after 12 the match goes on with message
    /// 1, after 16 it has reloaded.
    /// </summary>
    [TestCase(12, "1")]
    [TestCase(16, "reload")]
    public void A_server_that_is_gone_for_15_seconds_costs_the_table(int seconds, string expected)
    {
        Open(Frame(0, "0"));
        Host.RunUntil(() => TakeHappened() == "0");
        // Set before the cut, or the first new attempt could still get through.
        IsServerGone = true;
        Cut();
        Host.RunSeconds(seconds);
        IsServerGone = false;
        if (expected == "1")
        {
            Host.RunUntil(() => Connections == 2);
            Say(Frame(1, "1"));
        }
        Host.RunUntil(() => Happened.Count == 1);
        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void Connections_on_which_nothing_is_said_are_tried_three_times()
    {
        Open();
        for (var connection = 1; connection <= 3; connection++)
        {
            Assert.That(Connections, Is.EqualTo(connection));
            Cut();
            // The one frame heard is the client's own; the server says nothing, so the count of
            // fruitless attempts goes on. The cut after the third new connection is the one that
            // brings the reload.
            Host.RunUntil(() => Connections == connection + 1 && Heard.Length == 1);
        }
        Cut();
        Host.RunUntil(() => Happened.Count == 1);

        Assert.That(TakeHappened(), Is.EqualTo("reload"));
        Assert.That(Logged, Has.One.Contains("We've reconnected 3 times without getting anything from the server"));
    }

    [Test]
    public void A_server_that_closes_what_it_has_just_opened_is_given_a_moment()
    {
        Open();
        Cut();
        Host.RunUntil(() => Connections == 2 && Match.IsInTouch);
        Cut();
        Host.RunUntil(() => !Match.IsInTouch);
        // The second cut follows a connection on which the server said nothing, so the next
        // attempt isn't made at once: 1.2 seconds later there are still two connections.
        Host.RunSeconds(1.2f);
        Assert.That(Connections, Is.EqualTo(2));
        Host.RunUntil(() => Connections == 3);
    }

    [Test]
    public void Silence_on_an_open_connection_is_noticed_after_18_seconds()
    {
        Open();
        Host.RunSeconds(19.9f);
        // By now the silence has been noticed, but the connection hasn't been replaced yet; that
        // follows shortly after.
        Assert.That((Connections, Match.IsInTouch), Is.EqualTo((1, false)));
        Host.RunSeconds(0.5f);
        Host.RunUntil(() => Connections == 2);
        Assert.That(Match.IsInTouch);
    }

    [TestCase(4.8f, "")]
    [TestCase(5.1f, "leave")]
    public void Without_a_network_the_player_has_to_go_after_5_seconds(float seconds, string expected)
    {
        Open();
        Host.Network.Pretended = Reachability.None;
        Host.RunSeconds(seconds);
        Host.Network.Pretended = Reachability.LocalNetwork;
        // After an outage of 4.8 seconds, this second shows that the count towards leaving has
        // stopped and isn't merely late.
        Host.RunSeconds(1);
        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void When_the_game_is_over_nothing_takes_the_player_off_the_table()
    {
        Open();
        // Has to be set before the cut. The 30 seconds that follow exceed both the 5 seconds
        // without a network and the 15 without a server.
        Match.gameOver = true;
        Cut();
        Host.Network.Pretended = Reachability.None;
        Host.RunSeconds(30);
        Assert.That((Connections, TakeHappened()), Is.EqualTo((1, "")));
    }

    [Test]
    public void What_is_written_without_a_connection_arrives_with_the_next()
    {
        Open();
        Cut();
        Host.RunUntil(() => !Match.IsInTouch);
        Match.Write(new AddGameChat());
        // The message got its number while there was no line, and it is sent under that number on
        // the second one.
        Host.RunUntil(() => Connections == 2 && Heard.Any(frame => frame.StartsWith("00000001")));
    }

    [Test]
    public void A_minimised_window_costs_one_connection_and_no_message()
    {
        Open(Frame(0, "0"));
        Host.Pause(true);
        Host.RunUntil(() => Connections == 2);
        Say(Frame(1, "1"));
        Host.RunSeconds(3);
        Host.Pause(false);
        Say(Frame(2, "2"));
        Host.RunSeconds(3);
        // Message 1 arrives during the pause and 2 after it; coming back must not open a third
        // connection.
        Assert.That((Connections, TakeHappened()), Is.EqualTo((2, "0, 1, 2")));
    }
}
