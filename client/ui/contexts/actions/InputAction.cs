using Stage;
using zyv.core.input.compositeModule;

namespace zyv.core;

/// <summary>What a named button or axis does. Of all actions for one id, only the highest for the current module runs.</summary>
public sealed class InputAction : IComparable<InputAction>
{
    [Authored, InputId]
    public string InputId = "";

    [Authored, InputIdList]
    public string[] AdditionalInputIds = [];

    /// <summary>Gets 0 from a button, and its value from an axis.</summary>
    [Authored]
    public WiredEvent<float> Action = new();

    /// <summary>Higher wins.</summary>
    [Authored]
    public int PriorityNum = 100;

    /// <summary>The one of the <see cref="InputTypes"/> that it serves.</summary>
    [Authored]
    public string inputModuleType = InputTypes.Gamepad;

    public IEnumerable<string> InputIds => AdditionalInputIds.Prepend(InputId);

    /// <summary>Sorts higher priorities first.</summary>
    public int CompareTo(InputAction? other) => other is null ? -1 : other.PriorityNum.CompareTo(PriorityNum);
}

/// <summary>Tells a tool that a text is the id of an input. Nothing reads it while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InputIdAttribute : Attribute;

/// <summary>The <see cref="InputIdAttribute"/> for a list of ids.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class InputIdListAttribute : Attribute;
