using System.Globalization;
using System.Text;
using Stage;
using Utils;
using zyv.core;

namespace localization;

/// <summary>The language that the player reads.</summary>
public static class TextLocalization
{
    /// <summary>Keys are put into lower case by its rules. The player's own would lose some: a Turkish I has another small letter.</summary>
    public static readonly CultureInfo EnglishCulture = CultureInfo.GetCultureInfo("en-US");

    /// <summary>Chosen at start-up.</summary>
    public static Locale CurrentLocale = Locale.en_US;

    private const Locale Fallback = Locale.en_US;

    private static CultureInfo? _currentCultureInfo;
    private static CompareInfo? _currentCompareInfo;
    private static SystemLanguage? languageWithoutLocale;

    static TextLocalization() => Host.Made += static () => (CurrentLocale, _currentCompareInfo, languageWithoutLocale) = (Locale.en_US, null, null);

    public static Locale SystemLocale => SystemLanguageToLocale(ZYVApplication.systemLanguage);

    public static CultureInfo CurrentCultureInfo =>
        _currentCultureInfo is { } known && GetIetfLanguageTag(known) == ToIETF(CurrentLocale)
            ? known
            : _currentCultureInfo = ToCultureInfo(CurrentLocale);

    /// <summary>Those of the language at the first call: a sorted list must not change its order under its readers.</summary>
    public static CompareInfo CurrentCompareInfo => _currentCompareInfo ??= CurrentCultureInfo.CompareInfo;

    public static string ToIETF(Locale locale) => locale.ToString().Replace('_', '-');

    public static CultureInfo ToCultureInfo(Locale locale) => new(ToIETF(locale));

    public static string GetIetfLanguageTag(CultureInfo culture) => culture.Name switch
    {
        "zh-CHS" => "zh-Hans",
        "zh-CHT" => "zh-Hant",
        var name => name,
    };

    /// <summary>English for a language that has no locale. The log says so once, though every report asks again.</summary>
    public static Locale SystemLanguageToLocale(SystemLanguage language)
    {
        if (LocaleOf(language) is { } locale)
            return locale;
        if (language == languageWithoutLocale)
            return Fallback;

        languageWithoutLocale = language;
        if (language == SystemLanguage.Unknown)
            Log.Warning($"SystemLanguage unknown, falling back to {Fallback}");
        else if (Enum.IsDefined(language))
            Log.Warning($"Unsupported SystemLanguage {language}, falling back to {Fallback}");
        else
            Log.Error($"Unexpected SystemLanguage: {language}, falling back to {Fallback}");
        return Fallback;
    }

    /// <summary>None for a language that has no locale.</summary>
    public static Locale? LocaleOf(SystemLanguage language) => language switch
    {
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional => Locale.zh_CN,
        SystemLanguage.Danish => Locale.dk_DK,
        SystemLanguage.Dutch => Locale.nl_NL,
        SystemLanguage.English => Locale.en_US,
        SystemLanguage.Finnish => Locale.fi_FI,
        SystemLanguage.French => Locale.fr_FR,
        SystemLanguage.German => Locale.de_DE,
        SystemLanguage.Greek => Locale.el_GR,
        SystemLanguage.Italian => Locale.it_IT,
        SystemLanguage.Japanese => Locale.ja_JP,
        SystemLanguage.Korean => Locale.ko_KR,
        SystemLanguage.Norwegian => Locale.no_NO,
        SystemLanguage.Polish => Locale.pl_PL,
        SystemLanguage.Portuguese => Locale.pt_BR,
        SystemLanguage.Romanian => Locale.ro_RO,
        SystemLanguage.Russian => Locale.ru_RU,
        SystemLanguage.Spanish => Locale.es_ES,
        SystemLanguage.Swedish => Locale.se_SE,
        SystemLanguage.Thai => Locale.th_TH,
        SystemLanguage.Turkish => Locale.tr_TR,
        _ => null,
    };

    /// <summary>The texts as they are stored: keys in lower case, and real line breaks.</summary>
    public static IEnumerable<KeyValuePair<string, string>> LocEnumerator(IEnumerable<Localization> texts) =>
        texts.Select(static text => AsStored(text.Key!, text.Value!));

    /// <inheritdoc cref="LocEnumerator(IEnumerable{Localization})"/>
    public static IEnumerable<KeyValuePair<string, string>> LocEnumerator(IReadOnlyDictionary<string, string> texts) =>
        texts.Select(static text => AsStored(text.Key, text.Value));

    /// <summary>The keys as they are stored.</summary>
    public static IEnumerable<string> LocEnumerator(IEnumerable<string> keys) => keys.Select(AsStored);

    // The same for plain letters, but a culture takes a hundredth of a second to find that out at its first use.
    internal static string AsStored(string key) => Ascii.IsValid(key) ? key.ToLowerInvariant() : key.ToLower(EnglishCulture);

    private static KeyValuePair<string, string> AsStored(string key, string text) => new(AsStored(key), text.ParseNewLines());

    /// <summary>The names are used as they stand: in file names and towards servers.</summary>
    public enum Locale
    {
        xx_XX = -1,
        en_US = 0,
        en_PH = 1,
        en_SG = 2,
        pt_BR = 3,
        de_DE = 4,
        dk_DK = 5,
        el_GR = 6,
        es_ES = 7,
        es_MX = 8,
        fr_FR = 9,
        fi_FI = 10,
        it_IT = 11,
        ko_KR = 12,
        nl_NL = 13,
        no_NO = 14,
        pl_PL = 15,
        ro_RO = 16,
        ru_RU = 17,
        se_SE = 18,
        th_TH = 19,
        tr_TR = 20,
        vn_VN = 21,
        zh_CN = 22,
        zh_MY = 23,
        zh_TW = 24,
        ja_JP = 25,
        cs_CZ = 26,
    }
}
