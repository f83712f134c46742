using marro;
using ravirorade.settings;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>What the pages of the rules are set from. All words are given by their keys.</summary>
internal static class PageParts
{
    private const float Gap = 12;

    private static readonly PanelLook Hairline = PanelLook.Plain(Palette.BrassDark.At(0.35f));

    public static SceneObject Column(params SceneObject[] parts) => new("Column") { new VerticalLayout { Spacing = Gap }, parts };

    /// <summary>Parts of one width and one height.</summary>
    public static SceneObject SideBySide(params SceneObject[] parts) => new("Side by side")
    {
        new HorizontalLayout { Spacing = Gap, ExpandsHeight = true }, Array.ConvertAll(parts, Stretching),
    };

    /// <summary>Its links lead to the pages that they name.</summary>
    public static SceneObject Text(string key, TextStyle? style = null)
    {
        var text = Texts.Paragraph(key, style ?? Letters.Text(18)).Localized().Its(out Label words);
        words.BlocksRays = true;
        return text.With(new VornClickEventPlaySound { Click = GameSounds.Button }, new RulesLinkBehaviour());
    }

    public static SceneObject Heading(string key, string icon) => Texts.Heading(key, icon).Localized().Sized(300, 48);

    /// <summary>Rules that stand one below the other, each behind a star.</summary>
    public static SceneObject Points(params string[] keys) => new("Points")
    {
        new VerticalLayout { Spacing = 6 },
        Array.ConvertAll(keys, static key => new SceneObject("Point")
        {
            new HorizontalLayout { Spacing = 8 },
            new SceneObject("Star") { LayoutElement.Fixed(18, 25), Marks.Icon("power", 18, Palette.BrassDark) },
            Stretching(Text(key)),
        }),
    };

    /// <summary>Opens the page of a power: its card, and beside that the words that the table has for it.</summary>
    public static SceneObject Power(Face card, float cardWidth, string description, params string[] points) => new("Power")
    {
        new HorizontalLayout { Spacing = 24 },
        Examples.Card(card, cardWidth),
        Stretching(Column(Text(description, Letters.Text(19, FontWeight.SemiBold)), Points(points))),
    };

    /// <summary>A row of a table, below a hairline. Its first cell says what the others are about.</summary>
    public static SceneObject TableRow(string subject, params string[] cells) => new("Row")
    {
        new VerticalLayout { Spacing = Gap },
        new SceneObject("Hairline") { Parts.Coat(Hairline), LayoutElement.Fixed(height: 1.2f) },
        SideBySide([Text(subject, Letters.Label), .. cells.Select(static cell => Text(cell, Letters.Body))]),
    };

    public static SceneObject TableHead(params string[] columns) => new("Head")
    {
        new VerticalLayout { Padding = new Border { Top = Gap } },
        SideBySide([new SceneObject("Corner") { new RectangleTransform() }, .. columns.Select(static key => Text(key, Letters.Name))]),
    };

    private static SceneObject Stretching(SceneObject part) => part.With(new LayoutElement { MinWidth = 0, PreferredWidth = 0, FlexibleWidth = 1 });
}
