using Stage;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace marro;

/// <summary>The service that gives an effect without cards something to carry, from the <see cref="FlavoredUnitViewProvider"/> beside it.</summary>
public class VFXUnitProvider : Component
{
    private FlavoredUnitViewProvider? unitViewProvider;

    /// <summary>Spawned, but not bound. If no template fits the effect's words, it is a card.</summary>
    public UnitView GetVFXUnit(FlavoredVFXMoveContext context)
    {
        if (unitViewProvider is null)
        {
            var provider = this.GetComponentOrThrow<FlavoredUnitViewProvider>();
            provider.Init(container: null);
            unitViewProvider = provider;
        }

        return unitViewProvider.GetUnitView(entity: null, new PrefabFlavorContext().WithMoveContext(context), fallbackToDefault: true)
            ?? throw new InvalidOperationException($"{this} has no unit for an effect. Tag a template \"FXUnit\".");
    }
}
