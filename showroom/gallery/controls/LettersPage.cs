/*
 * Shows the text styles and the markup that texts may contain, in three cases: kinds of text, rich
 * text, and text on a dark plate. Column stacks the samples and Sample sets a small name beside
 * each text. Icon and Chip produce markup to be put inside a sentence, not objects of their own.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;
using static Tricks.Gallery.Exhibits;

namespace Tricks.Gallery;

internal static class LettersPage
{
    /// <summary>
    /// Used on the light panel and on lacquer alike, so the colours of the styles can be compared
    /// on both grounds.
    /// </summary>
    private const string Players =
        "Corvin, <style=ai>Computer</style>, <style=currentturnplayer>Mira</style>, <style=disabledplayer>Anselm</style>, <link=rules>a link</link>";

    public static SceneObject Build() => Page("Letters", Kinds(), RichText(), OnLacquer());

    /// <summary>
    /// The samples include accents, Greek and Cyrillic, so a letter that a font lacks shows up
    /// here.
    /// </summary>
    private static SceneObject Kinds() => Case("Kinds of text", 30, 100, 640, 670, Column(
        Sample("Panel title", "Settings", Letters.PanelTitle),
        Sample("Screen title", "Neues Solospiel", Letters.ScreenTitle),
        Sample("Heading", "Réglages de la partie", Letters.Heading),
        Sample("Name", "Mira, Corvin and Ottilie", Letters.Name),
        Sample("Body", "Who takes too many tricks is greedy, and wins no points at all.", Letters.Body),
        Sample("Label", "Play in a window", Letters.Label),
        Sample("Note", "Your game waits for you in the solo menu.", Letters.Note),
        Sample("Clockwork", "ABCDEFGHIJKLMNOPQRSTUVWXYZ abcdefghijklmnopqrstuvwxyz 0123456789 .,:;!?¿¡&%+-()«»", Letters.Heading),
        Sample("Accents", "ÄÖÜß äöü ÀÂÇÉÈÊËÎÏÔŒÙÛ àâçéèêëîïôœùû ÁÍÑÓÚ áíñóú ìò", Letters.Heading),
        Sample("Other letters", "Mira Κόρη, Мира", Letters.Heading)));

    /// <summary>
    /// The last sample passes through Markup.Escape, so its tags should appear as plain characters;
    /// if they take effect, a player's words could change the look of a text.
    /// </summary>
    private static SceneObject RichText() => Case("Rich text", 692, 100, 558, 430, Column(
        Sample("Tags", "Plain, <b>bold</b>, <i>italic</i>, <b><i>both</i></b> and <color=#a8311f>in colour</color>;<br>a break.", Letters.Body),
        Sample("Styles", Players, Letters.Body),
        Sample("Icons", $"Lead {Icon("Bells")}, {Icon("Keys")}, {Icon("Moons")} or {Icon("Hat")}, as you like.", Letters.Body),
        Sample("Chips", $"{Chip(TricksSuits.Bells)} are trump, but you must follow with {Chip(TricksSuits.Keys)} if you can.", Letters.Body),
        Sample("", $"Play your 9 of {Chips.InText(TricksSuits.Hat, "Hats")}", Letters.Name),
        Sample("A player's", Markup.Escape("<b>never</b> read as <color=red>markup"), Letters.Body)));

    private static SceneObject OnLacquer() => new("On lacquer")
    {
        Place.TopLeft(692, 558, 558, 212), new Panel(Surfaces.TextPlate), TitleOnTable("On lacquer", 34, 22),
        Texts.Paragraph($"{Players}<br>Play the 1 or your highest {Icon("Moons")}.<br>{Chip(TricksSuits.Moons)} are trump.",
            Letters.Body.In(Palette.Porcelain)).At(Place.Fill(34, 76, 34, 20)),
    };

    /// <summary>
    /// Icon("Bells") gives &lt;sprite name="Bells"&gt;, so the argument has to be the sprite's
    /// exact name.
    /// </summary>
    private static string Icon(string suit) => $"<sprite name=\"{suit}\">";

    /// <summary>
    /// The words are the name of the enum value. For Hat that would read "Hat", so the sample that
    /// needs "Hats" calls Chips.InText itself.
    /// </summary>
    private static string Chip(TricksSuits suit) => Chips.InText(suit, $"{suit}");

    /// <summary>
    /// The top inset of 76 keeps the samples clear of the case's title, and the layout places them,
    /// so they need no positions.
    /// </summary>
    private static SceneObject Column(params SceneObject[] samples) =>
        new("Samples") { Place.Fill(34, 76, 34, 24), new VerticalLayout { Spacing = 18 }, samples };

    /// <summary>
    /// The fixed width of 112 lets all texts begin at the same x, even where the name is empty.
    /// </summary>
    private static SceneObject Sample(string name, string text, TextStyle style) => new(name)
    {
        new HorizontalLayout { Alignment = Alignment.Left },
        Texts.Line(name, Letters.Note).With(LayoutElement.Fixed(width: 112)), Texts.Paragraph(text, style),
    };
}
