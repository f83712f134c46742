/*
 * Checks the content server through the game's own web request: which bytes it gives for a range,
 * and how refusals and cuts set beforehand are used up. Answer folds status code and text into one
 * string, so that a single comparison covers both.
 */
using Services;
using zyv.core.networking.commands;

namespace Tests;

public sealed class ContentServerTests : ServerTest
{
    /// <summary>
    /// The file has 15 bytes, numbered 0 to 14, so a range from 15 on starts just past the end and
    /// gets 416 without text.
    /// </summary>
    [TestCase(null, "200 kings and bells")]
    [TestCase("bytes=6-", "206 and bells")]
    [TestCase("bytes=6-8", "206 and")]
    [TestCase("bytes=15-", "416 ")]
    public void It_gives_a_file_whole_or_from_some_byte_on(string? range, string expected)
    {
        using var server = new ContentServer();
        server.Put("/file", "kings and bells"u8.ToArray());

        Assert.That(Answer(server, range), Is.EqualTo(expected));
        Assert.That(server.Requests, Is.EqualTo(new[] { $"/file {range}".TrimEnd() }));
    }

    [Test]
    public void Each_mishap_is_for_one_answer()
    {
        using var server = new ContentServer { KnowsRanges = false, TellsLength = false };
        server.Put("/file", "kings and bells"u8.ToArray());
        server.RefuseNext(503);
        server.CutNext(after: 5);

        // The order counts: the first request uses up the refusal, the second the cut after
        // "kings". The third gets the whole file in spite of its range, because KnowsRanges is
        // off.
        string[] answers = [Answer(server), Answer(server), Answer(server, "bytes=6-")];

        Assert.That(answers, Is.EqualTo(new[] { "503 Sorry.", "200 kings", "200 kings and bells" }));
    }

    private string Answer(ContentServer server, string? range = null)
    {
        var request = new ZyvWebRequestCommand(
            $"{server.Url}/file", requestHeaders: range is null ? null : new Dictionary<string, string> { ["Range"] = range }) { LogsErrors = false };
        Run(request);
        return $"{request.Response.Code} {request.Response.Text}";
    }
}
