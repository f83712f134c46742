using Networking.selection;

namespace zyv.core.match.selection;

/// <summary>Lets the preferences of a root be shown on the same scale as the hints of a step.</summary>
public static class TargetPreferenceConversion
{
    public static TargetStrength PreferenceToStrength(TargetPreference preference) => preference switch
    {
        TargetPreference.Optimal => TargetStrength.Strong,
        TargetPreference.Suboptimal => TargetStrength.Weak,
        TargetPreference.ForcedAttacker => TargetStrength.Forced,
        TargetPreference.Depleted => TargetStrength.Depleted,
        TargetPreference.Super => TargetStrength.Super,
        _ => throw new NotImplementedException($"Unsupported TargetPreference: {preference}"),
    };
}
