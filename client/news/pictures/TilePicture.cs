using Stage;
using Stage.UI;

namespace zyv.core.duzaRozuv;

/// <summary>
/// Shows a tile's picture in an image, wherever it comes from. No frame waits for it, and what was read from a file is freed when
/// it isn't shown any more.
/// </summary>
/// <param name="owner">The component that shows it.</param>
/// <param name="folder">Where the downloaded pictures are, below the player's folder.</param>
internal sealed class TilePicture(Component owner, string folder)
{
    /// <summary>Pictures that came later are unknown to this view.</summary>
    private readonly HashSet<string> downloaded = DownloadedPictures.List();

    private Texture? shown;
    private int latest;

    /// <param name="assets">Where the game's own picture may be.</param>
    /// <param name="image">What the feed calls the downloaded one.</param>
    /// <param name="kind">For the log.</param>
    public async void Show(Image element, IEnumerable<string> assets, string spriteName, string image, string kind)
    {
        var turn = ++latest;
        var sprite = await OwnPictures.Find(assets, spriteName, owner);
        Texture? texture = null;
        if (sprite is null && DownloadedPictures.FileNameOf(image) is var name && downloaded.Contains(name))
            texture = await Read(Path.Combine(Paths.AppDataPath(folder), name), kind);

        // Another picture, or the end of the view, may have come first.
        if (turn != latest)
        {
            texture?.Destroy();
            return;
        }
        Free();
        shown = texture;
        element.Sprite = texture is null ? sprite : new Sprite(texture);
    }

    public void Clear()
    {
        latest++;
        Free();
    }

    private void Free()
    {
        shown?.Destroy();
        shown = null;
    }

    private static async Task<Texture?> Read(string file, string kind)
    {
        if (!File.Exists(file))
        {
            Log.Error($"Failed to find {kind} image {file}.");
            return null;
        }
        var pictures = Host.Current.Pictures;
        return await BackgroundWork.Start(() => pictures.Decode(Path.GetFileName(file), File.ReadAllBytes(file)));
    }
}
