namespace Services.Wires;

/// <summary>Tells a <see cref="Wire"/> of all that passes its end.</summary>
internal sealed class WatchedStream : Stream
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

    public override bool CanRead => true;

    public override bool CanWrite => true;

    public override bool CanSeek => false;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default)
    {
        Wire.Change(() => end.IsWaiting = true);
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
        Wire.Change(() => end.Sent += buffer.Length);
        return output.WriteAsync(buffer, cancellationToken);
    }

    public override Task<int> ReadAsync(byte[] buffer, int offset, int count, CancellationToken cancellationToken) =>
        ReadAsync(buffer.AsMemory(offset, count), cancellationToken).AsTask();

    public override Task WriteAsync(byte[] buffer, int offset, int count, CancellationToken cancellationToken) =>
        WriteAsync(buffer.AsMemory(offset, count), cancellationToken).AsTask();

    public override int Read(byte[] buffer, int offset, int count) => ReadAsync(buffer, offset, count, default).GetAwaiter().GetResult();

    public override void Write(byte[] buffer, int offset, int count) => WriteAsync(buffer, offset, count, default).GetAwaiter().GetResult();

    public override Task FlushAsync(CancellationToken cancellationToken) => output.FlushAsync(cancellationToken);

    public override void Flush() => output.Flush();

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (Interlocked.Exchange(ref isClosed, 1) == 0)
        {
            input.Dispose();
            output.Dispose();
            wire.Close(end);
        }
        base.Dispose(disposing);
    }
}
