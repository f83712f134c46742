/*
 * Builds a bare table that can show a match. RegisterPaths registers the movement prefabs under
 * the folder PlainPaths, and EnterScene adds the services, the camera and the piles. The loader
 * searches that same folder, so the name must agree in both places and the paths belong before the
 * scene. Each pile finds its entity through a data provider, and FaceOfCard draws the face once a
 * card has data.
 */
using marro;
using ravirorade.match.layouts;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk;
using vorn.match;
using zyv.core;
using zyv.core.match;
using zyv.core.match.data;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

/// <summary>The least that shows a match: the services, a path for each kind of move, and plain piles with all cards face up.</summary>
internal static class PlainTable
{
    public static void RegisterPaths()
    {
        // Has no tag besides "Move", while the others add one that narrows them to certain moves.
        Register("Any", Timing.CardFlies, unblockAt: 0.5f);
        Register("Deal", Timing.Deal, unblockAt: 0.2f, "FromDeck");
        Register("Gather", Timing.Deal, unblockAt: 0.1f, "ToDeck");
        Register("Lose", Timing.CardFlies, unblockAt: 1, TricksSequenceNames.AssignTricksWinner);
        // Unblocks at 0, which also makes the path straight, as Register gives a bow only above 0.
        Register("Shift", Timing.Deal, unblockAt: 0, SecondaryMoves.SequenceName);
    }

    /// <summary>Its views are bound by <see cref="ViewManager.OnDeserialize"/>, once there is a mirror.</summary>
    public static void EnterScene()
    {
        // The card never enters the scene itself. It serves as the prefab for both the pool and
        // the default unit, so a part added here reaches every card made from it.
        var card = CardLook.Build().With(new PoolableItem(), new UnitView(), new FaceOfCard());
        var paths = new FlavoredPathProvider();
        new SceneObject("Match", Finder.TAG)
        {
            // The paths object is used twice, as a component here and as the views' pathGroup, and
            // must stay one and the same instance.
            new EntitiesProvider(), new UpdateManager(), new MatchCommandQueue(),
            new PoolManager { PoolDefinitions = [new() { Prefab = card.Get<PoolableItem>() }] },
            paths, new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("PlainPaths") },
            new PlainViews { defaultUnit = card.Get<UnitView>(), pathGroup = paths },
        }.EnterScene();

        TableCamera.Build().EnterScene();
        new SceneObject("Table")
        {
            // Seat 0 has its piles in the lower part and seat 1 in the upper. The names are also
            // the keys by which the piles are looked up in the match, so they can't be changed
            // freely.
            TableCamera.Surface(), Ground.Build(),
            Pile("Deck", null, new HiddenPile(), 0.1f, 0.5f, scale: 0.7f).With(CardLook.Build(sortingOrder: TableLayers.OnCards)),
            Pile("Decree", null, Row(), 0.24f, 0.5f, scale: 0.7f),
            Pile("Hand", 0, Row(), 0.5f, 0.16f),
            Pile("Hand", 1, Row(), 0.5f, 0.88f, scale: 0.6f),
            Pile("PlayArea", 0, Row(), 0.56f, 0.52f, scale: 0.8f),
            Pile("PlayArea", 1, Row(), 0.44f, 0.52f, scale: 0.8f, degrees: 4),
            Pile("TakenTricks", 0, new HiddenPile(), 0.88f, 0.38f, scale: 0.3f),
            Pile("TakenTricks", 1, new HiddenPile(), 0.88f, 0.66f, scale: 0.3f),
        }.EnterScene();
    }

    /// <summary>
    /// Suit and rank must be set, or reading them throws; the special name may be missing and is
    /// passed on as null.
    /// </summary>
    public static Sprite FaceOf(EntityComponent card) => CardPictures.Face(
        card.GetAttribute(TricksAttributes.Suit).Value!.Value,
        card.GetAttribute(TricksAttributes.Rank).Value!.Value,
        card.GetAttribute(TricksAttributes.SpecialCardName).Value);

    /// <summary>
    /// The builder makes a new object at each call. "Move" is put before the given tags, so "Deal"
    /// ends up with "Move" and "FromDeck".
    /// </summary>
    private static void Register(string name, Timing timing, float unblockAt, params string[] tags) => Assets.Register(
        $"PlainPaths/{name}",
        () => new SceneObject(name)
        {
            new PrefabByFlavorMetadata(), new CardPath(timing.Seconds, bow: unblockAt > 0 ? 0.08f : 0, unblockAt, timing.Easing),
        },
        ["Move", .. tags]);

    /// <summary>
    /// No rotation between cards, so they stand in a row instead of a fan; the small step in z
    /// keeps the overlapping ones in order.
    /// </summary>
    private static FanView Row() => new() { unitSpacing = 80, maxArea = 900, zSpacing = -0.02f, positionRadius = 3900, rotationSpacing = 0 };

    /// <summary>It hangs from shares of the window, so that another window moves the piles against each other.</summary>
    private static SceneObject Pile(string name, int? seat, ContainerView view, float across, float up, float scale = 1, float degrees = 0)
    {
        // The offset is zero, so the position comes from the anchor alone: (0.5, 0.16) is the
        // middle of the width, 16% up.
        var place = Place.Centre(0, 0).AnchoredAt(across, up);
        (place.LocalScale, place.LocalEuler, view.register) = (Vector3.One * scale, new Vector3(0, 0, degrees), true);
        // Only null means a pile without an owner. Seat 0 is a real seat and passes the pattern.
        EntityViewDataProvider entity = seat is { } index ? new PileOfSeat(index, name) : new PlaymatPileDataProvider { pileName = name };
        return new SceneObject($"{name}{seat}") { place, view, entity };
    }

    private sealed class PlainViews : ViewManager
    {
        /// <summary>
        /// Deliberately empty: the views are set in the initializer, so nothing is left to do here.
        /// </summary>
        protected override void init() { }
    }

    private sealed class PileOfSeat(int seat, string pile) : EntityViewDataProvider
    {
        /// <summary>
        /// Looked up by seat and name in the entities of the given context, so it follows whichever
        /// match is being bound.
        /// </summary>
        public override EntityComponent? ProvideData(EntityInitializationContext context) => context.entities.GetPlayerPile(seat, pile);
    }

    private sealed class FaceOfCard : Observer
    {
        /// <summary>
        /// Without data the picture is cleared, so a card with no entity doesn't keep an old face.
        /// No check is made of whose card it is, which is why all lie face up.
        /// </summary>
        public override void DirtyUpdate() => Get<CardLook>()!.Picture.Picture = parent?.data is { } card ? FaceOf(card) : null;
    }
}
