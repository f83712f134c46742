using System.Collections;

namespace zyv.core.commands;

// Goes on only when the command succeeded; otherwise the chain ends with its failure. An exception in what follows is not
// caught here, but by the next link of the chain.
public static partial class DecoratorExtensions
{
    public static FailableEither ThenMaybe(this IFailable command, Action then) =>
        OnSuccess(command, () => new AtomicAction(then).AsSuccess());

    /// <summary>The chain succeeds, however <paramref name="then"/> ends.</summary>
    public static FailableEither ThenMaybe(this IFailable command, IEnumerator then) =>
        OnSuccess(command, then.AsSuccess);

    /// <summary>The chain ends as <paramref name="then"/> does.</summary>
    public static FailableEither ThenMaybe(this IFailable command, IFailable then) =>
        OnSuccess(command, () => then);

    /// <summary>The chain succeeds, however the routine ends that <paramref name="then"/> makes.</summary>
    public static FailableEither ThenMaybe(this IFailable command, Func<IEnumerator> then) =>
        OnSuccess(command, () => then().AsSuccess());

    /// <summary>The chain ends as the command does that <paramref name="then"/> makes.</summary>
    public static FailableEither ThenMaybe(this IFailable command, Func<IFailable> then) =>
        OnSuccess(command, then);

    public static FailableEither ThenMaybe<T>(this T command, Action<T> then) where T : IFailable =>
        OnSuccess(command, () => new AtomicAction<T>(then, command).AsSuccess());

    /// <summary>The chain succeeds, however the routine ends that <paramref name="then"/> makes.</summary>
    public static FailableEither ThenMaybe<T>(this T command, Func<T, IEnumerator> then) where T : IFailable =>
        OnSuccess(command, () => then(command).AsSuccess());

    /// <summary>The chain ends as the command does that <paramref name="then"/> makes.</summary>
    public static FailableEither ThenMaybe<T>(this T command, Func<T, IFailable> then) where T : IFailable =>
        OnSuccess(command, () => then(command));
}
