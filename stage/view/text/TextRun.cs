namespace Stage;

/// <summary>
/// A stretch of text in one style, or a sprite that stands in the line like a letter. A text is a list of runs, so
/// markup is nothing but a parser that makes them.
/// </summary>
public readonly record struct TextRun(string Text, TextStyle Style)
{
    /// <summary>What an icon counts as in the text.</summary>
    public const char IconCharacter = '\uFFFC';

    public Sprite? Icon { get; init; }

    /// <summary>Found again under a point by <see cref="TextLayout.LinkAt"/>.</summary>
    public string? Link { get; init; }

    public static TextRun OfIcon(Sprite icon, TextStyle style) => new(IconCharacter.ToString(), style) { Icon = icon };
}
