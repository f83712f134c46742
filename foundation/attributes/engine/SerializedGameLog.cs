using Vesk.attributes;
using Vesk.json;

namespace Vesk.gameLogs;

/// <summary>One entry of a match's log, as the players can read it back.</summary>
public sealed class SerializedGameLog
{
    [JsonName("attributes")] public ReadOnlyAttributes? attributes;

    public override string ToString() =>
        $"SerializedGameLog: {attributes?.GetAttributeValue(JYAttributes.LogText, null)?.DisplayText}";
}
