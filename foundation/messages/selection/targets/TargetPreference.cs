namespace Networking.selection;

/// <summary>How good a choice an entity on offer would be, before any of its targets is known.</summary>
public enum TargetPreference
{
    Optimal = 0,
    Suboptimal = 1,
    ForcedAttacker = 2,
    Depleted = 3,
    Super = 4,
}
