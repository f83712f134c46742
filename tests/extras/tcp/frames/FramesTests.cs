/*
 * Checks the frame layer of the socket protocol without a connection: which frames count as
 * ping-pong, what a body turns into, and how an outgoing frame is laid out in bytes. The body
 * cases go through Describe, which turns the result of Deserialize into a short text to compare.
 * All reading shares one UTF8TextReader, so a body must leave nothing behind that spoils the next.
 */
using System.IO.Compression;
using System.Text;
using zyv.core.trellServer;
using zyv.core.trellServer.messages;
using zyv.core.trellServer.raw;
using zyv.core.util;

namespace Tests;

public sealed class FramesTests : ClientTest
{
    private readonly UTF8TextReader reader = new(16);

    /// <summary>
    /// PadLeft only widens, so length 4 is the bare word. With flags 0 a body of 51 bytes counts as
    /// a pong, but the same text at 50 or 52 does not.
    /// </summary>
    [TestCase(51, 0u, true)]
    [TestCase(50, 0u, false)]
    [TestCase(52, 0u, false)]
    [TestCase(4, 4u, true)]
    public void A_pong_is_known_by_its_flag_or_its_length(int length, uint flags, bool isPong) =>
        Assert.That(new RawMessage(1, new(flags), Encoding.UTF8.GetBytes("Pong".PadLeft(length))).IsPingPong, Is.EqualTo(isPong));

    [TestCase("""{"name":"DigestSalt","value":{"salt":"ü"}}""", "DigestSalt ü")]
    [TestCase("""{"name":"MessageBundleMessage","value":{"messages":[{"name":"RequestedUsername","value":{}}]}}""", "1 message")]
    [TestCase("""{"name":"Martian","value":{}}""", "unparseable map")]
    [TestCase("12", "unparseable 12")]
    [TestCase("{", "unparseable")]
    [TestCase("", "nothing")]
    public void A_body_is_a_message_a_bundle_or_nothing_that_we_know(string body, string content)
    {
        var bytes = Encoding.UTF8.GetBytes(body);
        // Two filler bytes stand where a zlib header would be. They do not form a valid one, so
        // the case passes only if the reader skips them unchecked.
        var packed = new MemoryStream("??"u8.ToArray().Concat(Deflate(bytes)).ToArray());

        Assert.That(Describe(new RawMessage(1, RawFlags.DEFAULT, bytes)), Is.EqualTo(content));
        if (body.Length > 0)
            Assert.That(Describe(new RawMessage(1, new(1), packed.ToArray())), Is.EqualTo(content));
    }

    /// <summary>
    /// The first number counts what follows it: 4 bytes of number and 4 of flags give 8. The quoted
    /// é adds 22 C3 A9 22, four bytes, hence 12 or 0C.
    /// </summary>
    [TestCase(null, 32u, "0000000800000007 00000020")]
    [TestCase("é", 0u, "0000000C00000007 00000000 22C3A922")]
    public void A_frame_counts_its_bytes_and_writes_numbers_from_the_left(string? message, uint flags, string bytes) =>
        Assert.That(Convert.ToHexString(FrameFormat.Pack(7, new(flags), message)), Is.EqualTo(bytes.Replace(" ", "")));

    private static byte[] Deflate(byte[] bytes)
    {
        var packed = new MemoryStream();
        // The stream has to be disposed before ToArray, because only then are the last compressed
        // bytes written out.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest))
            deflate.Write(bytes);
        return packed.ToArray();
    }

    /// <summary>
    /// The map case must come before the general Unparseable one, which would otherwise take it.
    /// Trim removes the space that is left when Message is null or empty.
    /// </summary>
    private string Describe(RawMessage frame) => frame.Deserialize(reader, new TrellSocketLogConfiguration()) switch
    {
        null => "nothing",
        DigestSalt salt => $"DigestSalt {salt.Salt}",
        MessageBundleMessage bundle => $"{bundle.messages!.Length} message",
        Unparseable { Message: System.Collections.IDictionary } => "unparseable map",
        Unparseable other => $"unparseable {other.Message}".Trim(),
        var other => other.ToString()!,
    };
}
