using System.Runtime.CompilerServices;

namespace Vesk.json;

/// <summary>
/// The name under which a member travels in JSON. A member without it stays at home.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class JsonNameAttribute(string name, [CallerLineNumber] int line = 0) : Attribute
{
    public string Name => name;

    /// <summary>
    /// The line where the mark stands. Members are written in the order of their declaration, which reflection doesn't promise.
    /// </summary>
    public int Line => line;
}
