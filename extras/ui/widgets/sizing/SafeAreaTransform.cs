using marro;
using Stage;
using Stage.UI;
using zyv.core;

namespace ravirorade;

/// <summary>Keeps a rectangle that is stretched over the screen clear of cut-outs. Its canvas needs a reference size.</summary>
public sealed class SafeAreaTransform : DirtyBehaviour, IOnActivated, IOnDeactivated
{
    /// <summary>How much of each inset counts: X for the left, Y for the bottom, Width for the right, Height for the top.</summary>
    [Authored]
    internal Rect percentages = new(1, 1, 1, 1);

    private SafeAreaManager? manager;
    private UpdateManager? updateManager;

    public void OnActivated()
    {
        if (!Finder.TryFind(out manager) || !Finder.TryFind(out updateManager))
            return;
        updateManager.UpdateMeWhenThisIsDirty(this, manager);
        updateManager.MarkDirty(this);
    }

    public void OnDeactivated()
    {
        if (manager is not null)
            updateManager?.DontUpdateMeWhenThisIsDirty(this, manager);
        manager = null;
    }

    public override void DirtyUpdate()
    {
        if (manager is not { ScreenSize: { Height: > 0 } screen, SafeArea: var safe } || GetAbove<Canvas>()?.Root is not { ReferenceSize.Y: > 0 } canvas)
            return;
        var unitsPerPixel = canvas.ReferenceSize.Y / screen.Height;
        this.GetComponentOrThrow<RectangleTransform>().SetOffsets(
            safe.Corner * percentages.Corner * unitsPerPixel,
            (safe.Corner + safe.Size - screen.Size) * percentages.Size * unitsPerPixel);
    }
}
