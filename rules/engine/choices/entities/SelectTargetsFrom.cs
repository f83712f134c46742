using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.actions;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>
/// Asks with an offer that the caller has built, and hands on the whole answer: whom the player chose, with the response
/// to each step.
/// </summary>
/// <param name="ignoreFirst">Together with <paramref name="forced"/> it keeps the player from taking back the first step.</param>
public sealed class SelectTargetsFrom(
    Dictionary<EntityID, TargetInformation[]> fromTargets, Match m, bool waitForResponse, bool forced, bool ignoreFirst)
    : TargetPicker<EntityIDTargetResponses>(m, waitForResponse)
{
    private EntityID? selectionSourceID;

    /// <summary>All that were chosen, whatever the step. Every response must be a list of entities.</summary>
    public IEnumerable<EntityID> SelectedTargets =>
        targets.SelectMany(answer => answer.targetResponses).SelectMany(response => ((EntityListTargetResponse)response).EntityList);

    public SelectTargetsFrom WithSource(EntityID eid)
    {
        selectionSourceID = eid;
        return this;
    }

    public override SelectionMessage GetSelectionMessage() => new SelectionWithTargetsRequired
    {
        TargetMap = fromTargets,
        SourceID = selectionSourceID ?? context.Source.EntityID,
        TargetType = Kind,
        Prompt = Prompt,
        Forced = forced,
        SelectionParams = [],
        Counter = TakeSelectionCounter(),
        IgnoreFirst = ignoreFirst,
    };

    protected override IEnumerable<Action> pickTargets()
    {
        yield return Ask(GetSelectionMessage(), waitForResponse);
    }

    protected override IEnumerable<EntityIDTargetResponses> ParseResponse(object? response) => ChoiceOf(response);

    internal static EntityIDTargetResponses[] ChoiceOf(object? response) =>
        response is SelectionWithTargets { selection: { } chosen } ? [chosen] : [];

    /// <summary>
    /// Whom the answer in the context chose, with the entities of the first step that still exist and are of that class.
    /// </summary>
    public static (Entity Source, IEnumerable<T> Targets)? GetEntityTargets<T>(Match match, Context context)
    {
        var answer = context.GetTarget<EntityIDTargetResponses>();
        if (answer.entityID is null
            || !match.Entities.TryGetValue(answer.entityID, out var source)
            || answer.targetResponses is not [EntityListTargetResponse first, ..])
            return null;

        return (source, first.EntityList.Select(match.Entities.GetValueOrDefault).OfType<T>());
    }
}
