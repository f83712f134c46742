using marro;
using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core;
using zyv.core.prefabs.implementations.byflavor;

namespace ravirorade.wyl;

/// <summary>
/// Shows a second view of its card on the <see cref="OverlayUI"/>, bound to the same entity. It lies beside the card's collider, on
/// or below the card's view, and so does the <see cref="FlavoredUnitViewProvider"/> that knows the template.
/// </summary>
public class CardWyl : BaseWyl
{
    /// <summary>The tag of the large view's template.</summary>
    public const string Flavor = "Wyl";

    /// <summary>From the pivot of the overlay's rectangle.</summary>
    [Authored]
    public Vector3 offsetPosition;

    /// <summary>What the large view sits in.</summary>
    [Authored]
    public SceneObject WylContainerPrefab = null!;

    private UnitView? wylUnitView;
    private SceneObject? wylContainerInstance;

    /// <summary>Kept apart: a view that the pool has taken back knows no entity any more.</summary>
    private string shownId = "";

    /// <summary>An open preview shows nothing if its card was not fit for it then.</summary>
    protected bool isShowing => wylUnitView is not null;

    // Looked up at first use: a pool makes its cards before the rest of the scene is there.
    private RectangleTransform overlayCanvasRectT => field ??= Finder.FindOrThrow<OverlayUI>().WylCanvas;

    private FlavoredUnitViewProvider unitProvider => field ??= InitProvider();

    /// <summary>It is neither a large view itself nor in motion.</summary>
    protected virtual bool mayShow(UnitView card) => card is { Layer: <= ViewLayers.UI, currentPosition.MoveLayer: <= MoveLayers.Default };

    protected override void initWyl(PointerEventData? eventData)
    {
        if (GetAbove<UnitView>() is not { data: { } entity } card || !mayShow(card))
            return;

        var flavors = new PrefabFlavorContext(Flavor).WithEntityContext(entity);
        wylUnitView = unitProvider.GetUnitView(entity, flavors, fallbackToDefault: false)
            ?? throw new InvalidOperationException($"{this} has no large view to show. Give its loader a template with the tags {flavors}.");
        wylUnitView.SetLayer(ViewLayers.Wyl);
        wylUnitView.Init(entity, null);

        wylContainerInstance = WylContainerPrefab.Copy(overlayCanvasRectT);
        wylContainerInstance.transform.LocalPosition = offsetPosition;
        var place = wylUnitView.currentPosition!;
        (place.Parent, place.Position.position, place.MoveLayer) = (wylContainerInstance.transform, Vector3.Zero, MoveLayers.Wyl);

        // Not left to the dirty pass: its graphics start before that, and look for their canvas.
        wylUnitView.DirtyUpdate();

        shownId = $"{entity.EntityID}";
        wylManager?.AnnounceBegin(shownId);
    }

    protected override void endWyl()
    {
        if (wylUnitView is not { } copy)
            return;
        wylUnitView = null;

        // At the end of a scene, the pool may have gone first.
        if (copy.IsLive() && copy.pm.IsLive())
            copy.poolable.Despawn();
        wylContainerInstance.OrNone()?.Destroy();
        wylManager?.AnnounceEnd(shownId);
    }

    private FlavoredUnitViewProvider InitProvider()
    {
        var provider = this.GetComponentOrThrow<FlavoredUnitViewProvider>();
        provider.Init(null);
        return provider;
    }
}
