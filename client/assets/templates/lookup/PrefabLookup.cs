using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core.prefabs;

/// <summary>A table of templates to choose from. What stands here tells tools about it; the game reads only the entries.</summary>
public abstract class PrefabLookup : Asset
{
    public string defaultPathRoot = "Assets/content/OnDemandContent/";
    public string folder = "";

    public virtual string[] Folders => [folder];
    public virtual string PathRoot => defaultPathRoot;
    public abstract int EntryCount { get; }

    /// <summary>The component at the top of each template.</summary>
    public abstract Type GetMonoType();

    public abstract Type GetMetaType();
}

/// <summary>A table of templates, searched in its stored order.</summary>
public abstract class PrefabLookup<MetaType> : PrefabLookup
{
    protected abstract IEnumerable<PrefabLookupEntry<MetaType>> baseEntries { get; }

    public override Type GetMetaType() => typeof(MetaType);

    public bool TryGetFirst(IMetadataMatcher<MetaType> matcher, [NotNullWhen(true)] out PrefabLookupEntry<MetaType>? entry) =>
        (entry = baseEntries.FirstOrDefault(candidate => matcher.Match(candidate.Metadata))) is not null;

    /// <summary>Appends to <paramref name="matches"/>.</summary>
    public void GetAll(IMetadataMatcher<MetaType> matcher, List<PrefabLookupEntry<MetaType>> matches) =>
        matches.AddRange(baseEntries.Where(candidate => matcher.Match(candidate.Metadata)));
}

/// <summary>A table of templates that each carry a <typeparamref name="MonoType"/>.</summary>
public abstract class PrefabLookup<MetaType, MonoType> : PrefabLookup<MetaType> where MonoType : Component, IPrefabMetadata<MetaType>
{
    public override Type GetMonoType() => typeof(MonoType);

    /// <summary>Replaces the table.</summary>
    public abstract void SetEntries(IEnumerable<(MonoType Template, string ResourcePath)> newEntries);
}
