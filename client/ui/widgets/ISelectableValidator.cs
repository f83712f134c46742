using Vesk.utils.localization;

namespace zyv.core.ui;

/// <summary>Has a say in whether the control beside it is interactable.</summary>
public interface ISelectableValidator
{
    bool Validate();
}

/// <summary>A validator that can tell the player why it says no.</summary>
public interface ISelectableValidatorWithTooltip : ISelectableValidator
{
    LocalizableText? DisabledTooltip { get; }
}

/// <summary>How many of a control's validators must agree.</summary>
public enum ActiveType { Any, All }

public static class ActiveTypes
{
    /// <summary>Asks in order, and only until the answer is clear. Without validators, all agree but not any.</summary>
    public static bool IsMetBy<T>(this ActiveType type, List<T> validators) where T : ISelectableValidator => type switch
    {
        ActiveType.All => validators.TrueForAll(static validator => validator.Validate()),
        ActiveType.Any => validators.Exists(static validator => validator.Validate()),
        _ => false,
    };
}
