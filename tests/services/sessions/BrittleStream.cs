/*
 * Reads and writes draw on one shared allowance of bytes; the call that oversteps it disposes the
 * inner stream and throws an IOException.
 */
using Services.Wires;

namespace Services;

/// <summary>A connection that breaks once it has carried so many bytes, be it in the middle of a frame.</summary>
internal sealed class BrittleStream(Stream stream, int bytesUntilCut) : Connection
{
    private int left = bytesUntilCut;

    public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default)
    {
        var count = await stream.ReadAsync(buffer, cancellationToken);
        // A read that oversteps fails as a whole, even if some of its bytes were within the
        // allowance.
        return Carry(count) == count ? count : throw Break();
    }

    public override async ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken cancellationToken = default)
    {
        // What still fits is written before the break, so the other side can receive a torn frame.
        var count = Carry(buffer.Length);
        await stream.WriteAsync(buffer[..count], cancellationToken);
        if (count < buffer.Length)
            throw Break();
    }

    public override Task FlushAsync(CancellationToken cancellationToken) => stream.FlushAsync(cancellationToken);

    public override void Flush() => stream.Flush();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            stream.Dispose();
        base.Dispose(disposing);
    }

    /// <returns>How many of them still pass.</returns>
    private int Carry(int count)
    {
        // With 3 left and a count of 8, left becomes -5 and 3 pass; after that the sum is negative
        // and clamps to 0.
        var after = Interlocked.Add(ref left, -count);
        return Math.Clamp(count + after, 0, count);
    }

    private IOException Break()
    {
        stream.Dispose();
        return new IOException("The connection was cut, as the test wants it.");
    }
}
