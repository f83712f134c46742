using System.Collections;
using System.Globalization;
using Stage;
using zyv.core.networking;
using zyv.core.networking.commands;

namespace zyv.core.obb;

/// <summary>One look at whether the expansion file is there, complete and intact. A file that is too long is deleted.</summary>
/// <param name="remoteCallback">Without one, the server must be one that the system trusts.</param>
/// <param name="validateChecksum">Also reads the whole file, if the server publishes its digest.</param>
public sealed class AssertObbRepeatableCommand(string url, string outPath, CertificateValidator? remoteCallback, bool validateChecksum) : ObbCommand
{
    private ValidateObbChecksum? validateChecksumCommand;

    /// <summary>From 0 to 1.</summary>
    public float Progress => validateChecksumCommand?.Progress ?? (Completed ? 1 : 0);

    protected override IEnumerator execute()
    {
        var localFileLength = Obb.LengthOf(outPath);
        if (localFileLength < 1)
        {
            Outcome = AssertObbErrorCodes.LOCAL_OBB_DOES_NOT_EXIST;
            yield break;
        }

        var request = new HttpWebRequestCommand(url, streamFactory: null, requestInit: null, remoteCallback, bufferSize: 0);
        foreach (var wait in request)
            yield return wait;
        if (request.ResponseHeaders is null || request.Exception is not null)
        {
            Outcome = FailureOf(request);
            Log.Error("Assert OBB Validate Failed");
            yield break;
        }

        var remote = S3Response.Read(request.ResponseHeaders);
        var status = Compare(localFileLength, remote.ContentLength);
        if (status.Succeeded && validateChecksum && remote.S3Attributes is not null)
        {
            validateChecksumCommand = new ValidateObbChecksum(remote.S3Attributes, outPath);
            foreach (var wait in validateChecksumCommand)
                yield return wait;
            status = validateChecksumCommand.Status();
        }
        Outcome = status;
    }

    private static ErrorInfo FailureOf(HttpWebRequestCommand request)
    {
        var status = (int?)request.StatusCode;
        if (request.Exception is null && status < 400)
        {
            Log.Error($"Assert OBB Web Response Failed: {status}");
            return AssertObbErrorCodes.Get_HEADER_ERROR(status.Value);
        }
        var failure = request.Exception ?? new HttpRequestException($"The server answered with {status}.", null, request.StatusCode);
        Log.Error($"Assert OBB Web Response Failed Unexpectedly: {failure.Message}");
        return failure;
    }

    private ErrorInfo Compare(long localLength, long? remoteLength)
    {
        if (localLength == remoteLength)
            return ErrorInfo.NONE;
        // The download finds out what a server that names no length really has.
        if (remoteLength is null || localLength < remoteLength)
            return AssertObbErrorCodes.LOCAL_OBB_PARTIAL_DOWNLOAD;
        Obb.Delete(outPath);
        return AssertObbErrorCodes.LOCAL_OBB_TOO_LARGE;
    }

    /// <summary>What the server says of its file.</summary>
    private readonly record struct S3Response(long? ContentLength, string[]? S3Attributes)
    {
        public static S3Response Read(IReadOnlyDictionary<string, string> headers) => new(
            headers.TryGetValue("Content-Length", out var length) ? long.Parse(length, CultureInfo.InvariantCulture) : null,
            ObbDownload.AttributesIn(headers));
    }
}
