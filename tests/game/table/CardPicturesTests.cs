using Stage;
using Stage.Drawing;
using Tricks.Table;
using tricks.vesk.enums;

namespace Tests;

/// <summary>A card without its picture would show only in the rare game that deals it.</summary>
public class CardPicturesTests
{
    private static readonly (int Rank, string Name)[] Powers =
        [(1, "Swan"), (3, "Quorl"), (5, "Woodcutter"), (7, "Treasure"), (7, "Gift"), (9, "Witch"), (11, "Monarch")];

    private static readonly TricksSuits[] Suits = [.. Enum.GetValues<TricksSuits>().Except([TricksSuits.Invalid])];

    [TestCaseSource(nameof(Suits))]
    public void Every_name_that_the_formats_give_finds_a_picture(TricksSuits suit)
    {
        using var host = new HeadlessHost();
        string[] ofSuit = ["cards/backers/{0}", "cards/figures/{0}", "cards/marks/{0}", "icons/{0}"];
        string[] ofPower = ["cards/figures/{0}{2}", "cards/medallions/{0}{2}", "cards/portraits/{0}{2}", "cards/figures/Asleep{2}"];
        string[] names =
        [
            .. Enumerable.Range(1, 11).Select(rank => string.Format(CardPictures.FaceFormat, suit, rank)),
            string.Format(CardPictures.FaceFormat, suit, 7) + CardPictures.Gift,
            .. Suits.Except([suit, TricksSuits.Hat]).Select(trump => CardPictures.LoneWitch(suit, trump).Name),
            .. ofSuit.Select(format => string.Format(format, suit)),
            .. from format in ofPower from power in Powers select string.Format(format, suit, power.Rank, power.Name),
        ];

        Assert.That(names.Where(name => Assets.Load<Sprite>(name) is null || Assets.Load<Texture>(name) is null), Is.Empty);
    }

    [TestCase("Gift", "cards/faces/Keys7Gift")]
    [TestCase("Treasure", "cards/faces/Keys7")]
    public void Only_a_gift_is_told_apart_by_its_power(string power, string face)
    {
        using var host = new HeadlessHost();
        Assert.That(CardPictures.Face(TricksSuits.Keys, 7, power).Name, Is.EqualTo(face));
    }
}
