namespace zyv.core.networking.commands;

/// <summary>What a server sends, to be read on a worker thread. A read ends when the download does, so nobody waits for a silent server.</summary>
/// <param name="ended">Cancelled when nothing of it is wanted any more.</param>
/// <param name="beforeEachRead">Starts the limit of silence anew.</param>
internal sealed class ResponseBody(Stream stream, CancellationToken ended, Action beforeEachRead) : Stream
{
    public override bool CanRead => true;

    public override bool CanSeek => false;

    public override bool CanWrite => false;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    public override int Read(byte[] buffer, int offset, int count)
    {
        beforeEachRead();
        return stream.ReadAsync(buffer, offset, count, ended).GetAwaiter().GetResult();
    }

    public override void Flush()
    {
    }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
}
