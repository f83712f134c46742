/*
 * Orders resolvers by descending priority for the list in AssetResolver.
 */
namespace zyv.core.assetResolver;

/// <summary>Puts the highest priority first.</summary>
public sealed class AssetResolverComparer : IComparer<IResolveAssets>
{
    public static readonly AssetResolverComparer Instance = new();

    /// <summary>
    /// Operands are swapped: 5 against 1 compares 1 to 5, which is negative, so 5 comes first.
    /// </summary>
    public int Compare(IResolveAssets? x, IResolveAssets? y) => Comparer<int?>.Default.Compare(y?.Priority, x?.Priority);
}
