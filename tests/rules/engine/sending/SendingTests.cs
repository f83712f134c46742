/*
 * Checks what leaves a match when actions send messages: how they are wrapped, addressed and
 * bracketed as sequences, what a snapshot holds, and what is kept back while a player reconnects.
 * Each test plays actions on a new TestMatch and reads its Sent list, which shows messages without
 * their wrapper. The last test looks at ValueCopy alone.
 */
using Networking.selection.messages;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.messages.timer;

namespace Tests.Sending;

public class SendingTests
{
    private TestMatch match = null!;

    [SetUp]
    public void MakeMatch() => match = new TestMatch();

    [Test]
    public void Only_messages_of_the_game_are_stamped_and_wrapped()
    {
        var sent = new List<ZYVEvent>();
        var (ofTheGame, other) = (new Shuffled(), new HideTimer());
        // A dispatcher of its own shows the messages as they go out, SequenceMessage included.
        match.SetMessageDispatcher((_, message) => sent.Add(message));

        match.Play([ofTheGame.Send(match), other.Send(match)]);

        // The very object that was sent gets the game's ID and goes into the wrapper, not a copy.
        Assert.That(((SequenceMessage)sent[0]).Msg, Is.SameAs(ofTheGame));
        Assert.That(ofTheGame.GameID, Is.EqualTo(match.GameID));
        Assert.That(sent[1], Is.SameAs(other));
    }

    [Test]
    public void A_sequence_is_a_new_one_at_each_run()
    {
        var deal = new SequenceAction("Deal", match, new Shuffled().Send(match));

        // The same action object runs twice, so its sequence ID has to be made at each run. An ID
        // made in the constructor would appear twice and fail Unique.
        match.Play([deal, deal]);

        Assert.That(match.Sent.Take(3).Select(sent => sent.Message.GetType()),
            Is.EqualTo([typeof(StartSequence), typeof(Shuffled), typeof(StopSequence)]));
        Assert.That(match.SentOf<StartSequence>().Select(start => start.SequenceID),
            Is.Unique.And.EqualTo(match.SentOf<StopSequence>().Select(stop => stop.SequenceID)));
    }

    [Test]
    public void A_wrapper_for_one_player_addresses_its_ends_and_leaves_the_rest_to_the_action()
    {
        var player = match.Seat();

        match.Play(new Shuffled().Send(match).WrapInSequence("Peek").Has(JYAttributes.Level, 3).ForPlayer(player));

        // ForPlayer addresses only the start and the stop. The Shuffled between them still goes to
        // everyone, as its own Send says.
        Assert.That(match.Sent.Select(sent => sent.To), Is.EqualTo([player.AccountID, null, player.AccountID]));
        Assert.That(match.SentOf<StartSequence>().Single().Attributes!.GetAttributeValue(JYAttributes.Level, 0), Is.EqualTo(3));
    }

    [Test]
    public void A_snapshot_keeps_the_state_of_its_moment()
    {
        match.Play([
            new ChangeAttribute<int?>(JYAttributes.Points, 1, match),
            new SerializeGameState(match.Playmat, [], match),
            new ChangeAttribute<int?>(JYAttributes.Points, 2, match),
        ]);

        var state = match.SentOf<SerializedGameState>().Single();
        // Points is 2 on the playmat by now. A snapshot that shared its attributes with the
        // playmat would show 2 as well.
        Assert.That(state.Entities!.Attributes!.GetAttributeValue(JYAttributes.Points, 0), Is.EqualTo(1));
    }

    [Test]
    public void While_a_player_comes_back_nothing_leaves_but_the_answer_is_awaited()
    {
        match.reconnectingPlayer = true;

        match.Play([new Shuffled().Send(match), new IntChoiceRequired { Counter = 12 }.SendTo(match, match.Seat())]);

        // The request isn't sent, but counter 12 is registered, so the rules stop there and can
        // take an answer.
        Assert.That((match.Sent.Count, match.HasPendingResponse(12)), Is.EqualTo((0, true)));
    }

    /// <summary>
    /// The copy goes by way of text, and nothing in it says Circle. Shape is abstract and can't be
    /// built in its place, so the call must throw rather than return something without content.
    /// </summary>
    [Test]
    public void A_value_whose_text_does_not_tell_its_class_is_an_error_and_no_empty_copy() =>
        Assert.That(() => ValueCopy<Shape>.Of(new Circle()), Throws.InvalidOperationException);

    private abstract class Shape;

    private sealed class Circle : Shape;
}
