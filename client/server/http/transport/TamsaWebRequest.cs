using Stage;
using zyv.core.networking.commands;
using zyv.core.networking.downloadHandlers;
using zyv.core.util;

namespace zyv.core.networking;

/// <summary>
/// One request, seen from the main thread: fill it in, send it, and look every frame whether it is done. The work is done on
/// other threads. Whoever sends it must dispose of it, which closes the connection if the answer isn't complete by then.
/// </summary>
public sealed class TamsaWebRequest(string url) : IWebTransfer, IDisposable
{
    private readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);
    private readonly CancellationTokenSource ended = new();

    // Held while the transfer tells something, so that nothing changes after the end: the caller may close the handler's file then.
    private readonly Lock telling = new();
    private ITimer? timeLimit;
    private ITimer? silenceLimit;
    private Traffic? traffic;
    private bool isSent;
    private volatile bool isDone;

    public string Method { get; set; } = "GET";

    public ZyvDownloadHandler DownloadHandler { get; init; } = new ZyvDownloadHandlerMemory();

    public UploadHandler? UploadHandler { get; set; }

    /// <summary>
    /// For what must not happen twice, such as the start of a game. Any other request without a body goes out again, up to three times, if
    /// its connection ends before an answer.
    /// </summary>
    public bool IsSentOnce { get; init; }

    /// <summary>In seconds of the host's time, from sending to the last byte. 0 for no limit.</summary>
    public int Timeout { get; set; }

    /// <summary>In seconds of the host's time, in which nothing of the answer comes. 0 for no limit.</summary>
    public int LongestSilence { get; set; }

    public bool IsDone => isDone;

    public float UploadProgress { get; private set; }

    public float DownloadProgress => IsDone && !IsNetworkError && DownloadHandler.TakesBody ? 1 : DownloadHandler.GetProgress();

    public long BytesDownloaded { get; private set; }

    /// <summary>0 until the server has answered.</summary>
    public int ResponseCode { get; private set; }

    public IReadOnlyDictionary<string, string>? ResponseHeaders { get; private set; }

    /// <summary>Why no whole answer came. An answer with an error status is a whole answer, and leaves this empty.</summary>
    public string? Error { get; private set; }

    public bool IsNetworkError => Error is not null;

    public bool IsHttpError => ResponseCode >= 400;

    // A body may hold a password, and at the least is what the player has written or done.
    private bool HoldsSecrets => UploadHandler is not null || headers.GetValueOrDefault(TokenHeader.Name) is { Length: > 0 };

    /// <summary>Replaces one of the same name.</summary>
    public void SetRequestHeader(string name, string value) => headers[name] = value;

    /// <summary>Never waits. With an address that leads nowhere, the request is done when this returns.</summary>
    public void Send()
    {
        if (isSent || IsDone)
            throw new InvalidOperationException("A request is sent once. Make a new one.");
        isSent = true;

        Uri.TryCreate(url, UriKind.Absolute, out var address);
        if (Hop.Objection(address, HoldsSecrets) is { } objection)
        {
            End(objection);
            return;
        }

        timeLimit = EndAfter(Timeout, "The request timed out.");
        silenceLimit = EndAfter(LongestSilence, "The server fell silent.");
        var first = new Hop(address!, Method, new Dictionary<string, string>(headers, headers.Comparer), UploadHandler);
        traffic = Traffic.Begin();
        Task.Run(() => HttpTransfer.Run(this, first, ended.Token)).ContinueWith(_ => traffic.End(), TaskScheduler.Default);
    }

    public void Dispose() => End("The request was aborted.");

    internal void Uploaded(float share)
    {
        lock (telling)
        {
            if (!isDone)
                UploadProgress = share;
        }
    }

    internal void Answered(int code, IReadOnlyDictionary<string, string> responseHeaders, long? contentLength)
    {
        lock (telling)
        {
            if (isDone)
                return;
            (ResponseCode, ResponseHeaders, UploadProgress) = (code, responseHeaders, 1);
            DownloadHandler.ReceiveStatusCode(code);
            if (contentLength is { } length)
                DownloadHandler.ReceiveContentLength(length);
        }
    }

    /// <returns>Whether more is wanted.</returns>
    internal bool Received(byte[] chunk, int length)
    {
        lock (telling)
        {
            if (isDone)
                return false;
            BytesDownloaded += length;
            silenceLimit?.Change(TimeSpan.FromSeconds(LongestSilence), System.Threading.Timeout.InfiniteTimeSpan);
            return DownloadHandler.ReceiveData(chunk, length);
        }
    }

    /// <summary>From any thread. The first end counts.</summary>
    internal void End(string? error)
    {
        lock (telling)
        {
            if (isDone)
                return;
            Error = error;
            traffic?.GiveUp();
            isDone = true;
        }
        timeLimit?.Dispose();
        silenceLimit?.Dispose();
        ended.CancelAsync();
    }

    private ITimer? EndAfter(int seconds, string error) => seconds > 0
        ? Host.Current.Time.CreateTimer(_ => End(error), null, TimeSpan.FromSeconds(seconds), System.Threading.Timeout.InfiniteTimeSpan)
        : null;
}
