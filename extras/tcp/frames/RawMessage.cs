using System.Diagnostics;
using System.IO.Compression;
using System.Text;
using Stage;
using Vesk.json;
using Vesk.json.events;
using zyv.core.trellServer.messages;
using zyv.core.util;

namespace zyv.core.trellServer.raw;

/// <summary>A frame as it has arrived. Its body is read only where a message is wanted.</summary>
public sealed class RawMessage(uint requestID, RawFlags flags, byte[] body)
{
    /// <summary>Milliseconds after which reading a body is worth an error.</summary>
    public const int ERROR_PARSE_TIME = 4000;

    private const int BytesOfPong = 51;
    private const int BytesOfZlibHeader = 2;

    public uint RequestID => requestID;

    public RawFlags Flags => flags;

    /// <summary>Still compressed, if it was sent so.</summary>
    public byte[] Body => body;

    /// <remarks>Some servers answer a ping with an ordinary message, which only its length and its name give away.</remarks>
    public bool IsPingPong => flags.PingPong || (body.Length == BytesOfPong && body.AsSpan().IndexOf("Pong"u8) >= 0);

    public string AsJsonString() => Encoding.UTF8.GetString(body);

    /// <returns>
    /// A <see cref="NetworkMessageEvent"/> or a <see cref="MessageBundleMessage"/>; an <see cref="Unparseable"/> for anything else,
    /// and null for an empty body.
    /// </returns>
    /// <param name="textReader">Serves one body after another.</param>
    /// <exception cref="InvalidDataException">The body is compressed, and damaged.</exception>
    public object? Deserialize(UTF8TextReader textReader, TrellSocketLogConfiguration logConfiguration)
    {
        if (body.Length == 0)
            return null;

        var began = Stopwatch.GetTimestamp();
        using var stream = OpenBody();
        textReader.SetStream(stream);
        var text = textReader.ReadToEnd();
        logConfiguration.Log(text, LogType.Deserialize);
        var content = JSON.Deserialize(text);
        var message = content is NetworkMessageEvent or MessageBundleMessage ? content : new Unparseable(content);

        var milliseconds = (long)Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        if (milliseconds >= ERROR_PARSE_TIME)
            Log.Error($"Deserializing {message.GetType().Name} took {milliseconds} milliseconds. Bytes - Message: {body.Length}");
        return message;
    }

    private Stream OpenBody() => flags.Compressed
        ? new DeflateStream(new MemoryStream(body, BytesOfZlibHeader, body.Length - BytesOfZlibHeader), CompressionMode.Decompress)
        : new MemoryStream(body);
}
