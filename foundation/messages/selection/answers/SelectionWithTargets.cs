/*
 * Pairs a chosen entity with the responses to its steps and takes game and counter from the
 * request, which ties the answer to it. The outer class is the message itself; it creates the
 * inner EntityIDTargetResponses only when there is an entity.
 */
using Networking.selection.targetresponse;
using Utils;
using Vesk.json;
using Vesk.utils.ids;

namespace Networking.selection.messages.outgoing;

/// <summary>Answers a <see cref="SelectionWithTargetsRequired"/>. Without a selection the player passes.</summary>
[ZyvJsonMessage]
public class SelectionWithTargets : ISelectionCounter
{
    [JsonName("gameID")] public GameID? gameID;
    [JsonName("selection")] public EntityIDTargetResponses? selection;
    [JsonName("counter")] public int counter;

    public SelectionWithTargets() { }

    public SelectionWithTargets(SelectionMessage message, EntityID? entityID, IEnumerable<TargetResponse>? targetResponses)
    {
        gameID = message.GameID;
        // With no entity the responses are dropped, even if some were given, because only a null
        // selection passes.
        selection = entityID is null ? null : new EntityIDTargetResponses(entityID, targetResponses);
        counter = message.Counter;
    }

    public int GetCounter() => counter;

    public override string ToString() => $"[SelectionWithTargets] Counter {counter}, Selection {selection}";
}

/// <summary>The chosen entity with one answer for each of its steps.</summary>
public class EntityIDTargetResponses
{
    [JsonName("entityID")] public EntityID? entityID;
    [JsonName("targetResponses")] public TargetResponse[] targetResponses;

    /// <summary>For the reader, who fills the members afterwards.</summary>
    private EntityIDTargetResponses() => targetResponses = [];

    public EntityIDTargetResponses(EntityID? entityID, IEnumerable<TargetResponse>? targetResponses)
    {
        this.entityID = entityID;
        // The copy runs a lazy query once and keeps later changes to the caller's collection out.
        // Null becomes an empty array, since ToString reads its Length.
        this.targetResponses = targetResponses?.ToArray() ?? [];
    }

    public override string ToString() =>
        $"[EntityIDTargetResponses count: {targetResponses.Length} responses: {StringUtil.JoinString(targetResponses, ", ")}]";
}
