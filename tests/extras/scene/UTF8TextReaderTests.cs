/*
 * Tests that UTF8TextReader gives the same text whatever its buffer size and can be given one
 * stream after another.
 */
using System.Text;
using zyv.core.util;

namespace Tests.Web;

public sealed class UTF8TextReaderTests
{
    [Test]
    public void Characters_and_line_ends_are_whole_wherever_the_buffer_ends([Range(1, 6)] int bufferSize)
    {
        // The first three characters take 2, 3 and 4 bytes, so small buffers cut through them and
        // can part the two characters of a line end.
        const string text = "ä€🦊\r\nb\n\nc\rd";
        using var reader = new UTF8TextReader(bufferSize);
        reader.SetStream(StreamOf(text));
        Assert.That(reader.ReadToEnd(), Is.EqualTo(text));

        reader.SetStream(StreamOf(text));
        // A lone \r ends a line like \n and \r\n do, and the sixth call returns null at the end.
        Assert.That(Enumerable.Range(0, 6).Select(_ => reader.ReadLine()), Is.EqualTo(new[] { "ä€🦊", "b", "", "c", "d", null }));
    }

    [Test]
    public void Half_a_character_does_not_spill_into_the_next_text()
    {
        using var reader = new UTF8TextReader(8);
        // 0xE2 0x82 are the first two of the three bytes of a euro sign. They must be dropped at
        // the end, not joined to the next stream.
        var cutOff = new MemoryStream([(byte)'a', 0xE2, 0x82]);
        reader.SetStream(cutOff);
        Assert.That(reader.ReadToEnd(), Is.EqualTo("a"));

        reader.SetStream(StreamOf("next"));
        Assert.That(reader.ReadToEnd(), Is.EqualTo("next"));
        Assert.That(cutOff.CanRead, "streams stay open");
    }

    private static MemoryStream StreamOf(string text) => new(Encoding.UTF8.GetBytes(text));
}
