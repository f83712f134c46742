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

    private static string getLocalizedValue(List<LocPair> pairs)
    {
        var locale = ZYVApplication.systemLanguage switch
        {
            SystemLanguage.French => Locale.fr_FR,
            SystemLanguage.German => Locale.de_DE,
            SystemLanguage.Italian => Locale.it_IT,
            SystemLanguage.Spanish => Locale.es_ES,
            _ => Locale.en_US,
        };
        return pairs.Count == 0 ? "" : pairs.FirstOrDefault(pair => pair.Locale == locale, pairs[0]).LocaleText;
    }

    public readonly record struct LocPair(Locale Locale, string LocaleText);
}
