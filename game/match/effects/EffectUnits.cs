using marro;
using Stage;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace Tricks.Matches;

/// <summary>A rig always carries a unit. Ours have their look on themselves, so they get an empty one: without it they would get a card.</summary>
internal static class EffectUnits
{
    private const string Folder = "Effect units";
    private const string Tag = "FXUnit";
    private const string Template = $"{Folder}/{Tag}";

    public static void Register() =>
        Assets.Register(Template, static () => new SceneObject(Tag) { new PrefabByFlavorMetadata(), new PoolableItem(), new UnitView() }, Tag);

    /// <summary>Their provider lies below the services, which have a loader already: that of the flights.</summary>
    public static SceneObject WithEffectUnits(this SceneObject services)
    {
        services.Get<PoolManager>()!.PoolDefinitions.Add(new() { Prefab = Assets.Require<PoolableItem>(Template) });
        services.Add(new SceneObject(Folder, Finder.TAG)
        {
            new VFXUnitProvider(), new FlavoredUnitViewProvider(), new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder(Folder) },
        });
        return services;
    }
}
