using System.IO.Compression;
using System.Text;
using Stage;

namespace zyv.core.obb;

/// <summary>
/// Makes the pictures and texts of the expansion file assets: "tables/oak" is tables/oak.png in it. It is a zip file, perhaps
/// larger than the memory, so only what is asked for is read. Names count in any case.
/// </summary>
internal sealed class ObbAssets(string folder) : IAssetSource
{
    private static readonly string[] pictureEndings = [".png", ".jpg", ".webp"];
    private static readonly string[] textEndings = [".txt", ".json"];

    private readonly IPictureLoader pictures = Host.Current.Pictures;
    private volatile Dictionary<string, Place>? places;

    /// <summary>Another file may be there now.</summary>
    public void Refresh() => places = null;

    public Asset? Load(string name, Type type)
    {
        if (type == typeof(TextAsset))
            return Read(name, textEndings) is { } text ? new TextAsset(name, Encoding.UTF8.GetString(text).TrimStart('\uFEFF')) : null;
        if ((type != typeof(Sprite) && type != typeof(Texture)) || Read(name, pictureEndings) is not { } file || pictures.Decode(name, file) is not { } texture)
            return null;
        return type == typeof(Texture) ? texture : new Sprite(texture);
    }

    private byte[]? Read(string name, string[] endings)
    {
        try
        {
            var known = places ??= List();
            if (endings.Select(ending => known.GetValueOrDefault(name + ending)).FirstOrDefault(found => found is not null) is not { } place)
                return null;
            // Closed again at once: the next release must be able to delete it.
            using var archive = ZipFile.OpenRead(place.File);
            using var entry = archive.GetEntry(place.Entry)!.Open();
            var content = new MemoryStream();
            entry.CopyTo(content);
            return content.ToArray();
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"\"{name}\" can't be read from the expansion file: {exception.Message}");
            return null;
        }
    }

    private Dictionary<string, Place> List()
    {
        var found = new Dictionary<string, Place>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Directory.Exists(folder) ? Directory.GetFiles(folder, Obb.AnyObb) : [])
        {
            try
            {
                using var archive = ZipFile.OpenRead(file);
                foreach (var entry in archive.Entries)
                    found[entry.FullName] = new Place(file, entry.FullName);
            }
            catch (InvalidDataException)
            {
                // Half a download is no zip file yet.
            }
        }
        return found;
    }

    private sealed record Place(string File, string Entry);
}
