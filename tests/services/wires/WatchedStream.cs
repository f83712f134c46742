/*
 * Passes reads and writes on to two inner streams and keeps its end of the wire up to date: open,
 * waiting for input, and how many bytes were sent and received.
 */
namespace Services.Wires;

/// <summary>Tells a <see cref="Wire"/> of all that passes its end.</summary>
internal sealed class WatchedStream : Connection
{
    private readonly Stream input;
    private readonly Stream output;
    private readonly Wire wire;
    private readonly WireEnd end;
    private int isClosed;

    public WatchedStream(Stream input, Stream output, Wire wire, WireEnd end)
    {
        (this.input, this.output, this.wire, this.end) = (input, output, wire, end);
        end.IsOpen = true;
    }

    public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default)
    {
        Wire.Change(() => end.IsWaiting = true);
        // Stays 0 if the read fails or is cancelled, so the end stops waiting without counting any
        // bytes.
        var length = 0;
        try
        {
            return length = await input.ReadAsync(buffer, cancellationToken);
        }
        finally
        {
            Wire.Change(() => (end.IsWaiting, end.Received) = (false, end.Received + length));
        }
    }

    public override ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken cancellationToken = default)
    {
        // Counted before the bytes go out, so the other end can't receive them before they count
        // as sent.
        Wire.Change(() => end.Sent += buffer.Length);
        return output.WriteAsync(buffer, cancellationToken);
    }

    public override Task FlushAsync(CancellationToken cancellationToken) => output.FlushAsync(cancellationToken);

    public override void Flush() => output.Flush();

    protected override void Dispose(bool disposing)
    {
        // Only the first call closes the streams and the end, even if two threads dispose at once.
        if (Interlocked.Exchange(ref isClosed, 1) == 0)
        {
            input.Dispose();
            output.Dispose();
            wire.Close(end);
        }
        base.Dispose(disposing);
    }
}
