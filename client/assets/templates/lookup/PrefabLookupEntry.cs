namespace zyv.core.prefabs;

/// <summary>Stands for a template in a table, so that the template itself needn't be made until it is chosen.</summary>
public class PrefabLookupEntry(string resourcePath)
{
    /// <summary>The key under which the loader finds the template.</summary>
    public string ResourcePath => resourcePath;
}

/// <inheritdoc/>
public class PrefabLookupEntry<MetaType>(MetaType metadata, string resourcePath) : PrefabLookupEntry(resourcePath)
{
    public MetaType Metadata => metadata;
}
