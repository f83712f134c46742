using System.Globalization;
using Stage;
using Tricks.Look;
using tricks.match;
using tricks.vesk.enums;

namespace Tricks.Table;

/// <summary>Where the pictures of a card are found.</summary>
internal static class CardPictures
{
    /// <summary>{0} is the suit, {1} the rank. <see cref="CardPrint.OwnFace"/> goes behind them.</summary>
    public const string FaceFormat = "cards/faces/{0}{1}";

    public static Sprite Back => Art.Of("cards/faces/back");

    /// <summary>Her own card on the ground of trump, which is another suit. The rules never make her a Hat.</summary>
    public static Sprite LoneWitch(TricksSuits suit, TricksSuits trump) => Art.Of($"cards/guises/{suit}As{trump}");

    public static Sprite Face(TricksSuits suit, int rank, string? power = null) =>
        Art.Of(string.Format(CultureInfo.InvariantCulture, FaceFormat, suit, rank) + CardPrint.OwnFace(power));
}
