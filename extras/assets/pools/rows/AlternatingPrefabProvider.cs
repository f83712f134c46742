using Stage;
using zyv.core.data;

namespace zyv.core.prefabs.prefabProvider;

/// <summary>Stripes a list: gives its two templates in turn, beginning with the second.</summary>
public sealed class AlternatingPrefabProvider : PrefabProvider
{
    [Authored]
    public SubscriptionProvider? firstPrefab;

    [Authored]
    public SubscriptionProvider? secondPrefab;

    private bool firstPrefabLast;

    public override SubscriptionProvider? GetPrefabForData(DataComposition data)
    {
        firstPrefabLast = !firstPrefabLast;
        return firstPrefabLast ? secondPrefab : firstPrefab;
    }
}
