using marro;
using Stage;
using Stage.Drawing;
using Stage.UI;
using tricks.match;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core.loader;
using zyv.core.match;

namespace Tests.match.table;

/// <summary>The renderers of a card, and those of a pile that holds one.</summary>
public sealed class CardRenderersTests : IntakeTest
{
    private static readonly string[] Art =
        ["face/Keys4", "face/Keys11", "face/Moons7", "face/Moons7Gift", "ground/Keys", "ground/Moons", "sign/Keys", "sign/Moons", "Keys11Monarch", "Moons7Gift"];

    [SetUp]
    public void MakeArtAndTexts()
    {
        Managers.Add(Loader.OverResources());
        foreach (var name in Art)
            Assets.Register(name, () => new Sprite(PictureLoader.Shared.FromPixels(name, 1, 1, [default])));

        var texts = new LocalizationLookup();
        texts.SetPairs(new Dictionary<string, string>
        {
            ["cards.monarch.name"] = "Monarque", ["cards.monarch.description"] = "Suivez {0}.",
            ["cards.gift.name"] = "Cadeau", ["cards.gift.description"] = "Donnez.",
        });
        L.Localizer = texts;

        Services.Get<ViewManager>()!.defaultUnit = new SceneObject("Card") { new PoolableItem() }.Add<UnitView>();
        Start(TricksTable.Deal("B2", "B4", people: 1, matchType: "Solo", deckType: TricksDeckType.GiftsReplaceTreasures));

        // The cards stay where the tests put them.
        Consumer.DestroyNow();
    }

    [TearDown]
    public void ForgetTexts() => L.Localizer = null;

    [TestCase(TricksSuits.Keys, 4, "face/Keys4", "")]
    [TestCase(TricksSuits.Keys, 11, "face/Keys11", "Monarque Suivez Keys.")]
    [TestCase(TricksSuits.Moons, 7, "face/Moons7Gift", "Cadeau Donnez.", TestName = "A Gift has its own face in every language")]
    public void A_full_card_has_words_only_for_a_power(TricksSuits suit, int rank, string face, string words)
    {
        var full = new FullCardRenderer
        {
            cardImageBasePath = "face/{0}{1}", card = Part(new Image()), cardInWorld = Part(new SpriteRenderer()),
            type = Part(new Label("stale")), description = Part(new Label("stale")),
        };

        Show(Card(suit, rank), full);

        Assert.That((full.card.Sprite!.Name, full.cardInWorld.Picture!.Name), Is.EqualTo((face, face)));
        Assert.That(string.Join(' ', new[] { full.type, full.description }.Where(label => label.gameObject.IsActive).Select(label => label.Text)), Is.EqualTo(words));
    }

    /// <summary>On an object at rest, where it needs no canvas.</summary>
    private static T Part<T>(T part) where T : Component => new SceneObject().Add(part);

    private EntityComponent Card(TricksSuits suit, int rank) =>
        Mirror.AllEntities.Values.Single(entity => entity.TryGetOne<CardData>() is { } card && (card.Suit, card.Rank) == (suit, rank));

    private void Show(EntityComponent card, params Component[] renderers)
    {
        var view = new SceneObject("Card") { new EntityView() }.EnterScene();
        foreach (var renderer in renderers)
            view.Add(renderer);
        view.Get<EntityView>()!.Init(card, null);
        Host.RunFrames();
    }
}
