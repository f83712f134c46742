/*
 * Adds the texts on offer, their titles and a sort type to the prompt and account that a step
 * inherits.
 */
using Vesk.json;
using Vesk.utils.localization;

namespace Networking.selection.targetinformation;

/// <summary>Choose one of several texts.</summary>
public class CustomChoiceTargetInformation : TargetInformation
{
    [JsonName("sortType")] public string? SortType;
    [JsonName("choices")] public LocalizableText[]? Choices;
    [JsonName("titles")] public LocalizableText[]? Titles;
}
