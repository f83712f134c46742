using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace zyv.core.platformdependent;

/// <summary>Tags its template with the name of a platform, so that only look-ups on that platform find it.</summary>
public sealed class PlatformFlavorProvider : FlavorProvider
{
    public const int Tablet = 1;
    public const int Phone = 2;
    public const int Desktop = 3;
    public const int Switch = 4;

    private static readonly Dictionary<uint, string> platformMap = new()
    {
        [Tablet] = nameof(Tablet),
        [Phone] = nameof(Phone),
        [Desktop] = nameof(Desktop),
        [Switch] = nameof(Switch),
    };

    [Authored, PlatformProperty]
    public uint Platform;

    public override IEnumerable<string> GetFlavors()
    {
        if (platformMap.TryGetValue(Platform, out var name))
            yield return name;
    }
}
