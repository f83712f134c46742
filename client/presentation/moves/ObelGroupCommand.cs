using System.Collections;
using marro.drisk;
using marro.sequences;
using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.data;

namespace marro;

/// <summary>
/// Shows a run of moves or introductions between the same two piles. A sequence gathers their entities into it, and applies them to
/// the mirror before it runs; only then does it look for the views.
/// </summary>
public partial class ObelGroupCommand : FlightCommand, ISequenceAttributeHandler
{
    private readonly List<(EntityID Entity, int Slot)> entityIDsAndSlots = [];
    private readonly Entities entities = Finder.FindOrThrow<EntitiesProvider>().Entities;
    private readonly ViewManager viewManager = Finder.FindOrThrow<ViewManager>();
    private readonly EntityID? startId;
    private readonly EntityID? destId;
    private Dictionary<EntityID, EntityID> sourceRemaps = [];
    private Dictionary<EntityID, EntityID> destinationRemaps = [];
    private Dictionary<EntityID, string> seqNameRemaps = [];

    /// <param name="startId">By the two ids, a pile that has no view yet is looked for again when the group runs.</param>
    public ObelGroupCommand(string sequenceName, ContainerView? start, ContainerView? dest, EntityID? startId, EntityID? destId)
    {
        if (!start.IsLive())
            Log.Warning($"Start pile is null for sequence '{sequenceName}'");
        if (!dest.IsLive())
            Log.Error($"Destination pile is null for sequence '{sequenceName}'");
        (this.startId, this.destId) = (startId, destId);
        context = createMoveContext(sequenceName, start.OrNone(), dest.OrNone());
    }

    public MoveContext Context => context;

    /// <summary>The cards come from nowhere, or from a pile that isn't shown.</summary>
    public bool IsIntroduce => context.start is null;

    public int entityCount => entityIDsAndSlots.Count;

    public EntityComponent? StartingPile() => context.start?.data;

    public EntityComponent? DestinationPile() => context.dest?.data;

    /// <param name="positionInParent">A negative one means the number of entities that it has so far.</param>
    public void AddToCommand(EntityID entityID, int positionInParent) =>
        entityIDsAndSlots.Add((entityID, positionInParent < 0 ? entityCount : positionInParent));

    public bool IsMoveFor(EntityID entityID) => entityIDsAndSlots.Exists(entry => entry.Entity == entityID);

    /// <summary>A sequence may let a card fly from or to another entity's view than its piles, or along another sequence's path.</summary>
    public virtual void HandleAttributes(string sequenceName, IHasAttributes? attributes)
    {
        sourceRemaps = attributes?.GetAttribute(CoreAttributes.AnimationSourceOverrides)?.Value ?? [];
        destinationRemaps = attributes?.GetAttribute(CoreAttributes.AnimationDestinationOverrides)?.Value ?? [];
        seqNameRemaps = attributes?.GetAttribute(CoreAttributes.VfxSequenceNameOverrides)?.Value ?? [];
    }

    public override string ToString() => $"[SkarnObelGroupCommand {context.sequenceName} {context.views.Count}]";

    internal override void OnLanded(Flight flight)
    {
        flight.End();
        LayOutDestination();
    }

    protected override IEnumerator execute()
    {
        (context.start, context.dest) = (PresentView(context.start, startId), PresentView(context.dest, destId));
        if (context.dest is null)
        {
            DiscardViews();
        }
        else
        {
            foreach (var wait in SendCardsOff())
                yield return wait;
        }

        foreach (var wait in CloseGaps())
            yield return wait;
        foreach (var wait in waitForMovesToFinish())
            yield return wait;
        LayOutDestination();
    }

    protected virtual MoveContext createMoveContext(string sequenceName, ContainerView? start, ContainerView? dest) =>
        new([], [], start, dest) { sequenceName = sequenceName, newSize = dest?.views.Count ?? 0 };

    /// <summary>Called with each card just before its flight.</summary>
    protected virtual void updateContextForUnit(UnitView unit) { }

    private IEnumerator SendCardsOff()
    {
        try
        {
            GatherViews();
            BeginBoarding(changesOrder: true);
            if (flights.Count == 0)
                yield break;

            viewManager.AddPathToContext(context);
            foreach (var wait in Destination.OnPrepareToReceiveEntities(context))
                yield return wait;
            initializePositions();

            for (var i = 0; i < flights.Count; i++)
            {
                if (!Launch(i))
                    continue;
                foreach (var wait in waitForStagger())
                    yield return wait;
            }
        }
        finally
        {
            EndBoarding();
        }
    }

    private bool Launch(int index)
    {
        if (!TakeTurn(index))
            return false;

        var view = context.views[index];
        var (from, to) = (AnchorFor(view, sourceRemaps), AnchorFor(view, destinationRemaps));
        var route = RouteToSlot(index) with { From = from, IsRequestedByPath = true };
        updateContextForUnit(view);
        flights[index].TakeOff(to is { } anchor ? route with { To = anchor, Pile = null } : route);
        return true;
    }

    private Spot? AnchorFor(UnitView card, Dictionary<EntityID, EntityID> remaps)
    {
        if (card.EntityId() is not { } id || !remaps.TryGetValue(id, out var other))
            return null;
        var view = viewManager.ViewFor(other);
        return Spot.On(view.Get<IEntityFXLocator>()?.GetFXTransform(context.sequenceName).OrNone() ?? view.t);
    }
}
