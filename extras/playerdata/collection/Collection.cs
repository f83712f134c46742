/*
 * Gives scenes one place to read the player's card counts, and forwards reads and requests to the
 * source that SetSource puts in. SetSource must come first: without a source, the counts and
 * Request throw InvalidOperationException, while Initialized is just false.
 */
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core.data;

namespace zyv.core.collection;

/// <summary>Where a collection's counts come from.</summary>
public interface ICollectionSource : IVersionedModel
{
    bool Initialized { get; }

    ReadOnlyDictionary<ArchetypeID, CardCount> CardCounts { get; }

    void Request();
}

/// <summary>Where a scene finds the player's cards, whatever source they come from. Until they are there, the player seems to have none.</summary>
public class Collection : DataProvider, IAsyncData<ReadOnlyDictionary<ArchetypeID, CardCount>>
{
    private static readonly ReadOnlyDictionary<ArchetypeID, CardCount> none = new(new Dictionary<ArchetypeID, CardCount>());
    private ICollectionSource? source;

    public override bool Initialized => source?.Initialized ?? false;

    /// <summary>
    /// Adds the source's version to its own, so that the sum reflects new counts from the source as
    /// well as markDirty in SetSource.
    /// </summary>
    public override ulong Version => base.Version + (source?.Version ?? 0);

    /// <summary>
    /// Checks Initialized first because a source may throw when its counts are read too early, as
    /// TrellCollectionSource does.
    /// </summary>
    public ReadOnlyDictionary<ArchetypeID, CardCount> CardCounts => Source.Initialized ? Source.CardCounts : none;

    public ReadOnlyDictionary<ArchetypeID, CardCount> Data => CardCounts;

    private ICollectionSource Source => source ?? throw new InvalidOperationException("Source not set");

    public static Collection Find() => Get<Collection>();

    public void SetSource(ICollectionSource newSource)
    {
        source = newSource;
        markDirty();
    }

    public int GetTotalCount(ArchetypeID archetypeID) => CountOf(archetypeID).Total;

    public int GetTradeableCount(ArchetypeID archetypeID) => CountOf(archetypeID).Tradable;

    public int GetNontradableCount(ArchetypeID archetypeID) => CountOf(archetypeID).Nontradable;

    public void Request() => Source.Request();

    /// <summary>
    /// A kind that isn't in the map counts as zero, not as an error.
    /// </summary>
    private CardCount CountOf(ArchetypeID archetypeID) => CardCounts.TryGetValue(archetypeID, out var count) ? count : default;
}
