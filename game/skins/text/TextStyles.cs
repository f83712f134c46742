using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;

[assembly: RunAtStart(typeof(TextStyles), nameof(TextStyles.Install))]

namespace Tricks.Skins;

/// <summary>What <c>&lt;style=name&gt;</c> and <c>&lt;sprite name="Bells"&gt;</c> mean in every text of the game.</summary>
internal static class TextStyles
{
    public const string OpponentsIcon = "opponent";

    private static readonly string[] Suits =
        [nameof(TricksSuits.Bells), nameof(TricksSuits.Keys), nameof(TricksSuits.Moons), nameof(TricksSuits.Hat)];

    private static readonly string[] Icons = [.. Suits, OpponentsIcon];

    /// <summary>No drawing is loaded before a text asks for one.</summary>
    public static void Install()
    {
        Markup.Styles = MakeTable();
        Markup.Icons = new Atlas("Text icons", LoadIcons());
    }

    private static StyleTable MakeTable()
    {
        var table = new StyleTable
        {
            { "ai", static style => style.Or(Paints.Teal, Palette.Opponent) },
            { "currentturnplayer", static style => style.Or(Palette.Hex(0x7c4f12), Palette.BrassLight) with { Weight = FontWeight.Bold } },
            { "disabledplayer", static style => style.Or(Paints.Hint, Palette.QuietOnLacquer) },
            { StyleTable.Link, static style => style.Or(Paints.Teal, Palette.BrassLight) with { Weight = FontWeight.Bold } },
        };
        foreach (var suit in Suits)
            table.Add(suit, style => Chips.StyleOf(Enum.Parse<TricksSuits>(suit), style));
        return table;
    }

    /// <summary>Light letters stand on lacquer, dark ones on porcelain; a style must be readable on both.</summary>
    private static TextStyle Or(this TextStyle style, Colour onPorcelain, Colour onLacquer) =>
        style.In(style.Colour.G > 0.5f ? onLacquer : onPorcelain);

    private static IEnumerable<Sprite> LoadIcons()
    {
        foreach (var icon in Icons)
            yield return new Sprite(Art.Icon(icon).Texture) { Name = icon };
    }
}
