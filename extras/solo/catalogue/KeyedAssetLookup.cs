using Stage;

namespace ravirorade.keyedlookup;

/// <summary>Assets of any kind under keys that a template chooses.</summary>
public sealed class KeyedAssetLookup(params IEnumerable<KeyedAssetLookup.AssetEntry> entries) : KeyedSerializedLookup<LiveObject>
{
    public override IReadOnlyList<Entry> Entries { get; } = [.. entries];

    public sealed class AssetEntry(string key, LiveObject asset) : Entry(asset)
    {
        public override string Key => key;
    }
}
