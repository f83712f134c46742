using System.Collections;
using Stage;
using Utils;

namespace zyv.core.commands;

/// <summary>Starts several commands side by side, and ends when all of them have.</summary>
public class ExecuteParallel : Command
{
    private readonly Func<IEnumerable<Command>> _commands;
    private readonly float _staggerTime;
    private List<Command>? commands;

    public ExecuteParallel(params IEnumerable<Command> commands) : this(commands, 0)
    {
    }

    /// <param name="commands">Read when the command starts.</param>
    /// <param name="staggerTime">Seconds of game time between two starts.</param>
    public ExecuteParallel(IEnumerable<Command> commands, float staggerTime)
    {
        _commands = () => commands;
        _staggerTime = staggerTime;
    }

    /// <param name="commands">Makes the commands when this one starts.</param>
    public ExecuteParallel(Func<IEnumerable<Command>> commands) => _commands = commands;

    public override string ToString() => $"ExecuteParallel: {commands?.JoinString(", ") ?? "Not yet executing."}";

    protected override IEnumerator execute()
    {
        commands = [.. _commands()];
        for (var i = 0; i < commands.Count; i++)
        {
            if (i > 0)
            {
                for (var waited = 0f; !Clock.HasReached(_staggerTime, waited); waited += Clock.FrameTime)
                    yield return null;
            }
            CommandUtil.Execute(commands[i]);
        }

        foreach (var command in commands)
        {
            while (!command.Completed)
                yield return null;
        }
    }
}
