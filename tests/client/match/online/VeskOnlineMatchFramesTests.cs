/*
 * Feeds numbered frames to a match over a real local connection and checks what reaches the client
 * and what goes back. A frame is an eight-digit counter followed by a JSON message. Received
 * messages are noted in Happened, while Heard holds what the client sent on its newest connection;
 * the tests wait for one of these before they compare.
 */
using Networking.service;
using Vesk.game.messages.chat;
using Vesk.json;
using vorn.src.matchMaking.messages;

namespace Tests;

/// <summary>What the server sends reaches the client once and in its order, whatever the network made of it, and so does the reverse.</summary>
public sealed class VeskOnlineMatchFramesTests : MatchLineTest
{
    /// <summary>
    /// A frame that is ahead waits for the gap to close: in "0 3 3 2 1" the last frame releases 2
    /// and 3, and the second 3 is dropped. In "1 2" number 0 never comes, so nothing is delivered.
    /// </summary>
    [TestCase("0 2 1", "0, 1, 2")]
    [TestCase("0 0 1 0", "0, 1")]
    [TestCase("0 3 3 2 1", "0, 1, 2, 3")]
    [TestCase("1 2", "")]
    public void Messages_reach_the_client_once_and_in_order_and_each_frame_is_confirmed(string sent, string delivered)
    {
        Open();
        var counters = sent.Split(' ');

        Say([.. counters.Select(counter => Frame(int.Parse(counter), counter))]);
        // Waits for the confirmations, not the messages, because a row may deliver none.
        // Duplicates and frames that are ahead are confirmed too.
        Host.RunUntil(() => Heard.Length == counters.Length);
        Host.RunFrames(2);

        Assert.That(TakeHappened(), Is.EqualTo(delivered));
        Assert.That(Heard, Is.EqualTo(counters.Select(counter => JSON.ToJSON(new AckMsg { Counter = $"0000000{counter}" }))));
    }

    [Test]
    public void Frames_from_before_the_match_come_first()
    {
        Open(Frame(0, "early"), Frame(1, "too"));
        Say(Frame(2, "late"));
        Host.RunUntil(() => Happened.Count == 3);
        Assert.That(TakeHappened(), Is.EqualTo("early, too, late"));
    }

    /// <summary>
    /// Among these are a frame too short for its counter, a negative counter, a confirmation of a
    /// number that was never sent, and a repeated 0 whose unreadable body must not matter, as 0 has
    /// been dealt with.
    /// </summary>
    [TestCase("12")]
    [TestCase("")]
    [TestCase("<!DOCTYPE html>")]
    [TestCase("-0000001{}")]
    [TestCase("99999999{}")]
    [TestCase("2147483648{}")]
    [TestCase("90000000")]
    [TestCase("91000000{}")]
    [TestCase("""91000000{"name":"AckMsg","value":{"counter":"77"}}""")]
    [TestCase("00000000no longer wanted")]
    public void Hostile_frames_neither_stop_nor_move_the_match(string frame)
    {
        Open(Frame(0, "first"));
        Say(frame, frame, Frame(1, "second"));
        Host.RunUntil(() => Happened.Count == 2);
        // Leaves time for a late reaction, such as a reload, to show up in Happened.
        Host.RunSeconds(10);
        Assert.That(TakeHappened(), Is.EqualTo("first, second"));
    }

    [Test]
    public void A_message_that_nobody_knows_only_uses_up_its_number()
    {
        Open(Frame(0, "first"), """00000001{"name":"FromTheFuture","value":{}}""", Frame(2, "second"));
        // The second message can arrive only if number 1 counts as done, since 2 would otherwise
        // be held back.
        Host.RunUntil(() => Happened.Count == 2);
    }

    [Test]
    public void A_message_that_cant_be_read_brings_a_new_table_when_its_turn_comes()
    {
        // Number 2 is cut off in the middle of its JSON, but as 1 is missing it only waits. Once 1
        // has come, 2 is due and brings the reload, and 3 is not delivered.
        Open(Frame(0, "first"), "00000002{\"na", Frame(3, "fourth"));
        Host.RunSeconds(1);
        Assert.That(TakeHappened(), Is.EqualTo("first"));

        Say(Frame(1, "second"));
        Host.RunUntil(() => Happened.Contains("reload"));
        Assert.That(TakeHappened(), Is.EqualTo("second, reload"));
        Assert.That(Logged, Has.One.Contains("Message 2 of the match can't be read"));
    }

    /// <summary>
    /// After frame 0, number 1 is the next in turn and 0 a repetition that would be dropped if it
    /// were an ordinary message.
    /// </summary>
    [TestCase(1)]
    [TestCase(0)]
    public void A_refusal_brings_a_new_table_whatever_its_number(int counter)
    {
        Open(Frame(0, "first"));
        Say($"{counter:D8}{JSON.ToJSON(new JoinGameError { Error = "Who are you?" })}", Frame(2, "never"));
        Host.RunUntil(() => Happened.Contains("reload"));
        Host.RunSeconds(20);
        Assert.That(TakeHappened(), Is.EqualTo("first, reload"));
        Assert.That(Connections, Is.EqualTo(1));
    }

    [Test]
    public void Only_what_concerns_the_match_is_numbered_and_sent_again_until_it_is_confirmed()
    {
        Open();
        Match.Write(new ResignPBMGame(null));
        for (var line = 1; line <= 11; line++)
            Match.Write(new AddGameChat { Message = new GameChatMessage { Message = $"{line}" } });
        Host.RunUntil(() => Heard.Length == 12);
        // The resignation goes out as bare JSON without a counter, so the chat lines are numbered
        // from 1.
        Assert.That(Heard[0], Does.StartWith("{"));
        string[] numbered = [.. Heard[1..]];
        Assert.That(numbered.Select(frame => frame[..8]), Is.EqualTo(Enumerable.Range(1, 11).Select(number => $"{number:D8}")));

        // "4" lacks the leading zeros and confirms nothing. Of the eleven numbered frames only 3
        // is settled, so the next connection hears the rejoin message and ten frames, 11 in all.
        Say(Confirmation("00000003"), Confirmation("4"));
        // The confirmations must be taken in before the cut, or 3 would be sent again as well.
        Host.RunFrames(5);
        Cut();
        Host.RunUntil(() => Connections == 2 && Heard.Length == 11);

        Assert.That(JSON.Deserialize(Heard[0]) is ReJoinGameSession { FastReconnect: true });
        Assert.That(Heard[1..], Is.EqualTo(numbered.Where(frame => !frame.StartsWith("00000003"))));
    }

    private static string Confirmation(string counter) => $"91000000{JSON.ToJSON(new AckMsg { Counter = counter })}";
}
