using lib.vesk.src.input.context;
using Stage;

namespace zyv.core.input.context;

/// <summary>One context for the controls below several objects, which may join it later by its id.</summary>
public sealed class CreateMultiHeirarchyInputContext : CreateScanningInputContext, IOnStarted, IOnDestroyed
{
    [Authored] internal List<Transform> hierarchyParents = [];

    /// <summary>Its name at the <see cref="MultiHeirarchicalInputContextRegistrar"/>; empty if none needs to find it.</summary>
    [Authored] internal string inputContextID = "";

    protected override IEnumerable<Transform> Roots => hierarchyParents;

    /// <summary>Its controls count from the next change of <see cref="CreateScanningInputContext.Version"/> on.</summary>
    public void RegisterHierarchyParent(Transform parent)
    {
        if (!hierarchyParents.Contains(parent))
            hierarchyParents.Add(parent);
        CollectVersionSources();
    }

    public void RemoveHierarchyParent(Transform parent)
    {
        hierarchyParents.Remove(parent);
        CollectVersionSources();
    }

    public void OnStarted()
    {
        if (inputContextID.Length > 0)
            Finder.FindOrThrow<MultiHeirarchicalInputContextRegistrar>().RegisterInputContext(inputContextID, this);
    }

    public void OnDestroyed() => Finder.TryFind<MultiHeirarchicalInputContextRegistrar>()?.RemoveInputContextFromRegister(inputContextID, this);
}
