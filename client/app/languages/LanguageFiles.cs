using Stage;
using zyv.core;
using static localization.TextLocalization;

namespace localization;

/// <summary>
/// The texts that come with the game: a file for each language, in lines of "key = text". <c>\n</c> in a text breaks the line.
/// There are no comments and no other escapes.
/// </summary>
public static class LanguageFiles
{
    /// <summary>That of the device, if the game speaks it; otherwise <see cref="Locale.xx_XX"/>, which reads English.</summary>
    public static Locale ForThisDevice =>
        LocaleOf(ZYVApplication.systemLanguage) is { } locale && File.Exists(PathOf(locale)) ? locale : Locale.xx_XX;

    public static string PathOf(Locale locale) => Path.Combine(ZYVApplication.streamingAssetsPath, "Localization", $"{locale}.txt");

    /// <summary>English, and over it what the language has: so no key is ever without a text.</summary>
    public static Dictionary<string, string> Read(Locale locale)
    {
        Dictionary<string, string> texts = [];
        Parse(TextOf(Locale.en_US), texts);
        if (locale is not (Locale.en_US or Locale.xx_XX))
            Parse(TextOf(locale), texts);
        return texts;
    }

    /// <summary>Adds one source to the texts. Of a key that comes again, the later text counts.</summary>
    public static void Parse(string source, Dictionary<string, string> texts)
    {
        foreach (var line in source.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
        {
            var sign = line.IndexOf('=');
            if (sign < 0)
                Log.Error($"Malformed loc entry: '{line}'");
            else
                texts[AsStored(line[..sign].Trim())] = line[(sign + 1)..].Trim().Replace(@"\n", "\n");
        }
    }

    private static string TextOf(Locale locale)
    {
        var text = "";
        try
        {
            text = File.ReadAllText(PathOf(locale));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error(exception.Message);
        }
        return text != "" ? text : Assets.Load<TextAsset>($"Localization/{locale}")?.Text ?? "";
    }
}
