using System.Buffers.Binary;
using System.Text;
using Vesk.json;

namespace zyv.core.trellServer.raw;

/// <summary>How a message becomes bytes and back: its length, its number and its flags, each in four bytes, and then its text.</summary>
internal static class FrameFormat
{
    public const int HEADER_SIZE = 12;

    /// <summary>The length counts what follows it: the two other numbers, and the body.</summary>
    private const int SizeOfLength = 4;

    /// <param name="message">None makes an empty body.</param>
    public static byte[] Pack(uint requestID, RawFlags flags, object? message)
    {
        var text = message is null ? "" : JSON.ToJSON(message);
        var frame = new byte[HEADER_SIZE + Encoding.UTF8.GetByteCount(text)];
        BinaryPrimitives.WriteInt32BigEndian(frame, frame.Length - SizeOfLength);
        BinaryPrimitives.WriteUInt32BigEndian(frame.AsSpan(4), requestID);
        BinaryPrimitives.WriteUInt32BigEndian(frame.AsSpan(8), (uint)flags);
        Encoding.UTF8.GetBytes(text, frame.AsSpan(HEADER_SIZE));
        return frame;
    }

    /// <summary>Waits for a whole frame, however many pieces it comes in.</summary>
    /// <exception cref="EndOfStreamException">The other end has closed the connection.</exception>
    public static async Task<RawMessage> Read(Stream stream, CancellationToken cancelled)
    {
        var header = await ReadExactly(stream, HEADER_SIZE, cancelled);
        var length = BinaryPrimitives.ReadInt32BigEndian(header);
        if (length < 0)
            throw new InvalidOperationException("Packets larger than MAXINT not implemented.");
        if (length < HEADER_SIZE - SizeOfLength)
            throw new InvalidDataException($"A frame of {length} bytes is too short for its own header.");

        return new RawMessage(
            BinaryPrimitives.ReadUInt32BigEndian(header.AsSpan(4)),
            new RawFlags(BinaryPrimitives.ReadUInt32BigEndian(header.AsSpan(8))),
            await ReadExactly(stream, length - (HEADER_SIZE - SizeOfLength), cancelled));
    }

    private static async Task<byte[]> ReadExactly(Stream stream, int count, CancellationToken cancelled)
    {
        var bytes = new byte[count];
        return await stream.ReadAtLeastAsync(bytes, count, throwOnEndOfStream: false, cancelled) == count
            ? bytes
            : throw new EndOfStreamException("Read empty from socket");
    }
}
