using System.Collections;
using Stage;
using zyv.core.input.context;

namespace zyv.core.commands;

/// <summary>
/// Keeps keys and gamepads from doing anything while a command runs, however that ends. Pointers go on working.
/// Where no contexts are managed, the command simply runs.
/// </summary>
public sealed class WithBlockingInputContext(Command innerCommand) : FailableCommand
{
    public InputContext BlockingContext { get; } = new([], [], [], suppressGlobalInput: true, layer: int.MaxValue);

    protected override ErrorInfo Outcome => (innerCommand as IFailable)?.Status() ?? ErrorInfo.NONE;

    protected override IEnumerator execute()
    {
        var manager = InputContextManager.Current;
        manager?.AddContext(BlockingContext);
        try
        {
            foreach (var wait in innerCommand)
                yield return wait;
        }
        finally
        {
            manager.OrNone()?.RemoveContext(BlockingContext);
        }
    }
}

public static partial class DecoratorExtensions
{
    /// <inheritdoc cref="commands.WithBlockingInputContext"/>
    public static WithBlockingInputContext WithBlockingInputContext(this IEnumerator command) => new(command.AsCommand());
}
