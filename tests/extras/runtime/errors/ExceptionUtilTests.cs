/*
 * Covers how network failures are logged and how a full disk is recognised. The logging tests pass
 * in an exception, often nested, and look at the severity and text of the log. The disk tests use
 * made-up error codes and, on Linux, a real failed write.
 */
using System.Net.Sockets;
using zyv.core;

namespace Tests.runtime.errors;

public sealed class ExceptionUtilTests : ClientTest
{
    /// <summary>
    /// Each row holds the failure, asWarning, the expected start and some content. A socket error
    /// is found even two levels down. The flag softens TimedOut but not AccessDenied, while
    /// Interrupted is a warning without it. An aggregate with no socket error lists its inner
    /// exceptions, separated by blank lines.
    /// </summary>
    private static readonly IEnumerable<TestCaseData> failures =
    [
        new(new AggregateException(new IOException("read", new SocketException((int)SocketError.TimedOut))), false, "Error: ", "Code:TimedOut"),
        new(new SocketException((int)SocketError.TimedOut), true, "Warning: ", "Code:TimedOut"),
        new(new SocketException((int)SocketError.AccessDenied), true, "Error: ", "Code:AccessDenied"),
        new(new SocketException((int)SocketError.Interrupted), false, "Warning: ", "Code:Interrupted"),
        new(new AggregateException("both", new IOException("a", new FormatException("b"))), false, "Error: AggregateException: both", "\n\nIOException: a\n\nFormatException: b\n\n"),
        new(new FormatException("bad"), false, "Exception: ", "FormatException: bad"),
    ];

    [TestCaseSource(nameof(failures))]
    public void Failures_of_a_connection_are_logged_by_what_they_are(Exception failure, bool asWarning, string start, string content)
    {
        ExceptionUtil.LogNetworkException(failure, asWarning);
        // Single also demands that a nested failure makes one entry, not one per level.
        Assert.That(Logged.Single(), Does.StartWith(start).And.Contain(content));
    }

    [Test]
    public void A_connection_that_was_closed_on_purpose_is_no_failure()
    {
        ExceptionUtil.LogNetworkException(new ObjectDisposedException("socket"), false);
        // Wrapping it in an aggregate must not turn it into a failure.
        ExceptionUtil.LogNetworkException(new AggregateException(new ObjectDisposedException("socket")), false);
        Assert.That(Logged, Is.Empty);
    }

    /// <summary>
    /// The last code, 39, equals the low 16 bits of 0x80070027, so comparing those bits alone would
    /// wrongly accept it.
    /// </summary>
    [TestCase(unchecked((int)0x80070070), true)]
    [TestCase(unchecked((int)0x80070027), true)]
    [TestCase(unchecked((int)0x80070005), false)]
    [TestCase(39, false, Description = "On Linux: a folder that isn't empty")]
    public void A_full_disk_is_recognised(int code, bool isFull) =>
        Assert.That(ExceptionUtil.IsOutOfDiskError(new IOException("", code)), Is.EqualTo(isFull));

    [Test, Platform("Linux")]
    public void A_full_disk_is_recognised_as_this_system_reports_it()
    {
        var failure = Assert.Throws<IOException>(() =>
        {
            // Linux answers writes to this device with "no space left". With no buffer the error
            // comes from WriteByte itself, not later on disposal.
            using var full = new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
            full.WriteByte(1);
        });
        Assert.That(ExceptionUtil.IsOutOfDiskError(failure!));
    }
}
