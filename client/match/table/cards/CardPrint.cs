using System.Globalization;
using Stage;
using tricks.vesk.RankCards;
using zyv.core.loader;

namespace tricks.match;

/// <summary>The pictures and words of a card, as all its renderers find them.</summary>
internal static class CardPrint
{
    /// <param name="card">Fills the format: {0} is its suit, {1} its rank and {2} the name of its power.</param>
    /// <param name="format">Of the picture's name.</param>
    /// <param name="suffix">Goes behind that name.</param>
    public static Sprite? Picture(this CardData card, string format, string suffix = "") =>
        Loader.LoadSprite(string.Format(CultureInfo.InvariantCulture, format, card.Suit, card.Rank, card.SpecialCardName) + suffix);

    /// <summary>Goes behind suit and rank in the name of a face: the kind's name, if it shares its rank with a standard kind, and so needs a face of its own.</summary>
    /// <remarks>The card's rank mustn't count here: while a card is transformed, rank and kind change one after the other.</remarks>
    public static string OwnFace(string? power) => power is nameof(Gift) ? power : "";

    /// <summary>Empty for a card without a power. The Monarch's text may ask for his suit by {0}.</summary>
    public static string PowerText(this CardData card) => card switch
    {
        { IsSpecialCard: false } or { Description: null } => "",
        { SpecialCardName: nameof(Monarch) } => card.Description.Replace("{0}", $"{card.Suit}", StringComparison.Ordinal),
        _ => card.Description,
    };

    public static string RankText(this CardData card) => card.Rank.ToString(CultureInfo.InvariantCulture);
}
