using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.loader;
using static zyv.core.duzaRozuv.DuzaRozuvProvider;

namespace zyv.core.duzaRozuv;

/// <summary>Looks for a picture among the game's own, which needn't be downloaded. Each may hold a sprite for every shape of a tile.</summary>
/// <param name="assets">Where it may be. The first that has it counts.</param>
internal sealed class FindOwnPicture(IEnumerable<string> assets, string spriteName, object owner) : Command
{
    public Sprite? Result { get; private set; }

    /// <summary>Where a picture is that has a token.</summary>
    public static string[] AssetsOf(string token) =>
        token == "" ? [] : [string.Format(primaryImageFilePattern, token), string.Format(alternateImageFilePattern, token)];

    protected override IEnumerator execute()
    {
        foreach (var asset in assets)
        {
            var load = new TaskCommand<Sprite?>(Loader.LoadSpriteAsync(asset, string.Format(spriteNameFormat, asset, spriteName), owner));
            yield return load;
            if ((Result = load.Result) is not null)
                yield break;
        }
    }
}
