using System.Security.Cryptography;
using System.Text;
using static System.Buffers.Binary.BinaryPrimitives;

namespace Stage.Press;

/// <summary>
/// The signature at the end of a program for macOS: the hashes of its pages, and of what else makes the app. It names no publisher.
/// The system ends a program as soon as a hash is wrong.
/// </summary>
internal static class MacSignature
{
    private const int PageLength = 4096;

    // Two of the commands at a program's beginning, by which the system loads it.
    private const int LoadSegment = 0x19;
    private const int LoadSignature = 0x1D;

    /// <summary>Replaces the signature that the build gave the program, which knows nothing of an app.</summary>
    public static byte[] Sign(byte[] program, string name, byte[] properties, byte[] seal)
    {
        var code = program[..ReadInt32LittleEndian(Command(program, LoadSignature)[8..])];
        // The first page tells how long the signature is, and the signature holds the hash of that page.
        MakeRoom(code, Signature().Length);
        return [.. code, .. Signature()];

        byte[] Signature()
        {
            const int headLength = 36;
            var (requirements, publisher) = (Blob(0xFADE0C01, Numbers(0)), Blob(0xFADE0B01, []));
            var directory = Directory(code, name, seal, requirements, properties);
            var places = Numbers(3, 0, headLength, 2, headLength + directory.Length, 0x10000, headLength + directory.Length + requirements.Length);
            return Blob(0xFADE0CC0, [.. places, .. directory, .. requirements, .. publisher]);
        }
    }

    /// <summary>The signature belongs to the program's last segment, which ends with the file.</summary>
    private static void MakeRoom(byte[] code, int signatureLength)
    {
        WriteInt32LittleEndian(Command(code, LoadSignature)[12..], signatureLength);
        var segment = Command(code, LoadSegment, "__LINKEDIT");
        var length = code.Length + signatureLength - ReadInt64LittleEndian(segment[40..]);
        WriteInt64LittleEndian(segment[48..], length);
        // In memory it takes whole pages, which are larger there.
        WriteInt64LittleEndian(segment[32..], (length + 0x3FFF) & ~0x3FFF);
    }

    private static byte[] Directory(byte[] code, string name, params byte[][] besidesPages)
    {
        const int headLength = 88, version = 0x20400, withoutPublisher = 2, kindOfHashesAndPages = 0x2002000C, startsApp = 1;
        byte[] identity = [.. Encoding.UTF8.GetBytes(name), 0];
        byte[] others = [.. besidesPages.SelectMany(SHA256.HashData)];
        byte[] pages = [.. code.Chunk(PageLength).SelectMany(SHA256.HashData)];
        var firstSegmentLength = ReadInt64LittleEndian(Command(code, LoadSegment, "__TEXT")[48..]);
        // The noughts stand for what only other programs have.
        return Blob(0xFADE0C02,
        [
            .. Numbers(version, withoutPublisher, headLength + identity.Length + others.Length, headLength),
            .. Numbers(besidesPages.Length, pages.Length / SHA256.HashSizeInBytes, code.Length, kindOfHashesAndPages),
            .. Numbers(0, 0, 0, 0, 0, 0, 0, 0, 0, firstSegmentLength, 0, startsApp),
            .. identity,
            .. others,
            .. pages,
        ]);
    }

    private static Span<byte> Command(byte[] program, int kind, string segment = "")
    {
        var command = program.AsSpan(32);
        for (var left = ReadInt32LittleEndian(program.AsSpan(16)); left > 0; left--)
        {
            if (ReadInt32LittleEndian(command) == kind && command[8..].StartsWith(Encoding.ASCII.GetBytes(segment)))
                return command;
            command = command[ReadInt32LittleEndian(command[4..])..];
        }
        throw new InvalidDataException("The build has left the program for macOS unsigned.");
    }

    private static byte[] Blob(uint kind, byte[] content) => [.. Numbers(kind, 8 + content.Length), .. content];

    /// <summary>In a signature the highest byte comes first, unlike in the program.</summary>
    private static byte[] Numbers(params long[] numbers)
    {
        var bytes = new byte[4 * numbers.Length];
        foreach (var (index, number) in numbers.Index())
            WriteUInt32BigEndian(bytes.AsSpan(4 * index), (uint)number);
        return bytes;
    }
}
