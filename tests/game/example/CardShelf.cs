/*
 * Shows a versioned list of cards as a grid whose rows come from pools. For each card the provider
 * asks the flavour loader for the template that suits the card's tags, and takes a row from that
 * template's own pool. Subscribers inside the row then write the card's face and power into its
 * image and label. The templates are found in the folder "Shelf", so RegisterTemplates has to run
 * before cards are shown.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.enums;
using zyv.core.data;
using zyv.core.pooling;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.prefabs.prefabProvider;

namespace Tests.Example;

/// <summary>Tags, pools and a list together: each card of a list is shown by the template that suits it, and copies are used again.</summary>
internal static class CardShelf
{
    /// <summary>The most cards that it is meant for; each pool begins with that many.</summary>
    public const int Room = 14;

    private static readonly Vector2 CardSize = CardLook.Size;

    public static void RegisterTemplates()
    {
        Assets.Register("Shelf/Plain", () => Row("Plain", Face()));
        Assets.Register("Shelf/Back", () => Row("Back", Picture(CardPictures.Back)), "Hidden");
        // A hidden card with a power bears both tags; "!Hidden" rules this template out for it and
        // leaves the back. An open card without a power matches neither set of tags and gets the
        // plain row.
        Assets.Register("Shelf/Power", () => Row("Power", Face(), Caption()), "Power", "!Hidden");
    }

    public static DataComposition Card(TricksSuits suit, int rank, bool isHidden = false) => new(new ShelvedCard(suit, rank, isHidden));

    public static SceneObject Build(VersionedList<DataComposition> cards) => new("Shelf")
    {
        Design.Canvas(),
        Ground.Build(),
        new SceneObject("Cards")
        {
            Place.Fill(40),
            new GridLayout { CellSize = CardSize + new Vector2(0, 40), Spacing = new Vector2(20, 24), Alignment = Alignment.Centre },
            new PrefabByFlavorLoader { byFlavorLookup = PrefabByFlavorLookup.OfFolder("Shelf") },
            new PoolsByTags(),
            new ProviderInstantiator { Model = cards },
        },
    };

    /// <summary>
    /// The metadata is what the loader returns and the pools are keyed by; the subscription
    /// provider is what a pool copies and through which the card's data reaches the parts.
    /// </summary>
    private static SceneObject Row(string name, params SceneObject[] parts) =>
        new(name) { new RectangleTransform(), new PrefabByFlavorMetadata(), new SubscriptionProvider(), parts };

    private static SceneObject Picture(Sprite? sprite) => new("Picture") { Place.AlongTop(CardSize.Y), new Image(sprite) };

    /// <summary>
    /// Starts without a sprite, since FacePicture sets it whenever the row gets another card. The
    /// back needs no such subscriber, as its sprite is the same for every card.
    /// </summary>
    private static SceneObject Face() => Picture(null).With(new FacePicture());

    private static SceneObject Caption() =>
        Texts.Line("", Letters.Name.In(Palette.BrassLight), Alignment.Centre).At(Place.AlongBottom(34)).With(new PowerLabel());

    public sealed class ShelvedCard(TricksSuits suit, int rank, bool isHidden) : DataComponent
    {
        private static readonly string[] Powers = ["Swan", "Quorl", "Woodcutter", "Treasure", "Witch", "Monarch"];

        public Sprite Face => CardPictures.Face(suit, rank);

        /// <summary>
        /// Odd ranks have a power, found by whole division: rank 1 gives index 0, "Swan", and rank
        /// 11 gives index 5, "Monarch". An odd rank above 11 would run past the array.
        /// </summary>
        public string? Power => rank % 2 == 1 ? Powers[rank / 2] : null;

        /// <summary>
        /// A hidden Bells card of rank 7, for example, is tagged "Bells", "Hidden" and "Power".
        /// </summary>
        public PrefabFlavorContext Tags => new($"{suit}", isHidden ? "Hidden" : "Open", Power is null ? "Plain" : "Power");
    }

    private sealed class PoolsByTags : PooledPrefabProvider
    {
        /// <summary>
        /// One pool for each template, made when the first card that needs it comes along.
        /// </summary>
        private readonly Dictionary<PrefabByFlavorMetadata, PrefabPool<SubscriptionProvider>> pools = [];

        protected override PrefabPool<SubscriptionProvider> getPrefabPoolForData(DataComposition data)
        {
            var template = Get<PrefabByFlavorLoader>()!.GetPrefab(data.GetOne<ShelvedCard>().Tags, this)!;
            // All cards on the shelf may want the same template at once, so each pool has room for
            // a full shelf. Filling it beforehand means that later changes of the list need no new
            // copies.
            if (!pools.TryGetValue(template, out var pool))
                pools[template] = pool = new(template.Get<SubscriptionProvider>()!, transform, max: Room, preloaded: Room);
            return pool;
        }
    }

    private sealed class FacePicture : Subscriber<ShelvedCard>
    {
        protected override void modelChanged() => Get<Image>()!.Sprite = Model.Face;
    }

    private sealed class PowerLabel : Subscriber<ShelvedCard>
    {
        protected override void modelChanged() => Get<Label>()!.Text = Model.Power;
    }
}
