using Stage;
using zyv.core.data.readonlyWrappers;

namespace marro;

/// <summary>Describes an effect as a move: it has words of its own to choose its rig by, and may play at any anchor.</summary>
public class FlavoredVFXMoveContext : MoveContext
{
    /// <summary>Where it plays, unless there is an <see cref="FXAnchorTransform"/>. With neither, at the destination.</summary>
    public EntityView? FXAnchorView;

    public Transform? FXAnchorTransform;

    /// <summary>The place among its siblings that a card takes afterwards; negative for wherever it comes to be.</summary>
    public int SiblingIndex = -1;

    private readonly HashSet<string> vfxFlavors = [];

    public FlavoredVFXMoveContext() { }

    public FlavoredVFXMoveContext(List<UnitView> views, List<int>? slots, ContainerView? start, ContainerView? dest) : base(views, slots, start, dest) { }

    public ReadOnlyHashSet<string> VFXFlavors => field ??= new(vfxFlavors);

    /// <summary>Adds to this very context.</summary>
    public FlavoredVFXMoveContext WithFlavors(IEnumerable<string> flavors)
    {
        vfxFlavors.UnionWith(flavors);
        return this;
    }

    /// <inheritdoc cref="WithFlavors"/>
    public FlavoredVFXMoveContext WithFlavor(string flavor) => WithFlavors([flavor]);
}
