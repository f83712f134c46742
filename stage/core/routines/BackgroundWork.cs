namespace Stage;

/// <summary>Something that another thread does meanwhile.</summary>
public sealed class BackgroundWork(Action work) : Operation
{
    private readonly Task task = Start(work);

    public override bool IsDone => task.IsCompleted;

    public override float Progress => IsDone ? 1 : 0;

    /// <summary>On another thread, or at once where the host wants every run to be the same.</summary>
    public static Task<T> Start<T>(Func<T> work) =>
        Host.Current.WorksInBackground ? Task.Run(work) : Task.FromResult(work());

    /// <inheritdoc cref="Start{T}"/>
    public static Task Start(Action work) => Start(() =>
    {
        work();
        return true;
    });
}
