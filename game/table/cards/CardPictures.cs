using System.Globalization;
using Stage;
using Tricks.Look;
using tricks.vesk.enums;

namespace Tricks.Table;

/// <summary>Where the pictures of a card are found. In the formats {0} is its suit, {1} its rank and {2} the name of its power.</summary>
internal static class CardPictures
{
    /// <summary>A gift has <see cref="Gift"/> behind it: it shares suit and rank with the Treasure.</summary>
    public const string FaceFormat = "cards/faces/{0}{1}";

    /// <summary>A card without rank and figure.</summary>
    public const string BackerFormat = "cards/backers/{0}";

    /// <summary>The wheel that a card without a power shows.</summary>
    public const string WheelFormat = "cards/figures/{0}";

    public const string FigureFormat = "cards/figures/{0}{2}";
    public const string MedallionFormat = "cards/medallions/{0}{2}";
    public const string MarkFormat = "cards/marks/{0}";

    public const string Gift = "Gift";

    public static Sprite Back => Art.Of("cards/faces/back");

    /// <summary>Her own card on the ground of trump, which is another suit. The rules never make her a Hat.</summary>
    public static Sprite LoneWitch(TricksSuits suit, TricksSuits trump) => Art.Of($"cards/guises/{suit}As{trump}");

    public static Sprite Face(TricksSuits suit, int rank, string? power = null) =>
        Art.Of(string.Format(CultureInfo.InvariantCulture, FaceFormat, suit, rank) + (power == Gift ? Gift : ""));
}
