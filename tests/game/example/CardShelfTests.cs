/*
 * Checks that the shelf uses its rows again. It fills a shelf, remembers every transform below the
 * grid, inactive ones included, and then changes the list 200 times. After each change the rows
 * have to show the list's cards in order, and the set of transforms has to be the same as at the
 * start.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Table;
using tricks.vesk.enums;
using zyv.core.data;
using zyv.core.loader;

namespace Tests.Example;

public sealed class CardShelfTests
{
    private static SceneObject Cards => Scenes.FindAt("Shelf/Cards")!;

    [Test]
    public void After_the_first_filling_no_change_of_the_list_makes_an_object()
    {
        using var host = new HeadlessHost();
        // The fixed seed makes a failing change come up again in the next run.
        var random = new Random(13);
        // Three suits of eleven ranks, every fourth card hidden: i = 24 is rank 3 of the third
        // suit and open, i = 3 is rank 4 of Bells and hidden.
        var deck = Enumerable.Range(0, 33).Select(i => CardShelf.Card(TricksSuits.Bells + i / 11, i % 11 + 1, isHidden: i % 4 == 3)).ToArray();
        // The first 14 cards hold all three kinds: 0 has a power, 1 is plain and 3 is hidden. So
        // every pool exists before the objects are remembered.
        var cards = new VersionedList<DataComposition>(deck[..CardShelf.Room]);
        new SceneObject("Managers") { Loader.OverResources() }.EnterScene();
        CardShelf.RegisterTemplates();
        CardShelf.Build(cards).EnterScene();
        host.RunFrames(1);
        var objects = Cards.GetAllBelow<Transform>(includeInactive: true).ToHashSet();

        for (var change = 1; change <= 200; change++)
        {
            random.Shuffle(deck);
            // Draws 0 to 14 cards, so the empty shelf may come up too; the last change fills it
            // for the picture.
            cards.Set(deck[..(change < 200 ? random.Next(CardShelf.Room + 1) : CardShelf.Room)]);
            host.RunFrames(1);

            Assert.That(Cards.GetAllBelow<SubscriptionProvider>().Select(Describe), Is.EqualTo(cards.Select(Describe)));
            Assert.That(objects.SetEquals(Cards.GetAllBelow<Transform>(includeInactive: true)), $"the same objects after change {change}");
        }

        Pictures.Keep("card-shelf", host);
        Assert.That(host.Logged, Is.Empty);
    }

    private static (Sprite? Picture, string? Caption) Describe(SubscriptionProvider row) => (row.GetBelow<Image>()!.Sprite, row.GetBelow<Label>()?.Text);

    private static (Sprite? Picture, string? Caption) Describe(DataComposition item)
    {
        var card = item.GetOne<CardShelf.ShelvedCard>();
        return card.Tags.Flavors.Contains("Hidden") ? (CardPictures.Back, null) : (card.Face, card.Power);
    }
}
