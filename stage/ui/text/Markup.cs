namespace Stage.UI;

/// <summary>
/// The tags that labels understand: <c>b</c>, <c>i</c>, <c>color=#rrggbbaa</c> or a colour's name, <c>style=name</c>,
/// <c>link=id</c>, and without an end <c>sprite name="Bells"</c> (with <c>tint</c> in the letters' colour), <c>br</c> and
/// <c>lt</c> for the sign that opens a tag. Whatever else stands in angle brackets is shown as it is.
/// </summary>
public static class Markup
{
    private const int LongestName = 100;

    static Markup() => Host.Made += static () => (Styles, Icons) = (null, null);

    /// <summary>For labels without a table of their own. To be set at the start, before any label is shown.</summary>
    public static StyleTable? Styles { get; set; }

    /// <summary>For labels without icons of their own. To be set at the start, before any label is shown.</summary>
    public static Atlas? Icons { get; set; }

    /// <summary>Makes a text safe to stand between tags: use it for every name and line that a player has written.</summary>
    /// <param name="text">As it came.</param>
    /// <param name="mostCharacters">Usually it is a name within a sentence, and leaves room for that.</param>
    public static string Escape(string? text, int mostCharacters = LongestName) => Excerpt.Of(text, mostCharacters)?.Replace("<", "<lt>") ?? "";

    /// <summary>At least one run, so that an empty text has a height too. Tags that are still open end with the text.</summary>
    public static IReadOnlyList<TextRun> Parse(string text, TextStyle style, StyleTable? styles = null, Atlas? icons = null) =>
        text.Contains('<') ? new MarkupReader(style, styles ?? Styles, icons ?? Icons).Read(text) : [new TextRun(text, style)];
}
