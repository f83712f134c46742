/*
 * Writes the text of one effect to a file of its own when the command is first stepped, and then
 * ends without waiting for a frame.
 */
using System.Collections;
using Stage;
using Vesk.messages.effect;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;

namespace marro;

/// <summary>Keeps the computer opponent's reasoning in a file beside the program. Where that can't be written, the match goes on without.</summary>
[method: MessageCommandConstructor]
public sealed class AIDetailLoggingCommand(AIDetailLoggingMessage effect) : Command
{
    private readonly string? message = effect.Message;

    protected override IEnumerator execute()
    {
        // Without a text, neither the folder nor a file is made.
        if (!string.IsNullOrEmpty(message))
            Write(Path.Combine(ZYVApplication.dataPath, "ai_detail_logs"), message);
        yield break;
    }

    internal static void Write(string folder, string text)
    {
        try
        {
            Directory.CreateDirectory(folder);
            // The name counts whole seconds, so a second text within the same second replaces the
            // first.
            File.WriteAllText(Path.Combine(folder, $"AI_Detail_Logging_{DateTimeOffset.UtcNow.ToUnixTimeSeconds()}.xml"), text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Could not write the opponent's log into {folder}: {error.Message}");
        }
    }
}
