using Vesk.attributes;
using Vesk.json;
using Vesk.messages.effect;
using Vesk.utils.localization;

namespace Vesk.gameLogs;

/// <summary>An entry for the log that the players can read back, before it is written.</summary>
public sealed class GameLog : ObjectAttributes
{
    /// <param name="text">A text key.</param>
    public GameLog(string text, TextVariables? tv) => SetAttribute(JYAttributes.LogText, new LocalizableTextVariables(text, tv));

    public SerializedGameLog ToSerializedLog() => new() { attributes = SerializeAttributes().AsReadOnly };
}

/// <summary>Shows the players a new entry.</summary>
public class GameLogEffect : EffectMessage
{
    [JsonName("log")] public SerializedGameLog? log;
}
