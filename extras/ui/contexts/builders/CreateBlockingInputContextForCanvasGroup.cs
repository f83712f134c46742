using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.input.context;

namespace vorn.pilk.ui;

/// <summary>Blocks keys and gamepads for as long as the canvas group beside it blocks pointers.</summary>
public sealed class CreateBlockingInputContextForCanvasGroup : CreateInputContext, IOnStarted, IEveryFrame, IOnDestroyed
{
    private CanvasGroup? canvasGroup;
    private bool? cachedState;

    protected override IEnumerable<Selectable> availableSelectables => [];

    public override void OnActivated() { }

    public override void OnDeactivated() { }

    /// <summary>For the next context that it builds.</summary>
    public override void UpdateContextLayer(int newLayer, bool combineLayers) => SetLayer(newLayer, combineLayers);

    public void OnStarted() => canvasGroup = this.GetComponentOrThrow<CanvasGroup>();

    public void EveryFrame()
    {
        if (canvasGroup is null || cachedState == canvasGroup.BlocksRays)
            return;
        cachedState = canvasGroup.BlocksRays;
        if (canvasGroup.BlocksRays)
            BuildContext(ChooseCamera());
        else
            RemoveContext();
    }

    public void OnDestroyed() => RemoveContext();
}
