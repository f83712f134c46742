/*
 * Walks the tree below the roots that a subclass names and gives the controls it finds to the base
 * class for its context. Activation gathers the version counters before the base starts building.
 * Each frame then compares their sum with the cached one, and a difference makes dirtyUpdate
 * gather counters and controls anew.
 */
using Stage;
using Stage.UI;
using zyv.core.util;

namespace zyv.core.input.context;

/// <summary>
/// A context of all controls below some objects, inactive ones too. It looks again only when a
/// <see cref="VersionedParentTransform"/> among them has news: put one wherever controls come later.
/// </summary>
public abstract class CreateScanningInputContext : CreateInputContext, IEveryFrame
{
    private readonly List<VersionedParentTransform> dynamicParentTransforms = [];
    /// <summary>
    /// Differs from a sum of 0, so the first comparison counts as news even without any counters.
    /// </summary>
    private ulong cachedVersion = ulong.MaxValue;

    public ulong Version
    {
        get
        {
            // Counters at 2 and 3 make 5; one change under the first makes 6.
            ulong sum = 0;
            foreach (var parent in dynamicParentTransforms)
                sum += parent.Version;
            return sum;
        }
    }

    protected override IEnumerable<Selectable> availableSelectables => LiveRoots.SelectMany(ControlsBelow);

    /// <summary>None may lie below another.</summary>
    protected abstract IEnumerable<Transform> Roots { get; }

    private IEnumerable<Transform> LiveRoots => Roots.Where(static root => root.IsLive());

    public override void OnActivated()
    {
        CollectVersionSources();
        base.OnActivated();
    }

    public void EveryFrame()
    {
        if (cachedVersion != Version)
            dirtyUpdate();
    }

    protected override void dirtyUpdate()
    {
        // Must precede caching the sum, or newly found counters could set off another scan next
        // frame.
        CollectVersionSources();
        cachedVersion = Version;
        createdContext?.UpdateAvailableSelectables(availableSelectables);
    }

    protected void CollectVersionSources()
    {
        dynamicParentTransforms.Clear();
        foreach (var root in LiveRoots)
            dynamicParentTransforms.AddRange(root.gameObject.GetAllBelow<VersionedParentTransform>(includeInactive: true));
    }

    private static List<Selectable> ControlsBelow(Transform root)
    {
        List<Selectable> controls = [];
        Collect(root);
        return controls;

        void Collect(Transform parent)
        {
            foreach (var child in parent.Children)
            {
                controls.AddRange(child.gameObject.GetAll<Selectable>());
                // Tested after the child's own controls are added, so only those below the marker
                // drop out.
                if (child.Get<TerminateHeirarchicalContextTree>() is null)
                    Collect(child);
            }
        }
    }
}
