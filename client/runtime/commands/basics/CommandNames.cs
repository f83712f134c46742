namespace commands.util;

/// <summary>Names for log texts that tell where a piece of code stands.</summary>
public static class CommandUtil
{
    /// <summary>The type and those it is nested in, innermost first: "Fan from HandView".</summary>
    public static string GetTypeTree(this Type type)
    {
        var text = type.Name;
        for (var outer = type.DeclaringType; outer is not null; outer = outer.DeclaringType)
            text += $" from {outer.Name}";
        return text;
    }

    /// <summary>The function that a delegate calls, and where it was written.</summary>
    internal static string GetOrigin(this Delegate function) =>
        $"{function.Method.Name} from {function.Method.DeclaringType?.GetTypeTree()}";
}
