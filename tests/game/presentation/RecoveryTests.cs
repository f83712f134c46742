/*
 * Disturbs a recorded match on its way, by missing paths, unknown IDs, a throwing command or
 * cleared views, and lets PlayToTheEnd check that mirror and piles still come out right.
 * EnqueueUpTo remembers how far it got, so PlayToTheEnd adds only what is left. A warning or error
 * fails the test unless it is passed as a complaint.
 */
using marro;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.sequence;

namespace Tests;

/// <summary>Whatever goes wrong, the rest of the match is played correctly.</summary>
public class RecoveryTests : PlainTableTest
{
    [Test]
    public void Without_any_path_cards_are_placed_at_once()
    {
        Lay(MatchKind.ChangingHand, hasPaths: false);

        // No frame runs before the assertion, so the whole match must pass within these calls to
        // Enqueue.
        EnqueueUpTo();

        Assert.That((Queue.Active, IsFlying), Is.EqualTo((false, false)));
        PlayToTheEnd("Could not find match");
    }

    [Test]
    public void Messages_about_an_unknown_entity_are_only_logged()
    {
        BeginTheDeal();
        var (hand, card) = (Mirror.GetPlayerPile(0, "Hand")!.EntityID, Mirror.GetPlaymatPile("Deck")!.Children[0].EntityID);
        var change = Match.Sequences.SelectMany(RecordedMatch.MessagesOf).OfType<AttributeModified>().First().Attribute;

        Queue.Enqueue(CommandFor(new SequenceElement(new AttributeModified { EntityID = new(), Attribute = change })));
        Queue.Enqueue(CommandFor(new SequenceElement(new EntityMoved { EntityID = new(), DestinationID = hand })));
        Queue.Enqueue(CommandFor(new SequenceElement(new EntityMoved { EntityID = card, DestinationID = new() })));

        // Complaints are compared in order and without repeats: the attribute's comes first, and
        // both failed moves count as one.
        PlayToTheEnd("Cannot modify attribute", nameof(KeyNotFoundException));
    }

    [Test]
    public void A_command_that_throws_costs_its_sequence_no_move()
    {
        Lay(MatchKind.ChangingHand);
        var sorting = Match.IndexOf("SortHand");
        EnqueueUpTo(sorting);

        // Turns [a, b, c] into [a, Fail, b, c]; CheckAfter then disagrees if the moves behind the
        // failure are lost.
        EnqueueUpTo(sorting + 1, sequence =>
            new ObelGenericSequence(SequenceID.Empty, sequence.Name, [sequence.Sequence[0], new AtomicAction(Fail), .. sequence.Sequence.Skip(1)]));

        PlayToTheEnd("A broken command.");

        static void Fail() => throw new InvalidOperationException("A broken command.");
    }

    [Test]
    public void The_views_may_be_cleared_and_bound_anew_in_any_frame([Values] MatchKind kind)
    {
        Lay(kind);
        EnqueueUpTo();

        var inFlight = 0;
        // Waits 1, 2, up to 11 frames and then 1 again, so the interruptions hit different phases
        // of a flight.
        for (var frames = 1; Queue.Active; frames = frames % 11 + 1)
        {
            Host.RunFrames(frames);
            inFlight += IsFlying ? 1 : 0;
            Views.Clear();
            Views.OnDeserialize();
        }

        Assert.That(inFlight, Is.GreaterThan(20));
        PlayToTheEnd();
    }

    [Test]
    public void A_sequence_ends_although_its_table_is_cleared_under_it()
    {
        Lay(MatchKind.AgainstTheComputer);
        var trick = Match.IndexOf("AssignTricksWinner");
        SkipTo(trick);
        // Rebinding belongs to the queued command, so it comes before CheckAfter compares the
        // piles with the mirror.
        EnqueueUpTo(trick + 1, sequence => new ExecuteSerial(sequence, new AtomicAction(Views.OnDeserialize)));
        Host.RunFrames(2);
        Assert.That(IsFlying);

        Views.Clear();
        Host.RunFrames(3);

        Assert.That((Queue.Active, IsFlying), Is.EqualTo((false, false)));
        PlayToTheEnd();
    }

    private void BeginTheDeal()
    {
        Lay(MatchKind.AgainstTheComputer);
        // The end is exclusive: five moving sequences are enqueued, and the sixth stays out.
        EnqueueUpTo(Match.Moves()[5]);
        Host.RunFrames(3);
        Assert.That(IsFlying);
    }
}
