/*
 * Checks when an ErrorInfo counts as a failure, when two are equal and how they read as text.
 * Codes and exceptions both convert to it implicitly.
 */
using zyv.core;
using zyv.core.match;

namespace Tests.errors;

public class ErrorInfoTests
{
    [Test]
    public void Only_no_code_and_no_exception_is_a_success()
    {
        ErrorInfo fromCode = 0, fromException = new InvalidOperationException("late");
        // No code is set here, yet the exception alone makes it a failure.
        var codeless = new ErrorInfo { Exception = new InvalidOperationException() };

        Assert.That(fromCode.Succeeded && ErrorInfo.NONE.Succeeded);
        Assert.That(fromException.Failed && codeless.Failed);
        Assert.That(fromException.Code, Is.EqualTo(CoreErrors.UNEXPECTED_EXCEPTION));
    }

    [Test]
    public void Exceptions_count_by_identity()
    {
        ErrorInfo first = new InvalidOperationException("same"), second = new InvalidOperationException("same");

        Assert.That(first, Is.Not.EqualTo(second));
        // Wrapping the same exception again gives an equal ErrorInfo; a second exception with the
        // same message doesn't.
        Assert.That(first, Is.EqualTo((ErrorInfo)first.Exception!));
    }

    [Test]
    public void The_text_names_code_and_exception()
    {
        ErrorInfo unparsed = MatchErrors.SEQUENCE_COULD_NOT_BE_PARSED, unexpected = new InvalidOperationException("late");

        Assert.That(unparsed.ToString(), Is.EqualTo("[ErrorInfo: Code=3000020]"));
        // An exception without a code of its own gets UNEXPECTED_EXCEPTION, shown as -1.
        Assert.That(unexpected.ToString(), Does.StartWith("[ErrorInfo: Code=-1, Exception=").And.Contains("late"));
    }
}
