/*
 * Checks which messages SimpleGameMessageQueue keeps and when it takes a game for completed.
 * Observe names the game whose messages are let in. MatchFound for another game empties the queue,
 * and Observe for another game resets the completed mark.
 */
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using vorn.match;
using zyv.core.matchmaking.messages.incoming;

namespace Tests.match.intake;

public sealed class SimpleGameMessageQueueTests : ClientTest
{
    private readonly GameID game = new();

    [Test]
    public void Only_messages_of_the_observed_game_are_kept_and_only_until_another_game_is_found()
    {
        var queue = Managers.Add(new SimpleGameMessageQueue());
        GameMessage[] sent = [new Shuffled { GameID = game }, new Shuffled { GameID = new() }, new EntityAdded { GameID = game }, new EntityMoved { GameID = game }];
        queue.Observe(game);
        Array.ForEach(sent, queue.Enqueue);

        queue.MatchFound(new MatchFound { GameID = game });
        // Going by the result, the messages for which the condition holds stay. Of the three let
        // in, the EntityAdded goes, and the Shuffled and the EntityMoved remain.
        queue.RemoveWhere(message => message is not EntityAdded);
        Assert.That((queue.Count, queue.Dequeue()), Is.EqualTo((2, sent[0])));

        queue.MatchFound(new MatchFound { GameID = new() });
        Assert.That(queue.Count, Is.Zero);
        Assert.That(() => queue.Enqueue(new Shuffled()), Throws.InvalidOperationException.With.Message.StartsWith("GameID is null"));
    }

    [Test]
    public void Results_in_a_sequence_message_complete_the_game_until_the_next_is_observed()
    {
        var queue = Managers.Add(new SimpleGameMessageQueue());
        var results = new ZOVGameResults { GameID = game };
        queue.Observe(game);
        // Bare results don't complete the game; the same results inside a SequenceMessage do.
        queue.Enqueue(results);
        Assert.That(queue.GameCompletedRcvd, Is.False);

        queue.Enqueue(new SequenceMessage(null, results));
        // Empties the queue, as no message meets the condition, and shows that the completed mark
        // doesn't depend on the results still waiting.
        queue.RemoveWhere(_ => false);
        Assert.That(queue.GameCompletedRcvd);

        queue.Observe(new GameID());
        Assert.That(queue.GameCompletedRcvd, Is.False);
    }
}
