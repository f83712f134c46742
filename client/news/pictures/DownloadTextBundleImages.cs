using System.Collections;
using System.Globalization;
using Stage;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace zyv.core.duzaRozuv;

/// <summary>
/// Downloads pictures, one after another, and keeps each as a PNG file. One that doesn't come, or is none, is logged and left out.
/// </summary>
/// <param name="client">The name by which the picture server knows the game.</param>
/// <param name="images">As the feed calls them.</param>
/// <param name="folderName">Below the player's folder. It must be there.</param>
public sealed class DownloadTextBundleImages(string client, IReadOnlyCollection<string> images, string folderName) : Command
{
    /// <summary>A tile never fills the screen. What is larger would only cost memory and time at every start.</summary>
    private const float MostPixelsPerSide = 1600;

    private readonly string folder = Paths.AppDataPath(folderName);
    private readonly IPictureLoader pictures = Host.Current.Pictures;

    protected override IEnumerator execute()
    {
        foreach (var image in images)
        {
            var address = $"{string.Format(CultureInfo.InvariantCulture, Prefs.DuzaRozuvImageURL, client)}/{image}";
            var request = new ZyvWebRequestCommand(address) { LogsErrors = false };
            yield return request;

            var problem = request.Status() is { Failed: true } failure ? failure.Exception?.Message ?? failure.ToString() : null;
            if (problem is null)
            {
                var storing = new TaskCommand<string?>(BackgroundWork.Start(() => Store(image, request.Response.Data!)));
                yield return storing;
                problem = storing.Result;
            }
            if (problem is not null)
                Log.Error($"Had a problem loading image from {address}, error: {problem}");
        }
    }

    /// <returns>What went wrong, if anything did.</returns>
    private string? Store(string image, byte[] content)
    {
        try
        {
            if (pictures.Decode(image, content) is not { } texture)
                return "This is no whole picture, or one that is too large.";
            var file = texture.ToPng(scale: Math.Min(1, MostPixelsPerSide / Math.Max(texture.Width, texture.Height)));
            texture.Destroy();
            ZYVFileIO.File.WriteAllBytes(Path.Combine(folder, DownloadedPictures.FileNameOf(image)), file);
            return null;
        }
        catch (Exception exception)
        {
            return exception.Message;
        }
    }
}
