namespace zyv.core.prefabs.implementations.byflavor;

/// <summary>The tags by which a caller describes the template it wants; case matters. Copies of a context share its set.</summary>
public struct PrefabFlavorContext(params IEnumerable<string> flavors) : IMetadataMatcher<PrefabFlavorsMetaData>
{
    private HashSet<string>? flavors = [.. flavors];

    /// <summary>The set itself, which callers may add to.</summary>
    public HashSet<string> Flavors => flavors ??= [];

    /// <summary>A context with a set of its own.</summary>
    public PrefabFlavorContext WithFlavors(params IEnumerable<string> newFlavors) => new(Flavors.Concat(newFlavors));

    public bool Match(PrefabFlavorsMetaData metadata) => metadata.IsMatch(Flavors);

    public override string ToString() => string.Join(", ", Flavors);
}
