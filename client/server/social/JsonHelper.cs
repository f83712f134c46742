using System.Text;
using System.Text.Json;
using Vesk.json;
using Vesk.json.exceptions;

namespace zyv.core.platform.json;

/// <summary>
/// The JSON of the platform service. It follows the rules of <see cref="JSON"/>, but a text that can't be read is an
/// exception: whoever asks the service for something must know that this was no answer.
/// </summary>
public static class JsonHelper
{
    /// <summary>In ASCII, because the header of a request, in which the player's token travels, takes nothing else.</summary>
    public static string Serialize(object? data)
    {
        var text = JSON.ToJSON(data);
        return Ascii.IsValid(text) ? text : string.Concat(text.Select(unit => char.IsAscii(unit) ? unit.ToString() : $"\\u{(int)unit:X4}"));
    }

    /// <summary>For messages and the bodies of requests. Nothing in them has to stay here, so it is the same.</summary>
    public static string SerializeApi(object? data) => Serialize(data);

    /// <exception cref="JsonException">The text is no JSON, or says something else than a <typeparamref name="T"/>.</exception>
    public static T? Deserialize<T>(string? text) => (T?)Deserialize(text, typeof(T));

    /// <inheritdoc cref="Deserialize{T}"/>
    public static object? Deserialize(string? text, Type type)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? throw new JsonException("The text is empty.") : JSON.reader.Read(text, type);
        }
        catch (DeserializationException fault)
        {
            throw new JsonException(fault.Message, fault);
        }
    }
}
