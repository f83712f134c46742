using System.IO.Compression;
using System.Text;

namespace Stage;

/// <summary>
/// Content that reaches the game while it runs: a zip file of texts, pictures and panels. It holds data and never code, and its
/// files are only ever in memory. Names count in any case.
/// </summary>
public sealed class Bundle
{
    /// <summary>Of all its files together. A small zip file can hold far more than any memory.</summary>
    public const int MostBytes = 64 << 20;

    private static readonly string[] pictureEndings = ["", ".png", ".jpg", ".webp"];
    private static readonly string[] textEndings = ["", ".txt", ".json"];

    private readonly Dictionary<string, byte[]> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Task<Sprite?>> pictures = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, SceneObject?> panels = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, TextAsset> texts = new(StringComparer.OrdinalIgnoreCase);

    private Bundle(ZipArchive archive)
    {
        if (archive.Entries.Sum(entry => entry.Length) > MostBytes)
            throw new InvalidDataException("The files in it are too large.");
        foreach (var entry in archive.Entries)
            files[entry.FullName] = Unpack(entry);
    }

    public IReadOnlyCollection<string> FileNames => files.Keys;

    /// <summary>None unless the whole of it can be read. It takes a moment, and may be called on any thread.</summary>
    public static Bundle? Read(byte[] zipFile)
    {
        try
        {
            using var archive = new ZipArchive(new MemoryStream(zipFile, writable: false));
            return new Bundle(archive);
        }
        catch (Exception)
        {
            // Whatever is wrong with a file that anybody may have made, it is no bundle.
            return null;
        }
    }

    /// <inheritdoc cref="Read"/>
    public static Bundle? ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? Read(File.ReadAllBytes(path)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public string? FindText(string name) => files.TryGetValue(name, out var file) ? Encoding.UTF8.GetString(file).TrimStart('\uFEFF') : null;

    /// <summary>Whatever has that name, be it a panel, a picture or a text. While a picture is decoded, the frame stands.</summary>
    /// <param name="name">The ending may be left out.</param>
    public LiveObject? Load(string name) => PanelOf(name) ?? PictureOf(name).GetAwaiter().GetResult() ?? (LiveObject?)TextOf(name);

    /// <summary>The same, without holding up the frame.</summary>
    /// <inheritdoc cref="Load"/>
    public AssetLoad<LiveObject> LoadInBackground(string name) => new(name, LoadLater(name));

    /// <param name="name">The ending may be left out.</param>
    public AssetLoad<Sprite> LoadPicture(string name) => new(name, PictureOf(name));

    /// <summary>One of the game's own panels as a template, with what the bundle has to say in it: see <see cref="PanelContent"/>.</summary>
    /// <param name="name">Of its JSON file, without the ending.</param>
    public AssetLoad<SceneObject> LoadPanel(string name) => new(name, LoadPanelLater(name));

    /// <summary>Destroys whatever was loaded from it.</summary>
    public void Unload()
    {
        foreach (var panel in panels.Values)
            panel?.DestroyNow();
        foreach (var picture in pictures.Values.Where(load => load.IsCompletedSuccessfully).Select(load => load.Result).OfType<Sprite>())
        {
            picture.Destroy();
            picture.Texture.Destroy();
        }
        foreach (var text in texts.Values)
            text.Destroy();
        panels.Clear();
        pictures.Clear();
        texts.Clear();
    }

    private static byte[] Unpack(ZipArchiveEntry entry)
    {
        var file = new byte[entry.Length];
        using var content = entry.Open();
        content.ReadExactly(file);
        return file;
    }

    private string? FileOf(string name, string[] endings) => endings.Select(ending => name + ending).FirstOrDefault(files.ContainsKey);

    private async Task<LiveObject?> LoadLater(string name) => await LoadPanelLater(name) ?? await PictureOf(name) ?? (LiveObject?)TextOf(name);

    private async Task<SceneObject?> LoadPanelLater(string name)
    {
        if (ContentOf(name)?.Picture is { } picture)
            await PictureOf(picture);
        return PanelOf(name);
    }

    private Task<Sprite?> PictureOf(string name)
    {
        if (FileOf(name, pictureEndings) is not { } file)
            return Task.FromResult<Sprite?>(null);
        if (!pictures.TryGetValue(file, out var picture) || (picture.IsCompletedSuccessfully && picture.Result is { IsDestroyed: true }))
        {
            var decoder = Host.Current.Pictures;
            pictures[file] = picture = BackgroundWork.Start(() => decoder.Decode(file, files[file]) is { } texture ? new Sprite(texture) : null);
        }
        return picture;
    }

    private SceneObject? PanelOf(string name)
    {
        if (!panels.TryGetValue(name, out var panel) || panel is { IsDestroyed: true })
        {
            var content = ContentOf(name);
            panels[name] = panel = content?.Fill(content.Picture is null ? null : PictureOf(content.Picture).GetAwaiter().GetResult());
        }
        return panel;
    }

    private PanelContent? ContentOf(string name) => FindText(name + ".json") is { } text ? PanelContent.Read(text) : null;

    private TextAsset? TextOf(string name)
    {
        if (FileOf(name, textEndings) is not { } file)
            return null;
        if (!texts.TryGetValue(file, out var text) || text.IsDestroyed)
            texts[file] = text = new TextAsset(name, FindText(file)!);
        return text;
    }
}
