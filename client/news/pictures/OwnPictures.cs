using Stage;
using zyv.core.loader;
using static zyv.core.duzaRozuv.DuzaRozuvProvider;

namespace zyv.core.duzaRozuv;

/// <summary>The game's own pictures for news, which needn't be downloaded. Each may hold a sprite for every shape of a tile.</summary>
internal static class OwnPictures
{
    /// <summary>Where the picture of that token may be.</summary>
    public static string[] AssetsOf(string token) =>
        token == "" ? [] : [string.Format(primaryImageFilePattern, token), string.Format(alternateImageFilePattern, token)];

    /// <summary>From the first asset that has it, or none.</summary>
    public static async Task<Sprite?> Find(IEnumerable<string> assets, string spriteName, object owner)
    {
        foreach (var asset in assets)
        {
            if (await Loader.LoadSpriteAsync(asset, string.Format(spriteNameFormat, asset, spriteName), owner) is { } sprite)
                return sprite;
        }
        return null;
    }
}
