/*
 * Builds a pill round a localized word and leaves its place and size to the caller.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>One short word above a card.</summary>
internal static class CardTag
{
    public const float Width = 50;
    public const float Height = 22;

    private static readonly PanelLook Look = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass, 1.5f));

    /// <summary>
    /// The word's box overhangs the pill above and below: 42 by 28 in a tag of 50 by 22.
    /// </summary>
    public static SceneObject Build(string key) => new("Tag")
    {
        new RectangleTransform(), Parts.Coat(Look),
        new SceneObject("Word") { Place.Fill(4, -3, 4, -3), Texts.Fitted(key, Letters.Display(15).In(Palette.BrassLight)) }.Localized(),
    };
}
