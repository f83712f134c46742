/*
 * Scans the public constructors of the given types for marks and stores an invoker under each
 * mark's name. Before one is stored, its parameters are compared by position with the fixed list
 * of types. A mismatch or a taken name is logged and skipped, so the scan goes on. A second
 * Initialize throws unless Reset has run in between.
 */
using System.Reflection;
using Stage;
using Vesk.utils.ids;
using zyv.core.commands;

namespace zyv.core.match.commands;

/// <summary>Knows which command plays which named sequence. Filled once, from the marks on the commands' constructors.</summary>
public class SequenceCommands
{
    private static readonly Type[] expectedParamTypes = [typeof(SequenceID), typeof(string), typeof(List<Command>)];

    /// <summary>
    /// Null means not initialized. An empty table counts as initialized, even if the scan found
    /// nothing.
    /// </summary>
    private static Dictionary<string, ConstructorInvoker>? transLookup;

    /// <summary>A constructor that doesn't fit is left out, and the log says why.</summary>
    public static void Initialize(IEnumerable<Type> types)
    {
        if (transLookup is not null)
            throw new InvalidOperationException("SequenceCommands already Initialized!");

        transLookup = [];
        foreach (var constructor in types.SelectMany(type => type.GetConstructors()))
        {
            foreach (var mark in constructor.GetCustomAttributes<SequenceCommandConstructorAttribute>())
            {
                // The first constructor stored under a name keeps it. One that fails the check
                // stores nothing, so a later one can still claim the name.
                if (transLookup.ContainsKey(mark.Name))
                    Log.Error($"Duplicate SequenceCommand found for {mark.Name}");
                else if (TakesWhatASequenceHas(constructor))
                    transLookup.Add(mark.Name, ConstructorInvoker.Create(constructor));
            }
        }
    }

    /// <summary>Allows a fresh start.</summary>
    public static void Reset() => transLookup = null;

    private static bool TakesWhatASequenceHas(ConstructorInfo constructor)
    {
        var parameters = constructor.GetParameters();
        if (parameters.Length != expectedParamTypes.Length)
        {
            Log.Error($"Incorrect number of parameters in {constructor.DeclaringType}: {parameters.Length} expecting {expectedParamTypes.Length}");
            return false;
        }
        for (var i = 0; i < parameters.Length; i++)
        {
            // A parameter may be wider than the expected type: in second place, object accepts the
            // string, while int is rejected.
            if (parameters[i].ParameterType.IsAssignableFrom(expectedParamTypes[i]))
                continue;
            Log.Error($"{constructor.DeclaringType} Parameter[{i}] is not assignable from {expectedParamTypes[i]}");
            return false;
        }
        return true;
    }
}
