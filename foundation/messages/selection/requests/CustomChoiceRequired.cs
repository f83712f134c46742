/*
 * Carries a button request as JSON fields and sums itself up as text for reading.
 */
using Utils;
using Vesk.json;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace Networking.selection.messages;

/// <summary>Asks the player to press one of several buttons.</summary>
public class CustomChoiceRequired : SelectionMessage
{
    [JsonName("sortType")] public string? SortType;
    [JsonName("buttons")] public LocalizableText[]? Buttons;
    [JsonName("sourceEntity")] public EntityID? SourceEntity;
    [JsonName("kind")] public string? Kind;

    public override string ToString()
    {
        // Takes only the ids, so the text shows no localized wording; without buttons,
        // `JoinString` is handed null instead of a list.
        var buttons = StringUtil.JoinString(Buttons?.Select(button => button.ID), ", ");
        return $"[CustomChoiceRequired] Counter {Counter}, Kind {Kind}, Buttons {buttons}";
    }
}
