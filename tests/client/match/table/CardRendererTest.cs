using marro;
using Stage;
using Stage.Drawing;
using tricks.match;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core.loader;
using zyv.core.match;

namespace Tests.match.table;

/// <summary>The cards of a match with Gifts, their art, and French words for two of them.</summary>
public abstract class CardRendererTest : IntakeTest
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

    /// <summary>On an object at rest, where it needs no canvas.</summary>
    protected static T Part<T>(T part) where T : Component => new SceneObject().Add(part);

    protected EntityComponent Card(TricksSuits suit, int rank) =>
        Mirror.AllEntities.Values.Single(entity => entity.TryGetOne<CardData>() is { } card && (card.Suit, card.Rank) == (suit, rank));

    protected void Show(EntityComponent card, params Component[] renderers)
    {
        var view = new SceneObject("Card") { new EntityView() }.EnterScene();
        foreach (var renderer in renderers)
            view.Add(renderer);
        view.Get<EntityView>()!.Init(card, null);
        Host.RunFrames();
    }

    /// <summary>Lets the player's play area hold that card alone, or none, and the pile show it.</summary>
    protected void Play(EntityComponent? card, ContainerView pile)
    {
        var area = Mirror.GetLocalPlayer().GetOne<PlayerData>().PlayArea;
        area.RemoveAllChildren();
        if (card is not null)
            area.AddChild(card);
        pile.Init(area, null);
        Services.Get<UpdateManager>()!.Add(pile);
        Host.RunFrames();
    }
}
