/*
 * Prepares the client when the RunAtStart attribute has Run called. Each call sets the log, the
 * pause flag and the localizer anew, while the commands are sorted into two lists and registered
 * only once.
 */
using System.Reflection;
using Stage;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match.commands;

[assembly: RunAtStart(typeof(zyv.core.ClientStartUp), nameof(zyv.core.ClientStartUp.Run))]

namespace zyv.core;

/// <summary>What the client needs before the first scene of any host: a log, and every message and command known by name.</summary>
internal static class ClientStartUp
{
    private static bool initialized;

    public static void Run()
    {
        Logging.EngineLog.Current = StageLog.Instance;
        Utils.commands.CommandUtil.Paused = false;
        L.Localizer = null;
        if (initialized)
            return;

        TricksStartUp.Run();
        RegisterCommands(ReflectionTypeInitializer.Types);
        // Set last, so that a run that threw is tried again in full by the next call.
        initialized = true;
    }

    private static void RegisterCommands(IReadOnlyList<Type> types)
    {
        List<Type> sequenceCommands = new(32);
        List<Type> messageCommands = new(32);
        foreach (var type in types)
        {
            // The base class Command itself is no subclass and is passed over, as is a command for
            // which ListFor returns null.
            if (type.IsSubclassOf(typeof(Command)))
                ListFor(type)?.Add(type);
        }
        SequenceCommands.Initialize(sequenceCommands);
        MessageCommands.Initialize(messageCommands);

        // The first marked constructor decides what the command is for.
        List<Type>? ListFor(Type command)
        {
            // Only public constructors are seen. One that bears both attributes counts as a
            // sequence command, and no type enters both lists.
            foreach (var constructor in command.GetConstructors())
            {
                if (constructor.IsDefined(typeof(SequenceCommandConstructorAttribute)))
                    return sequenceCommands;
                if (constructor.IsDefined(typeof(MessageCommandConstructorAttribute)))
                    return messageCommands;
            }
            return null;
        }
    }
}
