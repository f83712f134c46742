using System.Globalization;
using zyv.core.data;
using zyv.core.duzaRozuv.data;
using zyv.core.settings.playerPrefs.definitions;

namespace zyv.core.duzaRozuv;

/// <summary>
/// Remembers from run to run which tiles the player has seen: one preference for the alerts and one for all others, each with
/// the hashes of its tiles.
/// </summary>
public static class SeenTiles
{
    public const char Delimiter = '|';

    public static List<int> Load(StringPrefDefinition preference)
    {
        // A text without a delimiter was never written here.
        var stored = preference.Get().Get();
        if (!stored.Contains(Delimiter))
            return [];

        List<int> hashes = [];
        foreach (var piece in stored.Split(Delimiter))
        {
            if (int.TryParse(piece, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var hash))
                hashes.Add(hash);
        }
        return hashes;
    }

    /// <summary>Forgets those that have left the feed.</summary>
    public static void Save(StringPrefDefinition preference, IEnumerable<DataComposition> tiles) =>
        preference.Set(string.Concat(tiles.Select(tile =>
            string.Create(CultureInfo.InvariantCulture, $"{tile.GetOne<ZoreDeroTileBaseData>().GetTileHash()}{Delimiter}"))));
}
