using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>Turns JSON texts into values, and whatever goes wrong on the way into one kind of exception.</summary>
public sealed class ZyvJsonReader
{
    /// <returns>Null as well for an empty text.</returns>
    public object? Read(string? json, Type? targetType) => Read(new SourceText(json), targetType);

    internal object? Read(SourceText json, Type? targetType)
    {
        if (json.IsEmpty)
            return null;

        using var tokens = MorePeekableStream.Create();
        try
        {
            tokens.Open(json);
            return ZyvModelAnalyzer.Shared.ConsumeValue(tokens, targetType);
        }
        catch (Exception cause) when (cause is not MissingSetupException)
        {
            throw DeserializationException.At(tokens.Index, json, cause);
        }
    }
}
