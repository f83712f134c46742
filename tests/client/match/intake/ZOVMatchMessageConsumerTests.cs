/*
 * Checks how the message consumer feeds queued messages to the mirror, and how it handles
 * suspension, failures, foreign games and early leaving. ComeToTheFirstChoice starts a real match
 * and waits for its first choice; after that Send puts messages on the session's offline road as
 * if the rules had sent them. Move makes a message that takes one of three noted deck cards to the
 * decree, and CardsMoved counts how many of them arrived. KeepTableBusy blocks the command queue
 * so that later messages have to wait.
 */
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using vorn.match;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.messages;
using zyv.core.match.messages.incoming;
using zyv.core.session;

namespace Tests.match.intake;

/// <summary>The first choice of a game is open, and the tests speak for the rules.</summary>
public sealed class ZOVMatchMessageConsumerTests : IntakeTest
{
    private EntityComponent[] cards = [];
    private bool isTableBusy;

    private MatchCommandQueue Commands => Services.Get<MatchCommandQueue>()!;

    /// <summary>
    /// Counts just the three noted cards, so a card that the deal itself put on the decree doesn't
    /// matter.
    /// </summary>
    private int CardsMoved => cards.Count(card => card.Parent == Mirror.Decree);

    [SetUp]
    public void ComeToTheFirstChoice()
    {
        Start(TricksTable.Deal("K4 B2", "K8 M1", people: 1, matchType: "Solo"));
        Host.RunUntil(() => Choices.CurrentChoice is not null);
        cards = [.. Mirror.Deck.Children.Take(3)];
    }

    [Test]
    public void What_takes_no_time_is_fed_in_one_frame_but_never_while_suspended()
    {
        Consumer.Suspend();
        Send(Move(0), Move(1), Move(2));
        Host.RunFrames(3);
        Assert.That((CardsMoved, Messages.Count), Is.EqualTo((0, 3)));

        Consumer.Resume();
        Host.RunFrames();
        // All three arrive in the single frame after Resume, and in the order in which they were
        // sent.
        Assert.That(Mirror.Decree.Children.TakeLast(3), Is.EqualTo(cards));
    }

    [Test]
    public void The_end_of_a_choice_waits_for_the_sequence_before_it()
    {
        KeepTableBusy();
        Send(Move(0), new SequenceMessage(null, new Networking.selection.messages.outgoing.SelectionFinished { GameID = Messages.GameID }));
        // The blocked queue holds the move back, and the end of the choice behind it too, so the
        // offer is still open after five frames.
        Host.RunFrames(5);
        Assert.That(Choices.CurrentOffer, Is.Not.Null);

        isTableBusy = false;
        Host.RunFrames(3);
        Assert.That((CardsMoved, Choices.CurrentOffer is null), Is.EqualTo((1, true)));
    }

    [Test]
    public void A_message_that_fails_is_logged_and_the_next_has_its_turn()
    {
        var game = Messages.GameID;
        // Two of the four are bad: a stop without a start, and a GamePaused outside a
        // SequenceMessage. Both moves around them still arrive, hence the count of 2.
        Send(new SequenceMessage(null, new StopSequence { GameID = game, Name = "Stray" }), Move(0), new GamePaused { GameID = game }, Move(1));
        Host.RunFrames();

        Assert.That(CardsMoved, Is.EqualTo(2));
        Assert.That(Complaints, Has.Some.Contains("no sequences in progress").And.Some.Contains("Expected a SequenceMessage but got a"));
    }

    [Test]
    public void Only_the_observed_game_is_heard_and_only_its_first_state_makes_a_mirror()
    {
        var (mirror, game) = (Mirror, Messages.GameID);
        Send(new PlayerStillInGame { GameID = game }, new SequenceMessage(null, new SerializedGameState { GameID = new GameID() }));

        // No frame has run since Send, so a count of 0 means that neither message was queued at
        // all, not that they were consumed.
        Assert.That((Messages.Count, Messages.GameID, Mirror), Is.EqualTo((0, game, mirror)));
        Assert.That(Complaints.Single(), Does.Contain("Received unexpected game message"));
    }

    [Test]
    public void Leaving_early_drops_all_but_the_end_of_the_game_and_blocks_nothing()
    {
        KeepTableBusy();
        Send(Move(0), Move(1), new GameEnded { GameID = Messages.GameID }, Move(2));
        Host.RunFrames();

        // The table is still busy here, so the blocking command would never finish by itself. That
        // the consumer is idle a frame later shows that it was dropped, not waited for.
        Consumer.TerminateEarly();
        Assert.That(Commands.Count, Is.Zero);
        // Even the move sent after GameEnded is gone; the end of the game is the single message
        // kept.
        Assert.That(Messages.Count, Is.EqualTo(1));
        Assert.That(Messages.Dequeue(), Is.InstanceOf<GameEnded>());

        Host.RunFrames();
        Assert.That((Consumer.IsIdle, CardsMoved), Is.EqualTo((true, 0)));
    }

    private static void Send(params ZYVEvent[] messages) =>
        Array.ForEach(messages, message => SessionProvider.Find().DispatchOfflineMessage(message, sanitize: false));

    /// <summary>
    /// Position 99 lies beyond the last child, so each card lands at the end and the moves keep
    /// their order.
    /// </summary>
    private SequenceMessage Move(int card) =>
        new(null, new EntityMoved { GameID = Messages.GameID, EntityID = cards[card].EntityID, DestinationID = Mirror.Decree.EntityID, PositionInParent = 99 });

    private void KeepTableBusy()
    {
        isTableBusy = true;
        Commands.Enqueue(new Until(() => !isTableBusy));
    }
}
