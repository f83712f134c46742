/*
 * Maps a culture to a language by its two-letter ISO code. Chinese needs a second step, because
 * that code doesn't tell the script.
 */
using System.Globalization;
using static zyv.core.SystemLanguage;

namespace zyv.core;

/// <summary>The language that a device is set to, without its region.</summary>
public enum SystemLanguage
{
    /// <summary>
    /// The numbers are implicit and start at 0 (Afrikaans 0, Arabic 1), so a name inserted in the
    /// middle shifts those after it.
    /// </summary>
    Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, ChineseSimplified, ChineseTraditional, Czech, Danish,
    Dutch, English, Estonian, Faroese, Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic, Indonesian, Italian,
    Japanese, Korean, Latvian, Lithuanian, Norwegian, Polish, Portuguese, Romanian, Russian, SerboCroatian, Slovak, Slovenian,
    Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese, Unknown,
}

internal static class SystemLanguages
{
    /// <summary>
    /// Related codes share a result, as "hr" and "sr" do, and a code without an arm gives Unknown.
    /// </summary>
    public static SystemLanguage Of(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "af" => Afrikaans, "ar" => Arabic, "be" => Belarusian, "bg" => Bulgarian, "ca" => Catalan, "cs" => Czech,
        "da" => Danish, "de" => German, "el" => Greek, "en" => English, "es" => Spanish, "et" => Estonian,
        "eu" => Basque, "fi" => Finnish, "fo" => Faroese, "fr" => French, "he" => Hebrew, "hu" => Hungarian,
        "id" => Indonesian, "is" => Icelandic, "it" => Italian, "ja" => Japanese, "ko" => Korean, "lt" => Lithuanian,
        "lv" => Latvian, "nl" => Dutch, "pl" => Polish, "pt" => Portuguese, "ro" => Romanian, "ru" => Russian,
        "sk" => Slovak, "sl" => Slovenian, "sv" => Swedish, "th" => Thai, "tr" => Turkish, "uk" => Ukrainian,
        "vi" => Vietnamese,
        "bs" or "hr" or "sr" => SerboCroatian,
        "nb" or "nn" or "no" => Norwegian,
        "zh" => ScriptOfChinese(culture),
        _ => Unknown,
    };

    /// <summary>
    /// Climbs the parents until a script turns up: zh-Hant-TW leads to zh-Hant, hence
    /// ChineseTraditional. Plain zh leads to the invariant culture, where the recursion ends with
    /// Chinese.
    /// </summary>
    private static SystemLanguage ScriptOfChinese(CultureInfo culture) => culture.Name switch
    {
        "zh-Hans" => ChineseSimplified,
        "zh-Hant" => ChineseTraditional,
        "" => Chinese,
        _ => ScriptOfChinese(culture.Parent),
    };
}
