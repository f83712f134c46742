/*
 * Carries one request from its first hop to the end of its answer, on a worker thread. Run lets
 * FinalResponse send hop after hop until an answer is no redirect to follow, passes its head to
 * the request, then pumps the body over in chunks. The request must hear Answered before Received,
 * as its download handler picks by status what to do with the bytes. Failures at any step surface
 * as exceptions, which Run turns into the request's End.
 */
using System.Net;
using zyv.core.util;

namespace zyv.core.networking;

/// <summary>The work behind a <see cref="TamsaWebRequest"/>, away from the main thread.</summary>
internal static class HttpTransfer
{
    /// <summary>
    /// The loop counts from 0 through 10, so up to eleven messages go out, and an eleventh redirect
    /// in a row fails the request.
    /// </summary>
    private const int MostRedirects = 10;
    private const int ChunkSize = 16384;

    /// <summary>Never fails: whatever happens is told to the request.</summary>
    public static async Task Run(TamsaWebRequest request, Hop first, CancellationToken ended)
    {
        try
        {
            using var response = await FinalResponse(request, first, ended);
            request.Answered((int)response.StatusCode, HeadersOf(response), response.Content.Headers.ContentLength);
            var isWhole = await ReadBody(request, response, ended);
            // If ReadBody stopped because the request had already ended, this text is dropped, as
            // only the first End counts. The same holds for the cancellation caught below.
            request.End(isWhole ? null : "The download handler refused the data.");
        }
        catch (Exception exception)
        {
            request.End(SharedHttpClient.Describe(exception));
        }
    }

    /// <summary>Also those of the body, and the status under a key of its own.</summary>
    public static Dictionary<string, string> HeadersOf(HttpResponseMessage response)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated))
            headers[name] = values.ToString();
        // Set last, so it replaces a header of that name from the server.
        headers[WWWUtil.STATUS_KEY] = $"HTTP/{response.Version} {(int)response.StatusCode} {response.ReasonPhrase}";
        return headers;
    }

    private static async Task<HttpResponseMessage> FinalResponse(TamsaWebRequest request, Hop hop, CancellationToken ended)
    {
        for (var redirects = 0; redirects <= MostRedirects; redirects++)
        {
            // Returns once the headers are in; otherwise the whole body would be buffered before
            // the handler saw a byte.
            var response = await SharedHttpClient.Instance.SendAsync(MessageOf(request, hop), HttpCompletionOption.ResponseHeadersRead, ended);
            var status = (int)response.StatusCode;
            // A redirect status without a Location counts as the final answer.
            if (!Hop.IsRedirect(status) || response.Headers.Location is not { } location)
                return response;
            response.Dispose();
            hop = hop.Redirected(status, location);
        }
        throw new IOException("Too many redirects.");
    }

    private static HttpRequestMessage MessageOf(TamsaWebRequest request, Hop hop)
    {
        // The HTTP client never repeats a request with a body, even an empty one.
        var body = hop.Body?.Data;
        if (request.IsSentOnce)
            body ??= [];
        var message = new HttpRequestMessage(HttpMethod.Parse(hop.Method), hop.Address)
        {
            Content = body is null ? null : new Upload(body, request),
        };
        // Goes before the request's own headers, so that a Content-Type among them replaces it in
        // SetHeader.
        if (hop.Body?.ContentType is { } contentType)
            SetHeader(message, "Content-Type", contentType);
        foreach (var (name, value) in hop.Headers)
            SetHeader(message, name, value);
        return message;
    }

    private static void SetHeader(HttpRequestMessage message, string name, string value)
    {
        // Values go out unchecked, as a token is no valid header by the book. But a line break would begin another header.
        if (value.AsSpan().ContainsAny('\r', '\n'))
            throw new IOException($"The header \"{name}\" holds a line break.");
        // Refused here are names that belong to a body, such as Content-Type. Without a body they
        // are silently left out.
        if (message.Headers.TryAddWithoutValidation(name, value) || message.Content?.Headers is not { } ofBody)
            return;
        ofBody.Remove(name);
        ofBody.TryAddWithoutValidation(name, value);
    }

    private static async Task<bool> ReadBody(TamsaWebRequest request, HttpResponseMessage response, CancellationToken ended)
    {
        var body = await response.Content.ReadAsStreamAsync(ended);
        var chunk = new byte[ChunkSize];
        // The one buffer is filled anew each round, so a handler must not keep it after Received
        // returns.
        while (await body.ReadAsync(chunk, ended) is var length and > 0)
        {
            if (!request.Received(chunk, length))
                return false;
        }
        return true;
    }

    /// <summary>A body that tells how much of it has left.</summary>
    private sealed class Upload(byte[] data, TamsaWebRequest request) : HttpContent
    {
        protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) =>
            SerializeToStreamAsync(stream, context, CancellationToken.None);

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken cancellationToken)
        {
            // 40000 bytes go as 16384, 16384 and 7232, reported as about 0.41, 0.82 and 1. Empty
            // data skips the loop, and with it a division by zero.
            for (var sent = 0; sent < data.Length;)
            {
                var length = Math.Min(ChunkSize, data.Length - sent);
                await stream.WriteAsync(data.AsMemory(sent, length), cancellationToken);
                sent += length;
                request.Uploaded((float)sent / data.Length);
            }
        }

        protected override bool TryComputeLength(out long length)
        {
            length = data.Length;
            return true;
        }
    }
}
