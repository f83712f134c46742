/*
 * Initialize reads the marks into one static table from sequence name to constructor, after
 * TakesWhatASequenceHas has checked that the constructor can take an id, a name and the children.
 * A caller that holds the interface enters through the explicit Create or Generic, which call the
 * virtual methods of the same name and then set the attributes on the result. The virtual Create
 * looks the name up through GetCommand, while Generic needs no table. Initialize must come before
 * any lookup, and a second call throws until Reset.
 */
using System.Reflection;
using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.sequence.commands;

namespace zyv.core.match.commands;

/// <summary>Knows which command plays which named sequence. Filled once, from the marks on the commands' constructors.</summary>
public class SequenceCommands : ISequenceToCommandFactory
{
    /// <summary>
    /// The order counts: GetCommand passes id, name and children by position, so this array and
    /// that call have to change together.
    /// </summary>
    private static readonly Type[] expectedParamTypes = [typeof(SequenceID), typeof(string), typeof(List<Command>)];

    private static Dictionary<string, ConstructorInvoker>? transLookup;

    /// <summary>A constructor that doesn't fit is left out, and the log says why.</summary>
    public static void Initialize(IEnumerable<Type> types)
    {
        if (transLookup is not null)
            throw new InvalidOperationException("SequenceCommands already Initialized!");

        transLookup = [];
        foreach (var constructor in types.SelectMany(type => type.GetConstructors()))
        {
            // A constructor may carry several marks, and is then registered once under each name.
            foreach (var mark in constructor.GetCustomAttributes<SequenceCommandConstructorAttribute>())
            {
                // The first constructor registered keeps the name. One that failed the check
                // doesn't occupy it, so a later one with the same name can still get in.
                if (transLookup.ContainsKey(mark.Name))
                    Log.Error($"Duplicate SequenceCommand found for {mark.Name}");
                else if (TakesWhatASequenceHas(constructor))
                    transLookup.Add(mark.Name, ConstructorInvoker.Create(constructor));
            }
        }
    }

    /// <summary>Allows a fresh start.</summary>
    public static void Reset() => transLookup = null;

    /// <summary>None if no command is registered under exactly that name.</summary>
    public SequenceCommand? GetCommand(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children)
    {
        if (transLookup is null)
            throw new InvalidOperationException("SequenceCommands not Initialized!");
        // The constructor isn't given the attributes; the explicit interface methods set them
        // afterwards.
        return transLookup.TryGetValue(name, out var constructor) ? (SequenceCommand)constructor.Invoke(id, name, children) : null;
    }

    public virtual SequenceCommand? Create(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children, bool isRoot) =>
        GetCommand(id, name, attributes, children);

    public virtual SequenceCommand Generic(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children) =>
        new SerialSequence(id, name, children);

    /// <summary>
    /// Setting the attributes here spares each override of the virtual Create from doing it. A call
    /// through the class type reaches the virtual method directly and sets none.
    /// </summary>
    SequenceCommand? ISequenceToCommandFactory.Create(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children, bool isRoot)
    {
        var command = Create(id, name, attributes, children, isRoot);
        command?.SetAttributes(attributes);
        return command;
    }

    SequenceCommand ISequenceToCommandFactory.Generic(SequenceID id, string name, ReadOnlyAttributes? attributes, List<Command> children)
    {
        var command = Generic(id, name, attributes, children);
        command.SetAttributes(attributes);
        return command;
    }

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
            // A parameter may be wider than what is passed: IReadOnlyList<Command> or object
            // accepts the List<Command>, while Command[] doesn't.
            if (parameters[i].ParameterType.IsAssignableFrom(expectedParamTypes[i]))
                continue;
            Log.Error($"{constructor.DeclaringType} Parameter[{i}] is not assignable from {expectedParamTypes[i]}");
            return false;
        }
        return true;
    }
}
