using System.Collections;
using System.Net;
using Stage;
using zyv.core.commands;
using zyv.core.networking.downloadHandlers;

namespace zyv.core.networking.commands;

/// <summary>
/// Downloads one file into a stream that the caller opens once the server has answered, and judges that server by a validator of
/// its own. All of it happens on another thread; read the outcome once the command has completed.
/// </summary>
/// <param name="streamFactory">
/// Is called on that thread with the body and its length, and gives what the body is written to, from its current position on;
/// what lies before that counts as progress. None refuses the body. If the server names no length, it is 0, and the factory reads
/// the body itself. Without a factory, only the head of the answer is of interest.
/// </param>
/// <param name="requestInit">Has the last word before the request is sent. Headers travel along to wherever the server redirects it.</param>
/// <param name="remoteCallback">Without one, the server must be one that the system trusts.</param>
/// <param name="bufferSize">In bytes.</param>
public class HttpWebRequestCommand(
    string url,
    Func<Stream, int, Stream?>? streamFactory,
    Action<HttpRequestMessage>? requestInit,
    CertificateValidator? remoteCallback,
    int bufferSize) : Command, IReceivesInterrupt
{
    /// <summary>In milliseconds of the host's time, in which nothing of the answer comes.</summary>
    public const int TIMEOUT = 30000;

    private const int PROGRESS_PRECISION = 1000;

    private readonly CertificateValidator remoteCallback = remoteCallback ?? new CertificateValidator(null, allowSelfSigned: false, allowExpired: false);
    private readonly CancellationTokenSource ended = new();
    private readonly DownloadRate averageBytesRead = new();
    private readonly TimeProvider time = Host.Current.Time;
    private Traffic? traffic;
    private volatile int thousandths;

    /// <summary>None until the server has answered.</summary>
    public HttpStatusCode? StatusCode { get; private set; }

    /// <summary>Why no whole answer came, or couldn't be written. An error status is a whole answer, and an interruption no failure.</summary>
    public Exception? Exception { get; private set; }

    /// <summary>The whole body was written.</summary>
    public bool Succeeded { get; private set; }

    /// <summary>None unless the status is one of success.</summary>
    public IReadOnlyDictionary<string, string>? ResponseHeaders { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => (float)thousandths / PROGRESS_PRECISION;

    /// <inheritdoc cref="DownloadRate.Average"/>
    public int AverageBytesReadPerSecond => averageBytesRead.Average;

    public void Interrupted() => Cancel();

    protected override IEnumerator execute()
    {
        traffic = Traffic.Begin();
        var backgroundWorker = Task.Run(Download);
        backgroundWorker.ContinueWith(_ => traffic.End(), TaskScheduler.Default);
        try
        {
            while (!backgroundWorker.IsCompleted)
                yield return null;
        }
        finally
        {
            Cancel();
        }
    }

    private void Cancel()
    {
        traffic?.GiveUp();
        ended.CancelAsync();
    }

    private async Task Download()
    {
        var hasFallenSilent = false;
        await using var silence = time.CreateTimer(_ => EndInSilence(), null, TimeSpan.FromMilliseconds(TIMEOUT), Timeout.InfiniteTimeSpan);
        try
        {
            if (Hop.Objection(Uri.TryCreate(url, UriKind.Absolute, out var address) ? address : null) is { } objection)
                throw new IOException(objection);

            using var handler = SharedHttpClient.MakeHandler(remoteCallback.ValidateRemoteCertificate);
            handler.AllowAutoRedirect = true;
            using var client = new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
            using var request = new HttpRequestMessage(HttpMethod.Get, address);
            requestInit?.Invoke(request);
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, ended.Token);
            StatusCode = response.StatusCode;
            if (!response.IsSuccessStatusCode)
                return;
            ResponseHeaders = HttpTransfer.HeadersOf(response);
            var length = response.Content.Headers.ContentLength ?? 0;
            if (length > int.MaxValue)
                throw new InvalidOperationException("ContentLength > int.maxValue is not supported");
            if (streamFactory is null)
                return;
            await using var body = new ResponseBody(await response.Content.ReadAsStreamAsync(ended.Token), ended.Token, RestartSilence);
            Succeeded = Receive(body, (int)length, streamFactory);
        }
        catch (Exception exception)
        {
            if (hasFallenSilent)
                Exception = new TimeoutException("The server fell silent.", exception);
            else if (!ended.IsCancellationRequested)
                Exception = exception;
        }

        void RestartSilence() => silence.Change(TimeSpan.FromMilliseconds(TIMEOUT), Timeout.InfiniteTimeSpan);

        void EndInSilence()
        {
            hasFallenSilent = true;
            Cancel();
        }
    }

    /// <returns>Whether it has come whole.</returns>
    private bool Receive(ResponseBody body, int length, Func<Stream, int, Stream?> factory)
    {
        if (length < 1)
        {
            factory(body, 0);
            thousandths = PROGRESS_PRECISION;
            return true;
        }

        using var output = factory(body, length);
        if (output is null)
        {
            Log.Warning("HttpWebRequestCommand: Ignoring response stream as a null stream was returned from factory");
            return false;
        }
        return Copy(body, output, length);
    }

    private bool Copy(ResponseBody body, Stream output, int length)
    {
        var held = output.Position;
        var buffer = new byte[bufferSize];
        long read = 0;
        while (!ended.IsCancellationRequested && body.Read(buffer, 0, bufferSize) is var count and > 0)
        {
            output.Write(buffer, 0, count);
            averageBytesRead.Add(count);
            read += count;
            thousandths = (int)((read + held) * PROGRESS_PRECISION / (length + held));
        }
        return read == length;
    }
}
