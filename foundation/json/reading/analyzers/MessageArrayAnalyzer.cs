using System.Text.Json;
using Vesk.json.events;

namespace Vesk.json;

/// <summary>
/// Reads the messages of a bundle, or of a save, as if each had come alone: one that is unknown or unreadable is left out, and
/// the others arrive.
/// </summary>
[ZyvTypeAnalyzer]
public sealed class MessageArrayAnalyzer() : ZyvTypeAnalyzer(typeof(NetworkMessageEvent[]), typeof(List<ZYVEvent>))
{
    public override bool Analyze(ZyvModelAnalyzer analyzer, MorePeekableStream tokens, Type targetType, out object? result)
    {
        result = null;
        if (tokens.NextKind != JsonTokenType.StartArray)
            return false;

        var count = tokens.CountItems();
        var messages = new List<NetworkMessageEvent>();
        tokens.Pop();
        for (var index = 0; index < count; index++)
        {
            // Looking first spares an exception for each unknown one.
            if (tokens.NextKind != JsonTokenType.StartObject || ZyvModelAnalyzer.PeekMessage(tokens) is null)
                tokens.Skip();
            else if (tokens.ReadOrSkip<NetworkMessageEvent>() is { } message)
                messages.Add(message);
        }
        tokens.Pop();

        if (messages.Count < count)
            Logging.Debug.LogWarning($"Left out {count - messages.Count} of {count} messages: they are unknown or can't be read.");
        result = targetType.IsArray ? messages.ToArray() : new List<ZYVEvent>(messages);
        return true;
    }
}
