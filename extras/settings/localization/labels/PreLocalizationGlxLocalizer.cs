using Stage;
using Stage.UI;
using zyv.core;
using static localization.TextLocalization;

namespace localization;

/// <summary>For a label that is seen before any texts are loaded: it brings its own, and goes by the language of the device.</summary>
public sealed class PreLocalizationGlxLocalizer : Component, IOnActivated
{
    /// <summary>The first serves every language that has none.</summary>
    [Authored]
    public List<LocPair> translations = [];

    private Label? _text;

    public void OnActivated()
    {
        _text = _text.OrNone() ?? this.GetComponentOrThrow<Label>();
        _text.Text = getLocalizedValue(translations);
    }

    /// <param name="otherwise">For a device in a language that games seldom speak.</param>
    internal static string getLocalizedValue(List<LocPair> pairs, Locale otherwise = Locale.en_US)
    {
        var locale = ZYVApplication.systemLanguage switch
        {
            SystemLanguage.English => Locale.en_US,
            SystemLanguage.French => Locale.fr_FR,
            SystemLanguage.German => Locale.de_DE,
            SystemLanguage.Italian => Locale.it_IT,
            SystemLanguage.Spanish => Locale.es_ES,
            _ => otherwise,
        };
        return pairs.Count == 0 ? "" : pairs.FirstOrDefault(pair => pair.Locale == locale, pairs[0]).LocaleText;
    }

    public readonly record struct LocPair(Locale Locale, string LocaleText);
}
