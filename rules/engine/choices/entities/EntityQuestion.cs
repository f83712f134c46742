using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.actions;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>Asks a player for entities out of one offer.</summary>
/// <param name="forced">Whether the player must choose something.</param>
/// <param name="autoForceOuter">Whether the client may not go back behind the choice.</param>
/// <param name="targetEntity">Under whom the client files the offer; the player who is asked, unless given.</param>
/// <param name="sendSelectionFinished">Whether the client is told once the answer is there.</param>
public abstract class EntityQuestion(
    Match m, bool forced, bool autoForceOuter, Entity? targetEntity, bool sendSelectionFinished, bool waitForResponse)
    : TargetPicker<Entity>(m, waitForResponse)
{
    protected readonly bool forced = forced;
    protected bool sendSelectionFinished = sendSelectionFinished;

    /// <summary>On whose behalf the rules ask; on that of the context's source, unless set.</summary>
    protected EntityID? selectionSource;

    protected override Action? onSelectionMade => sendSelectionFinished && Match.HasAudience
        ? new SelectionFinished().SendTo(context, Match, waitForResponse: false)
        : null;

    /// <summary>Asks and waits, whatever the picker was told about waiting.</summary>
    protected Action Ask(TargetInformation offer)
    {
        var source = CurrentContext!.Source;
        return Ask(new SelectionWithTargetsRequired
        {
            Counter = TakeSelectionCounter(),
            IgnoreFirst = true,
            TargetMap = { [(targetEntity ?? source.OwningPlayer ?? source).EntityID] = [offer] },
            TargetType = Kind,
            Prompt = Prompt,
            Forced = autoForceOuter,
            SourceID = selectionSource ?? source.EntityID,
            Attributes = attributes,
        });
    }

    protected override IEnumerable<Entity> ParseResponse(object? response) =>
        response is SelectionWithTargets { selection.targetResponses: [EntityListTargetResponse { EntityList: { } chosen }, ..] }
            ? Find(chosen)
            : [];

    /// <summary>The entities of these identifiers, without those that have left the match meanwhile.</summary>
    protected IEnumerable<Entity> Find(EntityID[] ids)
    {
        foreach (var id in ids)
        {
            if (Entities.TryGetValue(id, out var entity))
                yield return entity;
        }
    }
}
