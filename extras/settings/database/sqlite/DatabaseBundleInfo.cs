/// <summary>One row of a table of asset bundles.</summary>
public sealed class DatabaseBundleInfo
{
    public string? locale;
    public int version;
    public int alt_version;
    public string? IV;
    public string? BundleName;
}
