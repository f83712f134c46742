/*
 * Checks that the names CardPictures and the format strings build lead to pictures that exist, and
 * that no two powers share a face. Powers and Suits are read from the game's archetypes and enum,
 * so a new kind of card is checked as soon as it is defined. Each test opens a HeadlessHost before
 * it asks for pictures.
 */
using Stage;
using Stage.Drawing;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;

namespace Tests;

/// <summary>A card without its picture would show only in the rare game that deals it.</summary>
public class CardPicturesTests
{
    /// <summary>
    /// Only archetypes with a special name count. One without a rank would get 0.
    /// </summary>
    private static readonly (int Rank, string Name)[] Powers =
    [
        .. from kind in TricksArchetypes.Instance.AllArchetypes()
           let power = kind.GetAttributeValue(TricksAttributes.SpecialCardName, null)
           where power is not null
           select (kind.GetAttributeValue(TricksAttributes.Rank, 0), power),
    ];

    /// <summary>
    /// Feeds the test cases too, so Invalid has to be left out, or pictures would be demanded for
    /// it.
    /// </summary>
    private static readonly TricksSuits[] Suits = [.. Enum.GetValues<TricksSuits>().Except([TricksSuits.Invalid])];

    [TestCaseSource(nameof(Suits))]
    public void Every_name_that_the_formats_give_finds_a_picture(TricksSuits suit)
    {
        using var host = new HeadlessHost();
        string[] ofSuit = ["cards/backers/{0}", "cards/figures/{0}", "cards/marks/{0}", "icons/{0}"];
        // {0} is the suit, {1} the rank, which no format here uses, and {2} the name: Keys and
        // Woodcutter give "cards/figures/KeysWoodcutter".
        string[] ofPower = ["cards/figures/{0}{2}", "cards/medallions/{0}{2}", "cards/portraits/{0}{2}", "cards/figures/Asleep{2}"];
        string[] names =
        [
            .. Enumerable.Range(1, 11).Select(rank => string.Format(CardPictures.FaceFormat, suit, rank)),
            .. Powers.Select(power => FaceOf(suit, power)),
            .. Suits.Except([suit, TricksSuits.Hat]).Select(trump => CardPictures.LoneWitch(suit, trump).Name),
            .. ofSuit.Select(format => string.Format(format, suit)),
            .. from format in ofPower from power in Powers select string.Format(format, suit, power.Rank, power.Name),
        ];

        // Each name must load both as a sprite and as a texture; one without the other counts as
        // missing.
        Assert.That(names.Where(name => Assets.Load<Sprite>(name) is null || Assets.Load<Texture>(name) is null), Is.Empty);
    }

    [Test]
    public void No_kind_wears_the_face_of_another()
    {
        using var host = new HeadlessHost();
        // One suit is enough, as only the kinds are compared. Kinds with the same face fall into
        // one group, and a group of two or more is reported by its names.
        var alike = Powers.GroupBy(power => FaceOf(TricksSuits.Keys, power), power => power.Name).Where(kinds => kinds.Count() > 1);
        Assert.That(alike.Select(kinds => string.Join(", ", kinds)), Is.Empty, $"Name the newer one in {nameof(CardPrint)}.{nameof(CardPrint.OwnFace)}.");
    }

    [Test]
    public void A_card_that_is_being_transformed_has_a_face_while_only_its_rank_has_changed()
    {
        using var host = new HeadlessHost();
        // While the name is still the old one, rank and name don't belong together, and the face
        // of the plain rank has to serve.
        Assert.That(FaceOf(TricksSuits.Keys, (Rank: 4, "Woodcutter")), Is.EqualTo("cards/faces/Keys4"));
    }

    private static string FaceOf(TricksSuits suit, (int Rank, string Name) power) => CardPictures.Face(suit, power.Rank, power.Name).Name;
}
