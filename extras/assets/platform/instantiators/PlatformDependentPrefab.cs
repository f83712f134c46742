using Stage;
using zyv.core.util.instantiation;

namespace zyv.core.platformdependent;

/// <summary>The template of one platform, and where its copy goes.</summary>
public class PlatformDependentPrefab(SceneObject? prefab = null, bool? zeroOutTransform = null, int? siblingIndex = null)
{
    public SceneObject? Prefab { get; init; } = prefab;

    /// <summary>Otherwise the copy keeps the template's local pose.</summary>
    public bool ZeroOutTransform { get; init; } = zeroOutTransform ?? false;

    /// <summary>The copy's place among its siblings; -1 for the last.</summary>
    public int SiblingIndex { get; init; } = siblingIndex ?? -1;

    /// <summary>None without a template.</summary>
    public SceneObject? Instantiate(Transform parent)
    {
        if (!Prefab.IsLive())
            return null;

        var instance = InstantiateUtil.InstantiateAt(SiblingIndex, Prefab, parent, ZeroOutTransform);
        configure(instance);
        return instance;
    }

    protected virtual void configure(SceneObject instance) { }
}
