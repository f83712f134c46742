using Stage;

namespace Tricks.Look;

/// <summary>The game's kinds of text, in ink. On lacquer they take another colour: <c>Letters.Name.In(Palette.Porcelain)</c>.</summary>
internal static class Letters
{
    // A suit's mark is smaller than the disc that it stands in.
    private const float IconSize = 1.2f;

    public static TextStyle PanelTitle { get; } = Display(42);
    public static TextStyle ScreenTitle { get; } = Display(38);
    public static TextStyle Heading { get; } = Display(24);

    /// <summary>Also for buttons and prompts.</summary>
    public static TextStyle Name { get; } = Display(20);

    public static TextStyle Body { get; } = Text(17);
    public static TextStyle Label { get; } = Text(17, FontWeight.SemiBold);
    public static TextStyle Note { get; } = Text(14, FontWeight.Medium).In(Palette.QuietInk);

    public static TextStyle Display(float size) =>
        new(GameFonts.Display, size) { Weight = FontWeight.Bold, Colour = Palette.Ink, IconSize = IconSize };

    public static TextStyle Text(float size, FontWeight weight = FontWeight.Regular) =>
        new(GameFonts.Text, size) { Weight = weight, Colour = Palette.Ink, IconSize = IconSize };

    public static TextStyle In(this TextStyle style, Colour colour) => style with { Colour = colour };
}
