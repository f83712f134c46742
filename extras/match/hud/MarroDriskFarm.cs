using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace marro.match.hud;

/// <summary>Makes effects of templates that it finds by their tags. The copies are the caller's; no pool takes them back.</summary>
public class MarroDriskFarm : PrefabByFlavorLoader
{
    /// <summary>None if no template suits.</summary>
    public SceneObject? Get(PrefabFlavorContext context) => GetAndInstantiatePrefab(context)?.gameObject;

    public T? Get<T>(PrefabFlavorContext context) where T : class => Get(context)?.Get<T>();
}
