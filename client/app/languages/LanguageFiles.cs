using System.Text;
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
    /// <summary>English, and over it what the language has: so no key is ever without a text.</summary>
    /// <param name="corrections">Files of the same names, whose texts replace those that come with the game.</param>
    public static Dictionary<string, string> Read(Locale locale, Bundle? corrections = null, bool includeOwn = true)
    {
        Dictionary<string, string> texts = [];
        Add(nameof(Locale.en_US));
        if (locale is not (Locale.en_US or Locale.xx_XX))
            Add(locale.ToString());
        return texts;

        void Add(string language)
        {
            if (includeOwn)
                Parse(TextOf(language), texts);
            Parse(corrections?.FindText($"{language}.txt") ?? "", texts);
        }
    }

    /// <summary>What a language calls itself: its text "menu.language".</summary>
    public static string NameOf(Locale locale)
    {
        Dictionary<string, string> texts = [];
        Parse(TextOf(locale.ToString()), texts);
        return texts.GetValueOrDefault(AsStored("menu.language"), locale.ToString());
    }

    /// <summary>Adds one source to the texts. Of a key that comes again, the later text counts.</summary>
    public static void Parse(string source, Dictionary<string, string> texts)
    {
        using var lines = new StringReader(source);
        while (lines.ReadLine() is { } line)
        {
            if (line.IndexOf('=') is var sign and >= 0)
                texts[AsStored(line[..sign].Trim())] = line[(sign + 1)..].Trim().Replace(@"\n", "\n");
            else if (line != "")
                Log.Error($"Malformed loc entry: '{line}'");
        }
    }

    private static string PathOf(string locale) => Path.Combine(ZYVApplication.streamingAssetsPath, "Localization", $"{locale}.txt");

    private static string TextOf(string locale)
    {
        var text = "";
        try
        {
            // Some editors begin a file with a byte order mark.
            text = Encoding.UTF8.GetString(File.ReadAllBytes(PathOf(locale))).TrimStart('\uFEFF');
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error(exception.Message);
        }
        return text != "" ? text : Assets.Load<TextAsset>($"Localization/{locale}")?.Text ?? "";
    }
}
