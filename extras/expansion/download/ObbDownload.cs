using System.Collections;
using zyv.core.commands;

namespace zyv.core.obb;

/// <summary>
/// One attempt to download the expansion file. It continues what an earlier one has left, and then holds the whole against the
/// digest that the server publishes. A subclass moves the bytes.
/// </summary>
public abstract class ObbDownload(string outPath, bool validateChecksum) : FailableCommand
{
    /// <summary>In which the file is written and read.</summary>
    public const int BufferSize = 4096;

    private const string AttributesHeader = "x-amz-meta-s3cmd-attrs";

    private ValidateObbChecksum? validateCommand;

    /// <summary>All bytes are there, and are being checked.</summary>
    public bool Verifying { get; private set; }

    /// <summary>From 0 to 1, as all progress here.</summary>
    public float VerifyProgress => validateCommand?.Progress ?? 0;

    public abstract float DownloadProgress { get; }

    public abstract int AverageBytesReadPerSecond { get; }

    protected abstract IReadOnlyDictionary<string, string>? ResponseHeaders { get; }

    internal static string[]? AttributesIn(IReadOnlyDictionary<string, string>? headers) => headers?.GetValueOrDefault(AttributesHeader)?.Split(',');

    protected sealed override IEnumerator execute()
    {
        if (!ZYVApplication.NetworkAvailable)
        {
            Outcome = DownloadObbErrorCodes.NO_INTERNET_CONNECTION;
            yield break;
        }
        if (!Obb.Storage.IsMounted)
        {
            Outcome = DownloadObbErrorCodes.EXTERNAL_STORAGE_NOT_AVAILABLE;
            yield break;
        }

        var freeBytes = Obb.Storage.FreeBytes;
        Outcome = DownloadObbErrorCodes.DOWNLOAD_INCOMPLETE;
        var heldBytes = Obb.LengthOf(outPath);
        if (heldBytes > int.MaxValue)
            throw new InvalidOperationException($"{outPath} is too large to be continued. Delete it.");

        foreach (var wait in Transfer((int)heldBytes, freeBytes))
            yield return wait;
        var status = StatusOfTransfer();
        // The file is complete, and yet somebody wants more of it: so it is not the right one.
        if (status.Code == DownloadObbErrorCodes.Get_DOWNLOAD_ERROR(416))
            Obb.Delete(outPath);
        if (status.Succeeded && validateChecksum && AttributesIn(ResponseHeaders) is { } attributes)
        {
            Verifying = true;
            validateCommand = new ValidateObbChecksum(attributes, outPath);
            foreach (var wait in validateCommand)
                yield return wait;
            status = validateCommand.Status();
        }
        Outcome = status;
    }

    /// <param name="heldBytes">How much of the file is there.</param>
    /// <param name="freeBytes">The rest must not take more.</param>
    protected abstract IEnumerator Transfer(int heldBytes, long freeBytes);

    protected abstract ErrorInfo StatusOfTransfer();

    /// <summary>To be continued at its end. Unbuffered, so that a full disk shows while writing and not when the file is closed.</summary>
    protected FileStream OpenFile()
    {
        var file = new FileStream(outPath, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read, bufferSize: 0);
        file.Seek(0, SeekOrigin.End);
        return file;
    }
}
