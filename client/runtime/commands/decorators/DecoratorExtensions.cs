using System.Collections;

namespace zyv.core.commands;

/// <summary>
/// Chains work that can fail: a request, then what to do with its answer, or else what to show when it failed:
/// <code>CommandUtil.Execute(request.ThenMaybe(r => Show(r.Answer)).OrElse(error => Complain(error)));</code>
/// Functions get the finished command, to read its results. To arrange commands without a look at how they went, there is
/// <see cref="DecoratorExtentions"/>, spelt almost alike.
/// </summary>
public static partial class DecoratorExtensions
{
    private static readonly Func<IFailable> success = static () => new FallThroughCommand(ErrorInfo.NONE);

    /// <summary>An exception becomes a failure with code -1.</summary>
    public static IFailable WithExceptionHandling(this IEnumerator command) => new ExceptionHandledCommand(command);

    /// <summary>The function alone says how the command went.</summary>
    public static Validator<T> Validate<T>(this T command, Func<T, ErrorInfo> validator) where T : IEnumerator =>
        new(command, validator);

    /// <summary>The function has a say when the command itself succeeded.</summary>
    public static Validator<T> AndValidate<T>(this T command, Func<T, ErrorInfo> validator) where T : IFailable =>
        new(command, finished => finished.Status() is { Failed: true } failure ? failure : validator(finished));

    /// <summary>Stops the routine as soon as the condition holds; the status is then -2.</summary>
    public static InterruptCommandOnAction WithInterruptOnAction(this IEnumerator interruptable, Func<bool> shouldInterrupt) =>
        new(interruptable, shouldInterrupt);

    private static FailableEither OnSuccess(IFailable command, Func<IFailable> then)
    {
        var safe = command.WithExceptionHandling();
        return new FailableEither(safe, then, () => new FallThroughCommand(safe.Status()));
    }

    private static FailableEither OnFailure(IFailable command, Func<ErrorInfo, IFailable> orElse)
    {
        var safe = command.WithExceptionHandling();
        return new FailableEither(safe, success, () => orElse(safe.Status()));
    }

    /// <summary>However the routine ends, it counts as a success.</summary>
    private static Validator<IEnumerator> AsSuccess(this IEnumerator command) => command.Validate(static _ => ErrorInfo.NONE);
}
