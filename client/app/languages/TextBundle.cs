using Vesk.json;
using Vesk.utils.localization;

namespace localization;

/// <summary>A text from a server, which brings its translations along.</summary>
public sealed class TextBundle
{
    /// <summary>The key of a text of the game's own, for a bundle that has neither the player's language nor English.</summary>
    [JsonName("token")]
    public string? Token;

    /// <summary>By the names of locales.</summary>
    [JsonName("bundle")]
    public Dictionary<string, string?>? Bundle;

    public LocalizableText Text => new(In(TextLocalization.CurrentLocale) ?? In(TextLocalization.Locale.en_US) ?? Token ?? "");

    private string? In(TextLocalization.Locale locale) => Bundle?.GetValueOrDefault(locale.ToString());
}
