using System.Collections;
using zyv.core.errorInfo;

namespace zyv.core.commands;

// Runs something only when the command failed. The chain then counts as a success, unless said otherwise.
public static partial class DecoratorExtensions
{
    public static FailableEither OrElse(this IFailable command, Action orElse) =>
        OnFailure(command, _ => new AtomicAction(orElse).AsSuccess());

    public static FailableEither OrElse(this IFailable command, IEnumerator orElse) =>
        OnFailure(command, _ => orElse.AsSuccess());

    /// <summary>A success, even if <paramref name="orElse"/> fails as well.</summary>
    public static FailableEither OrElse(this IFailable command, IFailable orElse) => command.OrElse((IEnumerator)orElse);

    public static FailableEither OrElse(this IFailable command, Func<IEnumerator> orElse) =>
        OnFailure(command, _ => orElse().AsSuccess());

    /// <summary>After a failure, the chain ends as the command does that <paramref name="orElse"/> makes.</summary>
    public static FailableEither OrElse(this IFailable command, Func<IFailable> orElse) =>
        OnFailure(command, _ => orElse());

    public static FailableEither OrElse(this IFailable command, Action<ErrorInfo> orFail) =>
        OnFailure(command, failure => new AtomicAction<ErrorInfo>(orFail, failure).AsSuccess());

    public static FailableEither OrElse(this IFailable command, Func<ErrorInfo, IEnumerator> orFail) =>
        OnFailure(command, failure => orFail(failure).AsSuccess());

    /// <summary>After a failure, the chain ends as the command does that <paramref name="orFail"/> makes.</summary>
    public static FailableEither OrElse(this IFailable command, Func<ErrorInfo, IFailable> orFail) =>
        OnFailure(command, orFail);

    public static FailableEither OrHandleError(this IFailable command, IHandleErrorInfo handler) =>
        command.OrElse(handler.Handle);
}
