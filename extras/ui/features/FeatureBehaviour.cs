using Stage;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.ui;

namespace zyv.core.switchboard;

/// <summary>Follows one feature of the scene's <see cref="FeatureSwitchboard"/>.</summary>
public abstract class FeatureBehaviour : VersionedView<FeatureSwitchboard>, ISelectableValidatorWithTooltip
{
    /// <summary>Its name, in any case.</summary>
    [Authored] public string Feature = "";

    [Authored] internal string? disabledTooltipKey;

    public LocalizableText? DisabledTooltip { get; private set; }

    /// <summary>The feature is closed, or not known to be open.</summary>
    public bool Bulwarked => Model.OrNone()?.GetStatus(Feature) != true;

    public virtual bool Validate() => !Bulwarked;

    public sealed override void OnStarted()
    {
        base.OnStarted();
        Feature = FeatureSwitchboard.KeyOf(Feature);
        start();
        Model = Finder.FindOrThrow<FeatureSwitchboard>();
        if (!string.IsNullOrEmpty(disabledTooltipKey))
            DisabledTooltip = new LocalizableText(disabledTooltipKey);
    }

    protected virtual void start() { }
}
