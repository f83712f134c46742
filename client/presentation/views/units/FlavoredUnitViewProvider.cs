using Stage;
using zyv.core;
using zyv.core.match;
using zyv.core.prefabs.implementations.byflavor;

namespace marro;

/// <summary>Chooses each card's template by the words of its pile and its entity, from the loader on the same object.</summary>
public class FlavoredUnitViewProvider : UnitViewProvider
{
    private PileFlavors? pileFlavors;
    private PrefabByFlavorLoader loader = null!;

    public override void Init(ContainerView? container)
    {
        pileFlavors = Get<PileFlavors>();
        loader = this.GetComponentOrThrow<PrefabByFlavorLoader>();
        base.Init(container);
    }

    public override UnitView? GetUnitView(EntityComponent? entity) =>
        GetUnitView(entity, new PrefabFlavorContext().WithPileContext(pileFlavors).WithEntityContext(entity), fallbackToDefault: true);

    /// <summary>By the given words alone.</summary>
    public UnitView? GetUnitView(EntityComponent? entity, PrefabFlavorContext context, bool fallbackToDefault) =>
        Spawn(loader.GetPrefab(context, this).OrNone()?.Get<UnitView>() ?? (fallbackToDefault ? vm.defaultUnit : null));
}
