using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>
/// The one way in and out of JSON: messages, saves, caches and web requests all pass here and follow the same rules.
/// Only members with a <see cref="JsonNameAttribute"/> travel, and those without a value are left out.
/// </summary>
/// <remarks>
/// A text that can't be read gives null and is nobody's exception. <see cref="MissingSetupException"/> alone passes
/// through, because the program is at fault then and not the text.
/// </remarks>
public static class JSON
{
    /// <summary>How deep objects and arrays may lie in each other, lest a hostile text exhaust the stack.</summary>
    public const int MaxDepth = 256;

    public static readonly ZyvJsonReader reader = new();
    public static readonly ZyvJsonWriter writer = new();

    public static string ToJSON(object? obj, bool prettyPrint = false) => writer.Write(obj, prettyPrint);

    public static void WriteToStream(object? obj, TextWriter output, bool prettyPrint = false) =>
        output.Write(writer.Write(obj, prettyPrint));

    /// <summary>Without a type, messages become objects of their class and other objects maps.</summary>
    public static object? Deserialize(string? input, Type? type = null) =>
        TryDeserialize(input, out var value, type) ? value : null;

    /// <summary>Unlike its siblings it says why a text can't be read, by a <see cref="DeserializationException"/>.</summary>
    public static object? Deserialize(TextReader textReader) => reader.Read(textReader.ReadToEnd(), null);

    /// <summary>For frames of a websocket. They are UTF-8, and a long one is read much sooner if no text is made of it first.</summary>
    public static object? Deserialize(ReadOnlySpan<byte> frame) => TryDeserialize(frame, out var value) ? value : null;

    public static T? Deserialize<T>(string? input) => Deserialize(input, typeof(T)) is T value ? value : default;

    public static void Deserialize<T>(string? input, out T? value) => value = Deserialize<T>(input);

    public static bool TryDeserialize(string? input, out object? value, Type? type = null) =>
        TryDeserialize(new SourceText(input), out value, type);

    /// <inheritdoc cref="Deserialize(ReadOnlySpan{byte})"/>
    public static bool TryDeserialize(ReadOnlySpan<byte> frame, out object? value) =>
        TryDeserialize(new SourceText(frame), out value, type: null);

    private static bool TryDeserialize(SourceText text, out object? value, Type? type)
    {
        try
        {
            value = reader.Read(text, type);
            return true;
        }
        catch (DeserializationException)
        {
            value = null;
            return false;
        }
    }

    public static bool TryDeserialize<T>(string? input, out T? value)
    {
        var success = TryDeserialize(input, out var untyped, typeof(T));
        value = untyped is T typed ? typed : default;
        return success;
    }
}
