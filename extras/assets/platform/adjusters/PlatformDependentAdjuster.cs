using Stage;

namespace zyv.core.platformdependent;

/// <summary>
/// Lets one layout serve all devices: when it is created, it writes the values for this device into a component of its object.
/// Without values for this or the default platform, the component stays as it was authored.
/// </summary>
public abstract class PlatformDependentAdjuster : Component, IOnCreated
{
    /// <summary>Made from the authored list; a copy doesn't see what is changed here.</summary>
    public Dictionary<uint, PlatformDependentAdjustment> Adjustments { get; } = [];

    public void SetTransformFromPlatformAdjustment() => Adjustments.ForThisDevice()?.ApplyAdjustment(gameObject);

    void IOnCreated.OnCreated() => SetTransformFromPlatformAdjustment();
}

/// <inheritdoc/>
public abstract class PlatformDependentAdjuster<TAdjustment> : PlatformDependentAdjuster, IOnLoaded where TAdjustment : PlatformDependentAdjustment
{
    [Authored]
    public List<PlatformAdjustmentPair> PlatformAdjustments = [];

    void IOnLoaded.OnLoaded() => Adjustments.Refill(PlatformAdjustments.Select(pair => (pair.Platform, (PlatformDependentAdjustment)pair.Adjustment)));

    public sealed record PlatformAdjustmentPair([property: PlatformProperty] uint Platform, TAdjustment Adjustment);
}
