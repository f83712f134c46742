using Stage;
using zyv.core.data.readonlyWrappers;

namespace zyv.core.prefabs.implementations.byflavor;

/// <summary>
/// The tags of a template, each a condition: "Hidden" must be asked for, "!Hidden" must not be. Without any, it suits everybody.
/// </summary>
public struct PrefabFlavorsMetaData(IEnumerable<string> flavors, params IEnumerable<FlavorProvider> flavorProviders)
{
    [Authored] private readonly List<string>? flavors = [.. flavors];
    [Authored] private readonly List<FlavorProvider>? flavorProviders = [.. flavorProviders];
    private ReadOnlyList<string>? readonlyFlavors;

    /// <summary>Its own, without those of its providers.</summary>
    public ReadOnlyList<string> Flavors => readonlyFlavors ??= new ReadOnlyList<string>(flavors ?? []);

    /// <summary>How particular the template is.</summary>
    public readonly int FlavorCount => AllFlavors.Count();

    private readonly IEnumerable<string> AllFlavors => flavorProviders is { Count: > 0 }
        ? flavors!.Concat(flavorProviders.SelectMany(provider => provider.GetFlavors()))
        : flavors ?? [];

    public readonly bool IsMatch(ICollection<string> otherFlavors) => AllFlavors.All(flavor => flavor switch
    {
        null or "" => false,
        ['!', .. var unwanted] => !otherFlavors.Contains(unwanted),
        _ => otherFlavors.Contains(flavor),
    });

    public override readonly string ToString() => string.Join(", ", flavors ?? []);
}
