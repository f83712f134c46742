using System.Text;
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

        var messages = new List<NetworkMessageEvent>(tokens.CountItems());
        var leftOut = new List<string>();
        tokens.Pop();
        while (tokens.NextKind != JsonTokenType.EndArray)
        {
            // So the writer leaves out what holds itself, as the save in a finished game's results holds these results.
            if (tokens.NextKind == JsonTokenType.Null)
            {
                tokens.Skip();
                continue;
            }

            // Looking first spares an exception for each unknown one.
            var type = tokens.NextKind == JsonTokenType.StartObject ? ZyvModelAnalyzer.PeekMessage(tokens) : null;
            if (type is null)
            {
                leftOut.Add(Encoding.UTF8.GetString(ZyvModelAnalyzer.PeekMessageName(tokens)));
                tokens.Skip();
            }
            else if (tokens.ReadOrSkip<NetworkMessageEvent>() is { } message)
                messages.Add(message);
            else
                leftOut.Add(type.Name);
        }
        tokens.Pop();

        if (leftOut.Count > 0)
            Report(leftOut);
        result = targetType.IsArray ? messages.ToArray() : new List<ZYVEvent>(messages);
        return true;
    }

    private static void Report(List<string> leftOut)
    {
        const int mostNames = 10;
        var names = leftOut.Distinct().Take(mostNames).Select(static name => name.Length > 0 ? name : "no message at all");
        Logging.Debug.Logger.Warn($"Messages left out, since they are unknown or can't be read: {leftOut.Count} ({string.Join(", ", names)})");
    }
}
