using Vesk.json;
using Vesk.messages.effect;

/// <summary>A line for the log that the players read during the game.</summary>
public class GameLogMessage : EffectMessage
{
    [JsonName("message")] public LoggedMessage? Message;

    public string? ulMessage => Message?.ulMessage;
    public Dictionary<string, object?>? TextVars => Message?.TextVars;

    public class LoggedMessage
    {
        /// <summary>The key of the line's text.</summary>
        [JsonName("id")] public string? ulMessage;

        [JsonName("textVars")] public Dictionary<string, object?>? TextVars;
    }
}
