using System.Collections;
using Stage;

namespace zyv.core.commands;

/// <summary>
/// Lets asynchronous functions await what commands can yield: a pause, a load, a command. It runs as a command of its own,
/// and the function goes on on the main thread. A command's failure is no exception: read its status afterwards.
/// </summary>
public static class EnumeratorAwaitExtensions
{
    public static SimpleTamsaSafeAwaiter GetAwaiter(this Stage.Wait instruction) => GetAwaiterReturnVoid(instruction);

    /// <summary>Gives back the operation, done.</summary>
    public static SimpleTamsaSafeAwaiter<T> GetAwaiter<T>(this T instruction) where T : Operation => GetAwaiterReturnSelf(instruction);

    /// <summary>Gives the asset, or none when there is no such one.</summary>
    public static SimpleTamsaSafeAwaiter<T?> GetAwaiter<T>(this AssetLoad<T> instruction) where T : class
    {
        var awaiter = new SimpleTamsaSafeAwaiter<T?>();
        Start(() => InstructionWrappers.Asset(awaiter, instruction));
        return awaiter;
    }

    /// <summary>Gives the last value that it yielded.</summary>
    public static SimpleTamsaSafeAwaiter<T?> GetAwaiter<T>(this IEnumerator<T> enumerator) => GetAwaiterReturnLast<T>(enumerator);

    /// <inheritdoc cref="GetAwaiter{T}(IEnumerator{T})"/>
    public static SimpleTamsaSafeAwaiter<object?> GetAwaiter(this IEnumerator enumerator) => GetAwaiterReturnLast<object>(enumerator);

    private static SimpleTamsaSafeAwaiter GetAwaiterReturnVoid(object instruction)
    {
        var awaiter = new SimpleTamsaSafeAwaiter();
        Start(() => InstructionWrappers.ReturnVoid(awaiter, instruction));
        return awaiter;
    }

    private static SimpleTamsaSafeAwaiter<T> GetAwaiterReturnSelf<T>(T instruction)
    {
        var awaiter = new SimpleTamsaSafeAwaiter<T>();
        Start(() => InstructionWrappers.ReturnSelf(awaiter, instruction));
        return awaiter;
    }

    private static SimpleTamsaSafeAwaiter<T?> GetAwaiterReturnLast<T>(IEnumerator enumerator)
    {
        var awaiter = new SimpleTamsaSafeAwaiter<T?>();
        Start(() => new AwaiterCommand<T>(enumerator, awaiter));
        return awaiter;
    }

    private static void Start(Func<IEnumerator> makeRunner) =>
        SyncContextUtil.RunOnTamsaScheduler(() => CommandUtil.Execute(makeRunner()));

    private static class InstructionWrappers
    {
        public static IEnumerator ReturnVoid(SimpleTamsaSafeAwaiter awaiter, object instruction)
        {
            yield return instruction;
            awaiter.Complete(null);
        }

        public static IEnumerator ReturnSelf<T>(SimpleTamsaSafeAwaiter<T> awaiter, T instruction)
        {
            yield return instruction;
            awaiter.Complete(instruction, null);
        }

        public static IEnumerator Asset<T>(SimpleTamsaSafeAwaiter<T?> awaiter, AssetLoad<T> load) where T : class
        {
            yield return load;
            awaiter.Complete(load.Asset, null);
        }
    }
}
