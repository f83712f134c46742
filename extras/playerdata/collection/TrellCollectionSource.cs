/*
 * Keeps a running count of the player's cards, built from one full list and then adjusted by
 * messages. Initialize adds the listeners and sends the request; the first CollectionCountFound
 * fills the counts and sets Initialized. Until then, messages about single changes are dropped,
 * since there is no base to add them to. Changes pass through Add to Store, which corrects
 * negative numbers and drops empty kinds. A disconnect empties everything, so that the next
 * Request asks again.
 */
using Stage;
using Vesk.utils.ids;
using zyv.core.collection.messages.incoming;
using zyv.core.commerce.messages.incoming;
using zyv.core.data;
using zyv.core.networking.trellServer.messages.outgoing;
using zyv.core.session;

namespace zyv.core.collection;

/// <summary>
/// Has the counts of the player's cards from the game server, as long as the session lasts. They follow every card that comes or goes.
/// </summary>
/// <remarks>It hears only while somebody holds it: hand it to <see cref="Collection.SetSource"/>.</remarks>
public sealed class TrellCollectionSource : TrellSource, ICollectionSource
{
    private readonly Dictionary<ArchetypeID, CardCount> counts = [];
    /// <summary>
    /// True between the request and its answer, so that a second Request in that time sends
    /// nothing.
    /// </summary>
    private bool loading;

    public TrellCollectionSource(SessionProvider sessionProvider) : base(sessionProvider)
    {
        // The wrapper is a live view of the dictionary, not a copy. It is made once, and later
        // changes to the counts show through it.
        UnsafeCardCounts = new(counts);
        sessionProvider.AddListener<SessionProvider.Disconnected>(onDisconnected);
    }

    public bool Initialized { get; private set; }

    /// <summary>Moves once for each message, however many cards it brings. The end of a session doesn't move it.</summary>
    public ulong Version { get; private set; } = 1;

    /// <summary>Without the kinds of which the player has none.</summary>
    public ReadOnlyDictionary<ArchetypeID, CardCount> CardCounts => Initialized ? UnsafeCardCounts : throw new InvalidOperationException("Not initialized");

    private ReadOnlyDictionary<ArchetypeID, CardCount> UnsafeCardCounts { get; }

    /// <summary>Asks once in each session.</summary>
    public override void Initialize()
    {
        if (Initialized || loading)
            return;
        sessionProvider.AddListener<CollectionCountFound>(onCollectionCountFound);
        sessionProvider.AddListener<ItemsAddedToCollection>(onItemsAdded);
        sessionProvider.AddListener<ItemsRemovedFromCollection>(onItemsRemoved);
        sessionProvider.AddListener<ItemsRemovedFromCollectionById>(onItemsRemovedById);
        sessionProvider.AddListener<ProductsOpened>(onProductsOpened);
        sessionProvider.WriteSimpleMessage("GetCollectionCount");
        loading = true;
    }

    public void Request() => Initialize();

    private void onDisconnected()
    {
        // Both flags must fall with the counts: if either stayed true, Initialize would return
        // early and the next session would never be asked for its counts.
        counts.Clear();
        loading = false;
        Initialized = false;
    }

    private void onCollectionCountFound(CollectionCountFound message)
    {
        // Only the first list of a session is taken. A later one would overwrite counts that the
        // change messages already keep up to date.
        if (Initialized)
            return;
        Initialized = true;
        loading = false;
        Version++;
        counts.Clear();
        foreach (var count in message.collectionCountList)
            Store(count.archetypeID, new(count.tradable, count.nontradable));
    }

    private void onItemsAdded(ItemsAddedToCollection message) => Count(message.Items, 1);

    private void onItemsRemoved(ItemsRemovedFromCollection message) => Count(message.Items, -1);

    private void onItemsRemovedById(ItemsRemovedFromCollectionById message)
    {
        // The list to come is stored as absolute numbers, so a change that arrives before it is
        // left out.
        if (!Initialized)
            return;
        Version++;
        foreach (var removed in message.Items)
            Add(removed.archetypeID, new(-removed.tradable, -removed.nontradable));
    }

    private void onProductsOpened(ProductsOpened message)
    {
        // What came out is added in any case, but the opened products are taken away only if the
        // message says so.
        if (message.GetDecrementItemCount())
            Count(message.Products, -1);
        Count(message.Items, 1);
    }

    /// <summary>
    /// Each item stands for one card, so change is 1 or -1 and goes to the tradable or the
    /// nontradable side. A null array counts as empty.
    /// </summary>
    private void Count(Item[]? items, int change)
    {
        if (!Initialized)
            return;
        Version++;
        foreach (var item in items ?? [])
            Add(item.ArchetypeID, item.IsTradable ? new(change, 0) : new(0, change));
    }

    private void Add(ArchetypeID? archetypeID, CardCount change)
    {
        // A kind without an entry starts from zero: adding one tradable card to it stores (1, 0).
        var count = archetypeID is null ? default : counts.GetValueOrDefault(archetypeID);
        Store(archetypeID, new(count.Tradable + change.Tradable, count.Nontradable + change.Nontradable));
    }

    private void Store(ArchetypeID? archetypeID, CardCount count)
    {
        // Each side is corrected on its own, before the total is looked at. With (1, 1) owned and
        // two tradable cards removed, (-1, 1) is reported and stored as (0, 1). This runs before
        // the null check, so negative counts without an ID are reported too.
        count = new(Sound(archetypeID, nameof(CardCount.Tradable), count.Tradable), Sound(archetypeID, nameof(CardCount.Nontradable), count.Nontradable));
        if (archetypeID is null)
            return;
        if (count.Total == 0)
            counts.Remove(archetypeID);
        else
            counts[archetypeID] = count;
    }

    /// <summary>Nobody owns fewer cards than none. The server's makers hear of it.</summary>
    private int Sound(ArchetypeID? archetypeID, string kind, int count)
    {
        if (count >= 0)
            return count;

        Log.Error($"Collection negative: {archetypeID}, Count.{kind} = {count}");
        // The log entry above is written regardless, but the server can be told only while there
        // is a session.
        if (sessionProvider.Initialized)
        {
            var debugInfo = new Dictionary<string, string>
            {
                ["ArchetypeID"] = $"{archetypeID}",
                ["IsTradable"] = $"{kind == nameof(CardCount.Tradable)}",
                ["Value"] = FormattableString.Invariant($"{count}"),
            };
            sessionProvider.Write(new LogClientError("CollectionError", "Collection count is negative.", debugInfo, isUserData: false));
        }
        return 0;
    }
}
