/*
 * Checks how WWWUtil builds query strings and reads the status code of a finished transfer.
 * Transfer supplies the few properties that GetStatusCode looks at, so no request is sent.
 */
using zyv.core.util;

namespace Tests.Web;

public sealed class WWWUtilTests
{
    [Test]
    public void A_query_has_escaped_values_and_keys_that_need_no_escaping()
    {
        Assert.That(WWWUtil.BuildGetQueryURL("b", []), Is.EqualTo("b"));
        // Values are escaped, and an empty one keeps its equals sign. Keys are not escaped on the
        // caller's behalf: one that would need it is refused, as below.
        Assert.That(WWWUtil.BuildGetQueryURL("b", [new("a", "x y&z=1"), new("c", "")]), Is.EqualTo("b?a=x%20y%26z%3D1&c="));
        Assert.That(
            () => WWWUtil.BuildGetQueryURL("b", [new("a&b", "")]),
            Throws.ArgumentException.With.Message.EqualTo("URL Query param is not escaped correctly: a&b"));
    }

    [Test]
    public void A_whole_status_line_gives_its_code() =>
        Assert.That(WWWUtil.GetStatusCode(new Transfer(true, 5, "HTTP/1.1 404 Not Found")), Is.EqualTo(404));

    /// <summary>
    /// The order of the checks matters: the first case also lacks bytes and headers, yet is
    /// reported as not done. A status line without a reason phrase yields no code.
    /// </summary>
    [TestCase(false, 0, null, "TamsaWebRequest not done")]
    [TestCase(true, 0, null, "TamsaWebRequest could not connect.")]
    [TestCase(true, 5, "HTTP/1.1 404", "Unable to find status code in TamsaWebRequest headers STATUS")]
    [TestCase(true, 5, null, "TamsaWebRequest.responseHeaders is null")]
    public void Without_a_code_the_first_cause_is_named(bool isDone, long bytes, string? status, string message) =>
        Assert.That(() => WWWUtil.GetStatusCode(new Transfer(isDone, bytes, status)), Throws.InvalidOperationException.With.Message.EqualTo(message));

    private sealed record Transfer(bool IsDone, long BytesDownloaded, string? Status) : IWebTransfer
    {
        /// <summary>
        /// A null status stands for a transfer without any headers, not for an empty set of them.
        /// </summary>
        public IReadOnlyDictionary<string, string>? ResponseHeaders => Status is null ? null : new Dictionary<string, string> { ["STATUS"] = Status };
    }
}
