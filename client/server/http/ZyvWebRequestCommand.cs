using System.Collections;
using System.Text;
using Stage;
using zyv.core.commands;
using zyv.core.networking.downloadHandlers;

namespace zyv.core.networking.commands;

/// <summary>
/// One call of a web service. That it fails is an outcome, not an exception: see <see cref="ErrorCodes"/>. However the command
/// ends, the transfer ends with it.
/// </summary>
/// <param name="requestHeaders">They win over those of <see cref="ClientVersion"/>.</param>
/// <param name="downloadHandler">Without one, the body is kept in memory.</param>
/// <param name="timeout">In seconds, for the whole transfer.</param>
/// <param name="requestInitializer">Has the last word before the request is sent.</param>
/// <param name="ignore404">A 404 is a failure all the same, but is not logged.</param>
public class ZyvWebRequestCommand(
    string url,
    string requestMethod = "GET",
    IReadOnlyDictionary<string, string>? requestHeaders = null,
    ZyvDownloadHandler? downloadHandler = null,
    UploadHandler? uploadHandler = null,
    int timeout = ZyvWebRequestCommand.DefaultTimeoutSeconds,
    Action<TamsaWebRequest>? requestInitializer = null,
    bool ignore404 = false) : FailableCommand
{
    public const int DefaultTimeoutSeconds = 30;

    // The key of a text: callers show it.
    private const string NotReachable = "internet.not.reachable";

    private const int ServiceUnavailable = 503;

    private readonly ZyvDownloadHandler downloadHandler = downloadHandler ?? new ZyvDownloadHandlerMemory();
    private WebResponseData? responseData;

    /// <summary>For a call that is made again and again: the log need hear of a service that stays away only once.</summary>
    public bool LogsErrors { get; init; } = true;

    /// <summary>
    /// For a call whose refusal the caller tells the player, such as of a wrong password: that is an answer. Then only a broken
    /// service, with a status from 500 on, is an error for the log.
    /// </summary>
    public bool MayBeRefused { get; init; }

    /// <inheritdoc cref="TamsaWebRequest.IsSentOnce"/>
    public bool IsSentOnce { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float UploadProgress { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float DownloadProgress { get; private set; }

    /// <inheritdoc cref="ZyvDownloadHandler.AverageDownloadRate"/>
    public int AverageDownloadRate { get; private set; }

    /// <summary>Also after a failure or an interruption; the body of an error status often says what was wrong.</summary>
    public WebResponseData Response => responseData
        ?? throw new InvalidOperationException("Checking the response state of the request is not valid before it is completed.");

    protected override IEnumerator execute()
    {
        if (!ZYVApplication.NetworkAvailable)
        {
            Outcome = Failure(ErrorCodes.NetworkError, NotReachable);
            responseData = new WebResponseData([], ErrorCodes.NetworkError, Headers: null, NotReachable);
            yield break;
        }

        var request = new TamsaWebRequest(url)
        {
            Method = requestMethod,
            DownloadHandler = downloadHandler,
            UploadHandler = uploadHandler,
            Timeout = timeout,
            IsSentOnce = IsSentOnce,
        };
        try
        {
            Send(request);
            while (!request.IsDone && downloadHandler.Status.Succeeded)
            {
                CopyProgress(request);
                AverageDownloadRate = downloadHandler.AverageDownloadRate;
                yield return null;
            }
        }
        finally
        {
            // First of all: only then does the transfer's thread leave request and handler alone.
            request.Dispose();
            CopyProgress(request);
            var body = downloadHandler.HasData ? downloadHandler.GetData() : null;
            responseData = new WebResponseData(body, IsPage(body) ? ServiceUnavailable : request.ResponseCode, request.ResponseHeaders, request.Error);
        }
        Outcome = Judge(request);
    }

    private void Send(TamsaWebRequest request)
    {
        foreach (var (name, value) in ClientVersion.defaultHeaders.Concat(requestHeaders?.AsEnumerable() ?? []))
            request.SetRequestHeader(name, value);
        requestInitializer?.Invoke(request);
        request.Send();
    }

    private void CopyProgress(TamsaWebRequest request) => (UploadProgress, DownloadProgress) = (request.UploadProgress, request.DownloadProgress);

    private ErrorInfo Judge(TamsaWebRequest request)
    {
        if (downloadHandler.Status.Failed)
            return downloadHandler.Status;
        if (request.IsNetworkError)
            return Failure(ErrorCodes.NetworkError, request.Error);
        if (!Response.HasHttpError)
            return ErrorInfo.NONE;

        var message = $"Response code: {Response.Code}, error: {(IsPage(Response.Data) ? $"somebody's web page, sent with a {request.ResponseCode}" : "")}";
        var failure = new ErrorInfo { Code = ErrorCodes.HttpError, Exception = new ErrorStatusException(message, Response) };
        var isExpected = (ignore404 && Response.Code == 404) || (MayBeRefused && Response.Code < 500);
        if (LogsErrors && !isExpected)
            Log.Error($"{failure}, {ServerAddress.ForLog(new Uri(url))}");
        return failure;
    }

    /// <summary>No service answers with one: it is from a hotel's network, or from a gateway whose service is down.</summary>
    private static bool IsPage(ReadOnlySpan<byte> body) => body.TrimStart("\uFEFF \t\r\n"u8).StartsWith("<"u8);

    private static ErrorInfo Failure(int code, string? message) => new() { Code = code, Exception = new Exception(message) };

    public static class ErrorCodes
    {
        /// <summary>The server answered with a status of 400 or above, or somebody else with a web page.</summary>
        public const int HttpError = 900951;

        /// <summary>No whole answer came: no network, no server, a broken connection, or the time ran out.</summary>
        public const int NetworkError = 900952;

        /// <summary>
        /// Nobody has said anything about what was asked: the service is out of reach, overrun or broken, and may well answer later. A 501 is
        /// its own word that it can't do such a thing.
        /// </summary>
        /// <param name="code">An HTTP status, or <see cref="NetworkError"/>.</param>
        public static bool IsUnanswered(int code) => code is NetworkError or 408 or 429 or 500 or (> 501 and < 600);
    }

    /// <summary>The failure of a call that was answered with an error status.</summary>
    public sealed class ErrorStatusException(string message, WebResponseData response) : Exception(message)
    {
        public WebResponseData Response => response;
    }

    /// <summary>What came back, as far as anything did.</summary>
    /// <param name="Data">None if the body went into a file.</param>
    /// <param name="Code">
    /// The HTTP status; 0 if none came, and <see cref="ErrorCodes.NetworkError"/> without a network. 503 for somebody's web page, whatever its status.
    /// </param>
    /// <param name="ErrorMessage">Why the answer isn't whole. None for an error status.</param>
    public readonly record struct WebResponseData(byte[]? Data, int Code, IReadOnlyDictionary<string, string>? Headers, string? ErrorMessage)
    {
        /// <summary>Without the byte order mark that some editors put at the beginning of a file.</summary>
        public string? Text => Data is null ? null : Encoding.UTF8.GetString(Data).TrimStart('\uFEFF');

        public bool Success => !HasHttpError && !HasNetworkError;

        public bool HasHttpError => Code > 399;

        public bool HasNetworkError => ErrorMessage is not null;

        /// <inheritdoc cref="ErrorCodes.IsUnanswered"/>
        public bool IsUnanswered => HasNetworkError || ErrorCodes.IsUnanswered(Code);

        /// <summary>The service says that there is no such thing as was asked for. Some say so by a 501.</summary>
        public bool IsNotFound => Code is 404 or 501;

        /// <summary>Without the body, which may be a token.</summary>
        public override string ToString() => $"[WebResponseData: Code={Code}, ErrorMessage={ErrorMessage}]";
    }
}
