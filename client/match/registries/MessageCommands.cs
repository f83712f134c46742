/*
 * Builds a table from each message type to the constructor of the command that plays it.
 * Initialize scans the given types for marked constructors, groups them by the type of their one
 * parameter and lets Choose settle each group. The table is static, so a second Initialize throws
 * until Reset has cleared it. Conflicts are gathered and logged together at the end, while the
 * other messages keep their commands.
 */
using System.Reflection;
using Stage;

namespace zyv.core.match.commands;

/// <summary>Knows which command plays which message. Filled once, from the marks on the commands' constructors.</summary>
public class MessageCommands
{
    private const string SEP = "\n\t";

    private static Dictionary<Type, ConstructorInvoker>? transLookup;

    /// <summary>A type of message whose commands contradict each other gets none, and the log says why.</summary>
    public static void Initialize(IEnumerable<Type> types)
    {
        if (transLookup is not null)
            throw new InvalidOperationException("MessageCommands already Initialized!");

        var constructors = types.SelectMany(MarkedConstructors).GroupBy(constructor => constructor.GetParameters()[0].ParameterType);
        // The query above is lazy, so the types are scanned only while the loop runs. If that
        // throws, the table stays set and Initialize refuses to run again before a Reset.
        transLookup = [];
        List<string> errors = [];
        foreach (var ofMessage in constructors)
        {
            var candidates = ofMessage.ToList();
            if (Choose(candidates, out var error) is { } chosen)
                transLookup.Add(ofMessage.Key, ConstructorInvoker.Create(chosen));
            else
                errors.Add($"{error} {ofMessage.Key.AssemblyQualifiedName} {{{string.Join(SEP, candidates.Select(Owner))}}}");
        }
        if (errors.Count > 0)
            Log.Error(string.Join('\n', errors));
    }

    /// <summary>Allows a fresh start.</summary>
    public static void Reset() => transLookup = null;

    private static IEnumerable<ConstructorInfo> MarkedConstructors(Type type)
    {
        // Only public constructors are returned here, so a mark on a non-public one goes
        // unnoticed.
        foreach (var constructor in type.GetConstructors())
        {
            if (!constructor.IsDefined(typeof(MessageCommandConstructorAttribute)))
                continue;
            var count = constructor.GetParameters().Length;
            if (count == 1)
                yield return constructor;
            else
                Log.Error($"Incorrect number of parameters in {type}: {count} expecting 1");
        }
    }

    /// <summary>
    /// A lone candidate wins with or without IsOverride. Of two, exactly one must be an override,
    /// and it wins. Three or more yield null, even if one of them is an override.
    /// </summary>
    private static ConstructorInfo? Choose(List<ConstructorInfo> candidates, out string error)
    {
        error = "Too many constructors for type";
        if (candidates.Count == 1)
            return candidates[0];
        if (candidates.Count > 2)
            return null;

        var overrides = candidates.FindAll(candidate => candidate.GetCustomAttribute<MessageCommandConstructorAttribute>()!.IsOverride);
        error = overrides.Count == 0 ? "No overrides defined for type" : "Multiple overrides defined for type";
        return overrides.Count == 1 ? overrides[0] : null;
    }

    private static string? Owner(ConstructorInfo constructor) => constructor.DeclaringType!.AssemblyQualifiedName;
}
