using Stage;
using Tricks.Look;

[assembly: RunAtStart(typeof(GameFonts), nameof(GameFonts.Add))]

namespace Tricks.Look;

/// <summary>
/// The two families of the game: Clockwork for names, titles and buttons, Open Sans for everything that is read.
/// </summary>
internal static class GameFonts
{
    public const string Display = "Clockwork";
    public const string Text = "Open Sans";

    public static void Add()
    {
        var typesetter = Host.Current.Typesetter;
        typesetter.AddFont(Display, FontWeight.Bold, Path.Combine(AppContext.BaseDirectory, "art/fonts/Clockwork.otf"));
        typesetter.SetFallback(Display, Text, FontWeight.Bold);
    }
}
