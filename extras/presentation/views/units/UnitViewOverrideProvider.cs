using Stage;
using zyv.core.match;

namespace marro;

/// <summary>Gives the cards of one pile a template and a view layer of their own, as for a pile that is shown again in a dialog.</summary>
public class UnitViewOverrideProvider : UnitViewProvider
{
    /// <summary>With none, the default template is taken.</summary>
    [Authored]
    public UnitView? viewPrefabOverride;

    /// <summary>One of <see cref="ViewLayers"/>.</summary>
    [Authored]
    public int viewLayer;

    private UnitView? viewPrefab;

    public override void Init(ContainerView? container)
    {
        base.Init(container);
        viewPrefab = viewPrefabOverride.OrNone() ?? vm.defaultUnit;
    }

    public override UnitView? GetUnitView(EntityComponent? entity)
    {
        var view = Spawn(viewPrefab);
        view?.SetLayer(viewLayer);
        return view;
    }
}
