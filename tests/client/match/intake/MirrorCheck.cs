using Stage;
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;
using zyv.core.match.sequence;
using zyv.core.session;

namespace Tests;

/// <summary>
/// Holds the mirror against the rules after every sequence of every offline match of a host. The rules run ahead of the table,
/// so their state is noted as each sequence is sent, and compared once that sequence has been played.
/// </summary>
/// <remarks>
/// Make it before a match starts, and keep hold of it: the session hub doesn't. It asserts nothing, so that benchmarks can use it too.
/// </remarks>
internal sealed class MirrorCheck
{
    private const int Place = -1;

    private readonly Queue<Snapshot> unplayed = new();
    private ZOVMatchMessageConsumer? consumer;
    private Snapshot? lastPlayed;
    private int openSequences;
    private bool isFollowing;

    public MirrorCheck() => SessionProvider.Find().AddListener<SequenceMessage>(NoteRules);

    /// <summary>The first that was found. None while all is well.</summary>
    public string? Disagreement { get; private set; }

    /// <summary>After how many sequences it has compared.</summary>
    public int Comparisons { get; private set; }

    /// <summary>A sequence is compared as the next begins. Call this for the last one, when the table has shown all there is.</summary>
    public void CompareAtRest()
    {
        if (isFollowing && consumer is { IsDestroyed: false, IsIdle: true })
            Compare();
    }

    /// <summary>Before a match is left or given up, which drops what is still to be shown. The next match is followed again.</summary>
    public void LetGo()
    {
        (isFollowing, lastPlayed, openSequences) = (false, null, 0);
        unplayed.Clear();

        // It would keep its whole table in memory.
        consumer = consumer.OrNone();
    }

    /// <summary>For rules that run elsewhere, while they and the table stand still.</summary>
    /// <returns>The first difference, if there is one.</returns>
    public static string? Compare(SerializedEntity rules)
    {
        Snapshot snapshot = new("at rest");
        Describe(rules, snapshot, 0);
        return Compare(snapshot);
    }

    private void NoteRules(SequenceMessage message)
    {
        if (message.Msg is SerializedGameState && Finder.FindOrThrow<ZOVMatchMessageConsumer>() is var current && current != consumer)
        {
            LetGo();
            (consumer, isFollowing) = (current, true);
            consumer.SequenceGenerated += BeforePlaying;
        }
        if (!isFollowing)
            return;

        openSequences += message.Msg switch { StartSequence => 1, StopSequence => -1, _ => 0 };
        if (openSequences > 0)
            return;
        Snapshot snapshot = new((message.Msg as StopSequence)?.Name ?? $"{message.Msg?.GetType().Name}");
        Describe(Finder.FindOrThrow<VeskMatch>().Match!.Playmat.Serialize(), snapshot, 0);
        unplayed.Enqueue(snapshot);
    }

    private void BeforePlaying(SequenceElement _)
    {
        if (!isFollowing)
            return;
        Compare();
        lastPlayed = unplayed.Dequeue();
    }

    private void Compare()
    {
        if (lastPlayed is not { } rules || Disagreement is not null)
            return;
        lastPlayed = null;
        Comparisons++;

        if (Compare(rules) is { } difference)
            Disagreement = $"After sequence {Comparisons}, {rules.After}, {difference}";
    }

    private static string? Compare(Snapshot rules)
    {
        var entities = EntitiesProvider.Find().Entities;
        Snapshot mirror = new(rules.After);
        Describe(Serialize(entities.Playmat!), mirror, 0);
        foreach (var fact in rules.Keys.Concat(mirror.Keys).Where(fact => !Equals(rules.GetValueOrDefault(fact), mirror.GetValueOrDefault(fact))).Take(1))
        {
            var entity = entities.TryGetValue(fact.Entity, out var known) ? known.GetPath() : $"{fact.Entity}";
            return $"{entity} has {(fact.Key == Place ? "the place" : $"for attribute {fact.Key}")} "
                + $"'{mirror.GetValueOrDefault(fact)}' in the mirror and '{rules.GetValueOrDefault(fact)}' in the rules.";
        }
        return null;
    }

    private static SerializedEntity Serialize(EntityComponent entity) => new()
    {
        EntityID = entity.EntityID, EntityName = entity.EntityName, ParentID = entity.Parent?.EntityID, Attributes = entity,
        Children = [.. entity.Children.Select(Serialize)],
    };

    /// <summary>Without what the rules keep to themselves: the order of the deck, and the next counter.</summary>
    private static void Describe(SerializedEntity entity, Snapshot facts, int position)
    {
        facts[(entity.EntityID!, Place)] = (entity.ParentID, position);
        foreach (var attribute in entity.Attributes!)
        {
            if (attribute.Value is { } value && attribute.Name != JYAttributes.SelectionCounter.Key)
                facts[(entity.EntityID!, attribute.Name)] = value is ValueType or string or TypedID ? value : JSON.ToJSON(value);
        }
        foreach (var (index, child) in entity.Children!.Index())
            Describe(child, facts, entity.EntityName == "Deck" ? 0 : index);
    }

    /// <summary>For each entity its place and its attributes, as values that no later rule can change.</summary>
    private sealed class Snapshot(string after) : Dictionary<(EntityID Entity, int Key), object>
    {
        public string After => after;
    }
}
