namespace zyv.core.match.commands;

/// <summary>Marks the constructor that makes a command from its only parameter, a message.</summary>
[AttributeUsage(AttributeTargets.Constructor)]
public sealed class MessageCommandConstructorAttribute(bool isOverride = false) : Attribute
{
    /// <summary>Wins where two commands want the same type of message.</summary>
    public bool IsOverride => isOverride;
}

/// <summary>Marks the constructor that makes a command from the id, the name and the child commands of a sequence.</summary>
[AttributeUsage(AttributeTargets.Constructor, AllowMultiple = true)]
public sealed class SequenceCommandConstructorAttribute(string name) : Attribute
{
    /// <summary>The sequence that the command plays.</summary>
    public string Name => name;
}
