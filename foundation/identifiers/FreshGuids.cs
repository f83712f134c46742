using System.Security.Cryptography;

namespace Vesk.utils.ids;

/// <summary>
/// Random GUIDs for things that are made by the dozen. <see cref="Guid.NewGuid"/> calls the operating system for each one,
/// which for the entities of a match takes as long as a whole round of play.
/// </summary>
internal static class FreshGuids
{
    private const int BytesOfGuid = 16;
    private const int GuidsOfBatch = 256;

    [ThreadStatic] private static byte[]? batch;
    [ThreadStatic] private static int left;

    public static Guid Next()
    {
        if (left == 0)
        {
            FillAtRandom(batch ??= new byte[GuidsOfBatch * BytesOfGuid]);
            left = GuidsOfBatch;
        }

        var bytes = batch.AsSpan(--left * BytesOfGuid, BytesOfGuid);
        // The version (4, for random) and the variant of RFC 4122.
        bytes[6] = (byte)((bytes[6] & 0x0F) | 0x40);
        bytes[8] = (byte)((bytes[8] & 0x3F) | 0x80);
        return new Guid(bytes, bigEndian: true);
    }

    /// <summary>On Linux the runtime would load a library of cryptography for this, which takes 5 MB and draws on the same source.</summary>
    private static void FillAtRandom(byte[] bytes)
    {
        if (!OperatingSystem.IsLinux())
        {
            RandomNumberGenerator.Fill(bytes);
            return;
        }

        using var source = new FileStream("/dev/urandom", FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
        source.ReadExactly(bytes);
    }
}
