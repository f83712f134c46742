using System.Collections;
using Stage;
using Stage.UI;

namespace zyv.core.duzaRozuv;

/// <summary>
/// Shows a tile's picture in an image, wherever it comes from. No frame waits for it, and what was read from a file is freed when
/// it isn't shown any more.
/// </summary>
/// <param name="owner">The component that shows it.</param>
/// <param name="folder">Where the downloaded pictures are, below the player's folder.</param>
/// <param name="standIn">Appears when there is no picture.</param>
internal sealed class TilePicture(Component owner, string folder, SceneObject? standIn = null)
{
    /// <summary>Of any view. They read one after another, which leaves the other cores to the frame.</summary>
    private static Task reading = Task.CompletedTask;

    /// <summary>Pictures that came later are unknown to this view.</summary>
    private readonly HashSet<string> downloaded = DownloadedPictures.List();

    private Routine? loading;
    private Task<Texture?>? coming;
    private Task<Texture?>? shown;

    /// <param name="assets">Where the game's own picture may be.</param>
    /// <param name="image">What the feed calls the downloaded one.</param>
    /// <param name="kind">For the log.</param>
    public void Show(Image element, IEnumerable<string> assets, string spriteName, string image, string kind)
    {
        loading?.Stop();
        Free(ref coming);
        loading = owner.StartRoutine(Load(element, new FindOwnPicture(assets, spriteName, owner), image, kind));
    }

    public void Clear()
    {
        loading?.Stop();
        Free(ref coming);
        Free(ref shown);
    }

    private IEnumerator Load(Image element, FindOwnPicture own, string image, string kind)
    {
        yield return own;
        if (own.Result is null && DownloadedPictures.FileNameOf(image) is var name && downloaded.Contains(name))
        {
            while (!reading.IsCompleted)
                yield return null;
            reading = coming = Read(Path.Combine(Paths.AppDataPath(folder), name), kind);
            while (!coming.IsCompleted)
                yield return null;
        }

        Free(ref shown);
        (shown, coming) = (coming, null);
        element.Sprite = shown?.Result is { } texture ? new Sprite(texture) : own.Result;
        standIn?.IsActive = element.Sprite is null;
    }

    private static Task<Texture?> Read(string file, string kind)
    {
        var pictures = Host.Current.Pictures;
        return BackgroundWork.Start(() => Read(file, kind, pictures));
    }

    private static Texture? Read(string file, string kind, IPictureLoader pictures)
    {
        try
        {
            if (File.Exists(file))
                return pictures.Decode(Path.GetFileName(file), File.ReadAllBytes(file));
            Log.Error($"Failed to find {kind} image {file}.");
            return null;
        }
        catch (Exception exception)
        {
            Log.Error($"Could not read \"{file}\": {exception.Message}");
            return null;
        }
    }

    /// <summary>At once, or as soon as it has been read.</summary>
    private static void Free(ref Task<Texture?>? picture)
    {
        picture?.ContinueWith(static read => read.Result?.Destroy(), TaskContinuationOptions.ExecuteSynchronously | TaskContinuationOptions.OnlyOnRanToCompletion);
        picture = null;
    }
}
