namespace Networking.selection;

/// <summary>How good a choice a target would be. The player sees it as a hint.</summary>
public enum TargetStrength
{
    Strong = 0,
    Weak = 1,
    Negative = 2,
    Forced = 3,
    Enhanced = 4,
    Depleted = 5,
    Super = 6,
    CanAutoSelect = 7,
    Any = 8,
}
