using Vesk.attributes;

namespace marro;

/// <summary>Lets the rules have a say in the choice of a template, by the tags in an attribute.</summary>
public sealed class VFXTagsPrefabLookupData(IAttribute<List<string>> vfxTagsAttribute) : PrefabLookupData
{
    private readonly HashSet<string> flavors = [];
    private ulong? cachedVersion;

    public override IReadOnlySet<string> Flavors
    {
        get
        {
            if (cachedVersion == Version)
                return flavors;
            cachedVersion = Version;
            flavors.Clear();
            flavors.UnionWith(vfxTagsAttribute.Value ?? []);
            return flavors;
        }
    }

    public override ulong Version => vfxTagsAttribute.Version;
}
