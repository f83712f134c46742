using System.Text.Json;
using Vesk.json;

namespace Services;

/// <summary>What the makers say today: as a file for everybody, and in the lobby to whoever asks.</summary>
internal sealed class DailyMessage(TimeProvider time)
{
    /// <summary>None on a day without a message.</summary>
    public string? Text { get; set; } = "Tonight the clock is wound. All games wait for you.";

    private Dictionary<string, object> Words => Bundle(Text ?? "");

    public void Open(Door door) => door.Get("/content/motd/motd.json", _ => Text is null ? throw new Refusal(404, "No message.") : JSON.ToJSON(
        new Dictionary<string, object> { ["message"] = Words["bundle"], ["urgency"] = "severe", ["date"] = time.GetUtcNow().ToUnixTimeMilliseconds() }));

    /// <param name="frame">What a player has written to the lobby. The game alone knows this message's class.</param>
    /// <returns>None if the frame asks for something else.</returns>
    public string? AnswerTo(string frame)
    {
        if (!IsQuestion(frame))
            return null;
        return JSON.ToJSON(Text is null
            ? Message("NoMotdSet", [])
            : Message("Motd", new() { ["id"] = 1, ["title"] = Bundle("From the tower"), ["text"] = Words }));
    }

    private static Dictionary<string, object> Message(string name, Dictionary<string, object> value) => new() { ["name"] = name, ["value"] = value };

    private static Dictionary<string, object> Bundle(string text) => new() { ["bundle"] = new Dictionary<string, object> { ["en_US"] = text } };

    private static bool IsQuestion(string frame)
    {
        try
        {
            return JsonDocument.Parse(frame).RootElement.GetProperty("name").ValueEquals("GetMotd");
        }
        catch (Exception exception) when (exception is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return false;
        }
    }
}
