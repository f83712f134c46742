using System.Collections.Concurrent;
using System.Net.Http.Headers;
using System.Security.Cryptography.X509Certificates;

namespace Services;

/// <summary>
/// Gives out files as a shop's content server does: whole, or from some byte on. A test may let it break off, fall silent, refuse,
/// or know less than it should.
/// </summary>
/// <remarks>All members may be called from any thread.</remarks>
public sealed class ContentServer : IDisposable
{
    private readonly LocalServer server;
    private readonly ConcurrentDictionary<string, (byte[] Content, string[] Headers)> files = [];
    private readonly ConcurrentQueue<Mishap> mishaps = [];

    /// <param name="certificate">With one, it speaks only over encrypted connections. The client must pin it.</param>
    public ContentServer(X509Certificate2? certificate = null) => server = new LocalServer(Answer, certificate);

    /// <summary>Without a slash at its end.</summary>
    public string Url => server.Url;

    /// <summary>The path of each request so far, such as "/cards.zip", and the range if it names one: "/cards.zip bytes=100-".</summary>
    public IReadOnlyList<string> Requests =>
        [.. server.Visits.Select(visit => $"{visit.Target} {visit.Headers.GetValueOrDefault("Range")}".TrimEnd())];

    /// <summary>Without it, a request for a part gets the whole file.</summary>
    public bool KnowsRanges { get; set; } = true;

    /// <summary>Without it, only the end of the connection tells that the file is whole.</summary>
    public bool TellsLength { get; set; } = true;

    /// <param name="path">Such as "/cards.zip".</param>
    /// <param name="headers">Come with every answer that gives the file: "x-version: 3".</param>
    public void Put(string path, byte[] content, params string[] headers) => files[path] = (content, headers);

    public void Remove(string path) => files.TryRemove(path, out _);

    /// <summary>The next answer breaks off after that many bytes of the file. Called again, it counts for the one after that.</summary>
    public void CutNext(int after) => mishaps.Enqueue(new Mishap(Status: 200, after, HangsUp: true));

    /// <summary>The next answer stops after that many bytes of the file, and keeps the client waiting.</summary>
    /// <inheritdoc cref="CutNext"/>
    public void StallNext(int after) => mishaps.Enqueue(new Mishap(Status: 200, after, HangsUp: false));

    /// <summary>The next answer is that error.</summary>
    /// <inheritdoc cref="CutNext"/>
    public void RefuseNext(int status) => mishaps.Enqueue(new Mishap(status, After: 0, HangsUp: true));

    /// <summary>From now on it can't be reached.</summary>
    public void StopListening() => server.StopListening();

    public void Dispose() => server.Dispose();

    private async Task Answer(Visit visit)
    {
        var mishap = mishaps.TryDequeue(out var next) ? next : null;
        if (mishap is { Status: not 200 })
        {
            await visit.Answer(mishap.Status, "Sorry.");
            return;
        }
        if (!files.TryGetValue(visit.Target.Split('?')[0], out var file))
        {
            await visit.Answer(404);
            return;
        }

        var (content, headers) = file;
        if (RangeOf(visit) is not { } range)
            await Give(visit, "200 OK", content, headers, mishap);
        else if (range.From >= content.Length)
            await visit.Answer(416, "", $"Content-Range: bytes */{content.Length}");
        else
        {
            var (first, last) = ((int)range.From!, (int)Math.Min(range.To ?? long.MaxValue, content.Length - 1));
            await Give(visit, "206 Partial Content", content[first..(last + 1)], [$"Content-Range: bytes {first}-{last}/{content.Length}", .. headers], mishap);
        }
    }

    private async Task Give(Visit visit, string status, byte[] body, string[] headers, Mishap? mishap)
    {
        string[] length = TellsLength ? [$"Content-Length: {body.Length}"] : [];
        await visit.Write($"HTTP/1.1 {string.Join("\r\n", [status, "Connection: close", .. length, .. headers])}\r\n\r\n");
        await visit.Write(mishap is null ? body : body[..Math.Min(mishap.After, body.Length)]);
        if (mishap is { HangsUp: false })
            await visit.Stall();
    }

    /// <returns>None for the whole file. It knows only ranges with a beginning.</returns>
    private RangeItemHeaderValue? RangeOf(Visit visit) =>
        KnowsRanges && RangeHeaderValue.TryParse(visit.Headers.GetValueOrDefault("Range"), out var wanted)
            ? wanted.Ranges.FirstOrDefault(range => range.From is not null)
            : null;

    private sealed record Mishap(int Status, int After, bool HangsUp);
}
