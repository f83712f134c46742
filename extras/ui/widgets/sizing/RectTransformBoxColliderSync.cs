using Stage;
using Stage.UI;

namespace zyv.core.ui.zelu;

/// <summary>Keeps the collider beside it as wide and as high as its rectangle. The depth stays the collider's own.</summary>
public sealed class RectTransformBoxColliderSync : Component, IOnCreated, IOnResized
{
    private RectangleTransform? rt;
    private BoxCollider? bc;

    public void OnCreated()
    {
        (rt, bc) = (this.GetComponentOrThrow<RectangleTransform>(), this.GetComponentOrThrow<BoxCollider>());
        OnResized();
    }

    public void OnResized()
    {
        if (bc is null)
            return;
        var box = RectTransformBounds.CalculateBounds(rt);
        bc.Size = box.Size with { Z = bc.Size.Z };
        bc.Centre = box.Centre with { Z = bc.Centre.Z };
    }
}
