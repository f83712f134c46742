using System.Text;

namespace zyv.core.util;

/// <summary>
/// Reads one text after another through the same buffers, so that a socket needs no new reader for each message. The streams
/// stay their owners': none is closed here.
/// </summary>
public sealed class UTF8TextReader(int bufferSize) : TextReader
{
    private readonly Decoder utfDecoder = Encoding.UTF8.GetDecoder();
    private readonly byte[] byteBuffer = new byte[bufferSize];
    private readonly char[] charBuffer = new char[Encoding.UTF8.GetMaxCharCount(bufferSize)];
    private int charPos;
    private int charLen;
    private Stream? stream;

    public void SetStream(Stream newStream)
    {
        ArgumentNullException.ThrowIfNull(newStream);
        stream = newStream;
        DiscardBufferedData();
    }

    /// <summary>Drops all that was taken from the stream but not read yet, also the first half of a character.</summary>
    public void DiscardBufferedData()
    {
        charPos = charLen = 0;
        utfDecoder.Reset();
    }

    public override int Peek() => HasMore() ? charBuffer[charPos] : -1;

    public override int Read() => HasMore() ? charBuffer[charPos++] : -1;

    public override string ReadToEnd()
    {
        var text = new StringBuilder();
        for (; HasMore(); charPos = charLen)
            text.Append(charBuffer, charPos, charLen - charPos);
        return text.ToString();
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            stream = null;
        base.Dispose(disposing);
    }

    private bool HasMore() => charPos < charLen || ReadBuffer() > 0;

    private int ReadBuffer()
    {
        if (stream is null)
            throw new InvalidOperationException($"There is nothing to read from. Call {nameof(SetStream)} first.");

        charPos = charLen = 0;
        // A read may bring less than one character.
        while (charLen == 0 && stream.Read(byteBuffer) is var count and > 0)
            charLen = utfDecoder.GetChars(byteBuffer, 0, count, charBuffer, 0);
        return charLen;
    }
}
