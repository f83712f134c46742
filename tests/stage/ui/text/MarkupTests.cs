/*
 * Tests how marked-up text is split into runs of one style, and how escaping keeps tags from
 * taking effect. Read parses a text with the shared style, table and icons, and Describe writes
 * each run as its text with its differences from the plain style in brackets.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests;

public sealed class MarkupTests
{
    private static readonly TextStyle Plain = new("Open Sans", 16) { Colour = Colour.Black };
    private static readonly Atlas Icons = new("icons", [new Sprite(PictureLoader.Shared.FromPixels("Bells", 1, 1, [default]))]);

    /// <summary>
    /// Each entry turns the style in force into a changed one; the one for links makes their text
    /// blue.
    /// </summary>
    private static readonly StyleTable Styles = new()
    {
        { "ai", style => style with { IsItalic = true } },
        { StyleTable.Link, style => style with { Colour = Colour.Blue } },
    };

    /// <summary>
    /// Tags may overlap: the end of bold leaves the colour in force. Short colours double their
    /// digits, so #f008 is #FF000088. An unknown style changes nothing, an unknown sprite leaves
    /// its name, and what can't be read as a tag stays as text.
    /// </summary>
    [TestCase("a <b>b <i>c</i></b> d", "a |b (bold)|c(bold italic)| d")]
    [TestCase("<color=#008080ff><b>a</b></color>b", "a(bold #008080FF)|b")]
    [TestCase("<b>a<color=red>b</b>c</color>d", "a(bold)|b(bold #FF0000FF)|c(#FF0000FF)|d")]
    [TestCase("<color=#f008>a<color=brown>b</color>c", "a(#FF000088)|b(#A52A2AFF)|c(#FF000088)")]
    [TestCase("<style=ai>a</style><style=\"unknown\">b</style>", "a(italic)|b")]
    [TestCase("see <link=\"two words\">here</link>", "see |here(#0000FFFF to two words)")]
    [TestCase("a<br>b<BR/>c", "a\nb\nc")]
    [TestCase("<sprite name=\"Bells\">!<sprite name=\"Bells\" tint>", "[Bells](#FFFFFFFF)|!|[Bells]")]
    [TestCase("a <sprite name=\"Keys\">", "a Keys")]
    [TestCase("1 < 2 <b>3> <4> <color=nice> <> <", "1 < 2 |3> <4> <color=nice> <> <(bold)")]
    [TestCase("</b><b></b>", "")]
    public void Tags_become_runs_and_all_else_stays_text(string text, string expected) => Assert.That(Read(text), Is.EqualTo(expected));

    /// <summary>
    /// The written tags must neither end the red nor start bold, and a lone bracket must not merge
    /// with the tag behind it, so one red run comes back.
    /// </summary>
    [TestCase("</color><b>Mallory")]
    [TestCase("<lt>br><br><sprite name=\"Bells\">")]
    [TestCase("<")]
    public void An_escaped_text_is_shown_as_it_was_written(string written) =>
        Assert.That(Read($"<color=red>{Markup.Escape(written)}</color>b>"), Is.EqualTo($"{written}(#FF0000FF)|b>"));

    private static string Read(string text) => string.Join("|", Markup.Parse(text, Plain, Styles, Icons).Select(Describe));

    private static string Describe(TextRun run)
    {
        string?[] marks =
        [
            run.Style.Weight == FontWeight.Bold ? "bold" : null,
            run.Style.IsItalic ? "italic" : null,
            run.Style.Colour == Plain.Colour ? null : ((ByteColour)run.Style.Colour).ToString(),
            run.Link is null ? null : $"to {run.Link}",
        ];
        // The empty brackets are removed from the marks alone, before they are joined to the text,
        // so brackets in the text itself survive.
        return (run.Icon is null ? run.Text : $"[{run.Icon.Name}]") + $"({string.Join(" ", marks.OfType<string>())})".Replace("()", "");
    }
}
