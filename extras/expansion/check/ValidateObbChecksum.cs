/*
 * Runs Validate on a background worker while execute yields until the worker is done, so that
 * hashing a large file doesn't hold up the frames. Validate takes the expected digest from
 * PublishedDigest, lets DigestOfFile read the file, and returns the outcome of the comparison. A
 * failure to read the file becomes the returned error instead of a thrown exception.
 */
using System.Collections;
using System.Security.Cryptography;
using Stage;

namespace zyv.core.obb;

/// <summary>Holds a file against the digest that its server publishes. Without such a digest, any file passes.</summary>
/// <param name="s3Attributes">One of them may hold "md5:" and the digest.</param>
public sealed class ValidateObbChecksum(IReadOnlyList<string> s3Attributes, string filePath) : ObbCommand
{
    private const string DigestKey = "md5:";
    private const int DigestLength = 32;

    /// <summary>
    /// Written by the worker while Progress reads it from outside, from 0 to 100.
    /// </summary>
    private volatile int percentage;

    /// <summary>From 0 to 1.</summary>
    public float Progress => percentage / 100f;

    protected override IEnumerator execute()
    {
        var backgroundWorker = BackgroundWork.Start(Validate);
        while (!backgroundWorker.IsCompleted)
            yield return null;
        Outcome = backgroundWorker.Result;
    }

    private ErrorInfo Validate()
    {
        if (PublishedDigest() is not { } expected)
            return ErrorInfo.NONE;
        try
        {
            var local = DigestOfFile();
            if (local == expected)
                return ErrorInfo.NONE;
            Log.Error($"ValidateObbChecksum: S3 Checksum {expected} does not match local checksum {local}!");
            return DownloadObbErrorCodes.LOCAL_OBB_CHECKSUM_MISMATCH;
        }
        catch (Exception exception)
        {
            return exception;
        }
    }

    private string? PublishedDigest()
    {
        var attribute = s3Attributes.LastOrDefault(each => each.Contains(DigestKey, StringComparison.OrdinalIgnoreCase));
        if (attribute is null)
            return null;
        // With "md5:" at index 2, the digest starts at 2 + 4 = 6. Whatever follows its 32 digits
        // is cut off, and lower case makes it comparable with the result of DigestOfFile.
        var digest = attribute[(attribute.IndexOf(DigestKey, StringComparison.OrdinalIgnoreCase) + DigestKey.Length)..];
        if (digest.Length >= DigestLength && digest[..DigestLength].All(char.IsAsciiHexDigit))
            return digest[..DigestLength].ToLowerInvariant();
        Log.Warning($"The server publishes a digest that can't be read, so the file goes unchecked: {attribute}");
        return null;
    }

    private string DigestOfFile()
    {
        using var file = new FileStream(filePath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        var block = new byte[ObbDownload.BufferSize];
        while (file.Read(block) is var length and > 0)
        {
            digest.AppendData(block, 0, length);
            // An empty file ends the loop before this division. After 8192 of 12288 bytes the
            // result is 66, so Progress is 0.66.
            percentage = (int)(file.Position * 100 / file.Length);
        }
        return Convert.ToHexStringLower(digest.GetHashAndReset());
    }
}
