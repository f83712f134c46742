using ravirorade.match.hints;
using ravirorade.match.selection;
using Stage.Events;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.match.input;

/// <summary>Knows the one target on which the open offer takes a card, and hints its pile while a card is dragged, and over it.</summary>
public sealed class DragTargetManager : VersionedView<ZOVSelectionResponder>
{
    private readonly Dictionary<EntityID, IDragTarget> registeredDragTargets = [];
    private readonly List<PointerHit> hits = [];
    private ZOVHintManager hinter = null!;
    private IDragTarget? defaultDragTarget;
    private bool showsDrag;

    /// <summary>The one that the offer names, or else the default.</summary>
    public IDragTarget? currentDragTarget { get; private set; }

    /// <summary>The current target while an offer is open.</summary>
    public IDragTarget? OfferedTarget { get; private set; }

    public override void OnStarted()
    {
        Model = Finder.FindOrThrow<ZOVSelectionResponder>();
        Finder.FindOrThrow(out hinter);
        base.OnStarted();
    }

    public override void EveryFrame()
    {
        base.EveryFrame();
        var isDragging = DraggableCard.CurrentlyDraggedCard is not null;
        if (isDragging == showsDrag)
            return;
        Hint(ZOVHintFlavors.Drag, showsDrag = isDragging);
        if (!isDragging)
            Hint(ZOVHintFlavors.Drop, false);
    }

    /// <summary>Of two targets for one pile, the first stays.</summary>
    public void RegisterDragTarget(EntityID key, IDragTarget target, bool isDefault)
    {
        if (isDefault)
            defaultDragTarget = target;
        else
            registeredDragTargets.TryAdd(key, target);
    }

    public void UnregisterDragTarget(EntityID key) => registeredDragTargets.Remove(key);

    /// <summary>The topmost target under the pointer, whatever else covers it.</summary>
    public IDragTarget? getPointerDragTarget(PointerEventData eventData)
    {
        RayCasters.CastAll(eventData.Position, hits);
        return hits.Select(static hit => hit.Target!.Get<IDragTarget>()).FirstOrDefault(static target => target is not null);
    }

    public bool isValidDragTarget(PointerEventData eventData) => getPointerDragTarget(eventData) is { } target && target == currentDragTarget;

    public void updateDropPosition(PointerEventData eventData) => Hint(ZOVHintFlavors.Drop, isValidDragTarget(eventData));

    protected override void dirtyUpdate()
    {
        Hint(ZOVHintFlavors.Drag, showsDrag = false);
        Hint(ZOVHintFlavors.Drop, false);
        var named = Model!.GetOfferAttribute(CoreAttributes.DragTarget)?.Value;
        currentDragTarget = (named is null ? null : registeredDragTargets.GetValueOrDefault(named)) ?? defaultDragTarget;
        OfferedTarget = Model.HasSelection ? currentDragTarget : null;
    }

    private void Hint(string flavor, bool value)
    {
        if (currentDragTarget is not null)
            hinter.SetHint(currentDragTarget.GetDragPileEntityID(), flavor, value);
    }
}
