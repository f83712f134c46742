/*
 * Looks up by name, in the pack of drawings that lies beside the tests, each picture that the
 * cards of one suit need.
 */
using Stage.Drawing;

namespace Tests.Art;

/// <summary>A card without its picture would show only in the rare game that deals it.</summary>
public class CardPicturesTests
{
    private static readonly DrawingPack pack = DrawingPack.Open(Path.Combine(AppContext.BaseDirectory, "art", "drawings.pack"));

    [Test]
    public void Every_card_has_a_face_and_every_power_its_figure([Values("Bells", "Keys", "Moons", "Hat")] string suit)
    {
        string[] powers = ["Swan", "Quorl", "Woodcutter", "Treasure", "Gift", "Witch", "Monarch"];
        // For each suit that makes 37 names: 11 ranks, 5 single pictures and 7 powers in 3 kinds,
        // such as cards/portraits/BellsSwan.
        string[] wanted =
        [
            .. Enumerable.Range(1, 11).Select(rank => $"cards/faces/{suit}{rank}"),
            $"cards/faces/{suit}7Gift", $"cards/backers/{suit}", $"cards/figures/{suit}", $"cards/marks/{suit}", $"icons/{suit}",
            .. powers.SelectMany(power => new[] { "figures", "portraits", "medallions" }, (power, kind) => $"cards/{kind}/{suit}{power}"),
        ];

        // Comparing the missing names with an empty list makes a failure tell which they are.
        Assert.That(wanted.Where(name => pack.Find(name) is null), Is.Empty);
    }
}
