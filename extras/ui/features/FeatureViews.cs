using Stage;
using Stage.UI;
using zyv.core.ui;
using zyv.core.ui.zelu.tooltips;

namespace zyv.core.switchboard;

/// <summary>The control beside it is interactable exactly while the feature is open.</summary>
public sealed class DisableFeatureButton : FeatureBehaviour
{
    private Selectable button = null!;

    protected override void start() => button = this.GetComponentOrThrow<Selectable>();

    protected override void dirtyUpdate() => button.Interactable = !Bulwarked;
}

/// <summary>For a control on which others have a say too: it only answers the <see cref="SelectableValidator"/> beside it.</summary>
public sealed class DisableFeatureValidator : FeatureBehaviour
{
    protected override void dirtyUpdate() { }
}

/// <summary>Gives the tooltip beside it another text while the feature is closed.</summary>
public sealed class DisabledFeatureTooltipChange : FeatureBehaviour
{
    [Authored]
    internal string disabledTooltip = "";

    private StringTooltipSource tooltip = null!;
    private string originalTooltip = "";

    protected override void start()
    {
        tooltip = this.GetComponentOrThrow<StringTooltipSource>();
        originalTooltip = tooltip.TooltipString;
    }

    protected override void dirtyUpdate() => tooltip.TooltipString = Bulwarked ? disabledTooltip : originalTooltip;
}

/// <summary>Says whether the feature is open, at every change of any feature. It is silent until the full list has come.</summary>
public sealed class EventsForFeatureState : FeatureBehaviour
{
    [Authored]
    internal WiredEvent<bool> onFeatureStateChange = new();

    protected override void dirtyUpdate()
    {
        if (Model!.Initialized)
            onFeatureStateChange.Raise(!Bulwarked);
    }
}

/// <summary>Switches another object on and off with the feature.</summary>
public sealed class FeatureGameObject : FeatureBehaviour
{
    /// <summary>Without it, the object is shown while the feature is closed.</summary>
    [Authored] public bool EnabledWithFeature;

    [Authored] internal SceneObject? featureObject;

    /// <summary>A missing object is no error.</summary>
    [Authored] internal bool failSilently;

    protected override void dirtyUpdate()
    {
        if (featureObject.IsLive())
            featureObject.IsActive = EnabledWithFeature != Bulwarked;
        else if (!failSilently)
            throw new InvalidOperationException($"Null ref to featureObject on {Name}!");
    }
}
