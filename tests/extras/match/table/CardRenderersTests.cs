using marro;
using Stage;
using Stage.Animation;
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

    [TestCase(TricksSuits.Keys, 4, "ground/Keys sign/Keys sign/Keys 4")]
    [TestCase(TricksSuits.Keys, 11, "ground/Keys Keys11Monarch sign/Keys 11")]
    public void A_small_card_is_put_together_from_its_parts(TricksSuits suit, int rank, string parts)
    {
        var small = new CollapsedCardRenderer
        {
            backerImageBasePath = "ground/{0}", iconImageBasePath = "sign/{0}", specialIconBasePath = "{0}{1}{2}",
            backer = Part(new Image()), icon = Part(new Image()),
        };
        var sign = new SuitIconRenderer { suitIconImageBasePath = "sign/{0}", iconRenderer = Part(new SpriteRenderer()) };
        var number = new CardRankRenderer { rank = Part(new Label("")) };

        Show(Card(suit, rank), small, sign, number);

        Assert.That($"{small.backer.Sprite!.Name} {small.icon.Sprite!.Name} {sign.iconRenderer.Picture!.Name} {number.rank.Text}", Is.EqualTo(parts));
    }

    [Test]
    public void A_play_area_tells_of_the_card_that_lies_there_and_of_nothing_once_it_is_empty()
    {
        var area = Mirror.GetLocalPlayer().GetOne<PlayerData>().PlayArea;
        var flags = new SceneObject { new Animator { Controller = new AnimatorController().Bool("Show").Bool("SpecialCard") } }.EnterScene().Get<Animator>()!;
        var text = new InPlayCardDescriptionRenderer { descriptionText = Part(new Label("")) };
        var number = new InPlayCardRankRenderer { rank = Part(new Label("")) };
        var oval = new InPlayCardOvalImageRenderer { ovalImageBasePath = "{0}{1}{2}", ovalRenderer = Part(new SpriteRenderer()), cardVisualsAnimator = flags };
        var pile = new SceneObject { new PileView(), text, number, oval }.EnterScene().Get<PileView>()!;

        Assert.That(After(Card(TricksSuits.Keys, 11)), Is.EqualTo(("11", "Suivez Keys.", true)));
        Assert.That((oval.ovalRenderer.Picture!.Name, flags.GetBool("SpecialCard")), Is.EqualTo(("Keys11Monarch", true)));
        Assert.That(After(null), Is.EqualTo(("", "", false)));
        Assert.That(After(Card(TricksSuits.Keys, 4)), Is.EqualTo(("4", "", true)));
        Assert.That(flags.GetBool("SpecialCard"), Is.False);

        (string Rank, string Power, bool IsShown) After(EntityComponent? card)
        {
            area.RemoveAllChildren();
            if (card is not null)
                area.AddChild(card);
            pile.Init(area, null);
            Services.Get<UpdateManager>()!.Add(pile);
            Host.RunFrames();
            return (number.rank.Text, text.descriptionText.Text, flags.GetBool("Show"));
        }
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
