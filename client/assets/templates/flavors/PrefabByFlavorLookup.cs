using Stage;

namespace zyv.core.prefabs.implementations.byflavor;

/// <summary>Templates by their tags. Of those that suit a caller, the one with the most tags wins, and among equals the earlier.</summary>
public sealed class PrefabByFlavorLookup : PrefabLookup<PrefabFlavorsMetaData, PrefabByFlavorMetadata>
{
    private List<Entry> entries = [];

    public override int EntryCount => entries.Count;

    protected override IEnumerable<PrefabLookupEntry<PrefabFlavorsMetaData>> baseEntries => entries;

    /// <summary>
    /// The templates that are registered by now as "<paramref name="folder"/>/…", under the tags they were registered with.
    /// None of them is made until it is chosen.
    /// </summary>
    public static PrefabByFlavorLookup OfFolder(string folder)
    {
        var prefix = $"{folder}/";
        var templates = Assets.Registered.Where(asset => asset.Type == typeof(SceneObject) && asset.Name.StartsWith(prefix, StringComparison.Ordinal));
        return new PrefabByFlavorLookup
        {
            Name = folder,
            folder = folder,
            entries = MostParticularFirst(templates.Select(template => new Entry(new PrefabFlavorsMetaData(template.Tags), template.Name))),
        };
    }

    /// <summary>For templates that are made already, as they must be if a <see cref="FlavorProvider"/> on them has a say.</summary>
    public override void SetEntries(IEnumerable<(PrefabByFlavorMetadata Template, string ResourcePath)> newEntries) =>
        entries = MostParticularFirst(newEntries.Select(pair => new Entry(pair.Template.GetMetadata(), pair.ResourcePath)));

    private static List<Entry> MostParticularFirst(IEnumerable<Entry> entries) => [.. entries.OrderByDescending(entry => entry.Metadata.FlavorCount)];

    public sealed class Entry(PrefabFlavorsMetaData metadata, string resourcePath) : PrefabLookupEntry<PrefabFlavorsMetaData>(metadata, resourcePath)
    {
        public Entry(Entry other) : this(other.Metadata, other.ResourcePath) { }
    }
}
