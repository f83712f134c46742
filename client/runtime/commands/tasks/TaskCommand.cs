using System.Collections;

namespace zyv.core.commands;

/// <summary>Waits for a task and keeps its result. When the task fails, so does the command, with the task's exception.</summary>
public class TaskCommand<T>(Task<T> task) : Command
{
    public T? Result { get; private set; }

    protected override IEnumerator execute()
    {
        while (!task.IsCompleted)
            yield return null;
        if (task.Exception is { } failures)
            throw failures;
        Result = task.GetAwaiter().GetResult();
    }
}
