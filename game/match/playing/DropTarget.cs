using marro;
using ravirorade.match.hints;
using ravirorade.match.input;
using Stage;
using Stage.UI;
using Tricks.Table;
using zyv.core;
using static ravirorade.utils.ZOVConstants.ZOVHintFlavors;

namespace Tricks.Matches;

/// <summary>
/// One of the three places that a chosen card goes to: the ring, the deck or the decree. Only the one that the open offer means
/// shows itself and takes a drop, so each can reach well beyond its look.
/// </summary>
internal abstract class DropTarget : ZOVHinter, IEveryFrame
{
    private bool isOffered;

    private DragTargetManager Manager => field ??= Finder.FindOrThrow<DragTargetManager>();

    private PointerDragTarget Target => field ??= Get<PointerDragTarget>()!;

    public void EveryFrame()
    {
        if (isOffered == ReferenceEquals(Manager.OfferedTarget, Target))
            return;
        Get<HitArea>()!.enabled = isOffered = !isOffered;
        Update();
    }

    public override void SetHint(string flavor, bool value)
    {
        if (Shows(flavor) == value)
            return;
        base.SetHint(flavor, value);
        Update();
    }

    /// <summary>Its object: what takes a drop, around the middle of a piece of the table.</summary>
    protected SceneObject Zone(float width, float height, EntityViewDataProvider pile, bool isDefault = false) => new("Drop target")
    {
        Place.Centre(width, height), new HitArea { enabled = false },
        new EntityView(), pile, new PointerDragTarget { isDefaultDragTarget = isDefault }, this,
    };

    protected abstract void Show(PlaceState state, bool isCardInTheAir);

    private void Update() => Show(!isOffered ? PlaceState.Empty : Shows(Drop) ? PlaceState.CardOverIt : PlaceState.Target, isOffered && Shows(Drag));
}
