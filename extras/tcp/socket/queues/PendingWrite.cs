using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

/// <summary>A frame to be written. It keeps its number when it is written again on another connection.</summary>
/// <param name="Message">None makes an empty frame.</param>
internal readonly record struct PendingWrite(object? Message, RawFlags Flags, uint RequestID)
{
    private static uint lastID;

    public PendingWrite(object? message, RawFlags flags) : this(message, flags, NextID())
    {
    }

    public byte[] ToFrame() => FrameFormat.Pack(RequestID, Flags, Message);

    /// <summary>No two sockets of the program share one.</summary>
    private static uint NextID() => Interlocked.Increment(ref lastID);
}
