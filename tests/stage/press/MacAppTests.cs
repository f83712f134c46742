using System.Buffers.Binary;
using System.Formats.Tar;
using System.IO.Compression;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Stage.Drawing;
using Stage.Press;

namespace Tests;

public class MacAppTests
{
    private const string Contents = "Duel of Kings.app/Contents/";

    private Dictionary<string, TarEntry> entries = [];

    [OneTimeSetUp]
    public void PackSmallGame()
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(SKRect.Create(10, 10)).DrawRect(0, 0, 10, 10, new SKPaint { Color = SKColors.Red });
        var folder = Directory.CreateTempSubdirectory("published");
        var archive = Path.GetTempFileName();
        foreach (var file in (string[])["Duel", "libSound.dylib", "art/fonts/Royal.otf"])
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder.FullName, file))!);
            File.WriteAllText(Path.Combine(folder.FullName, file), file);
        }

        new MacApp("Duel of Kings", "1.2.3", "Duel").Pack(folder.FullName, new PackedDrawing(recorder.EndRecording(), 10, 10), archive);
        using (var reader = new TarReader(new GZipStream(File.OpenRead(archive), CompressionMode.Decompress)))
        {
            while (reader.GetNextEntry(copyData: true) is { } entry)
                entries.Add(entry.Name, entry);
        }

        folder.Delete(recursive: true);
        File.Delete(archive);
    }

    [Test]
    public void The_program_may_run_and_finds_its_files_beside_itself()
    {
        Assert.That(entries[Contents + "MacOS/Duel"].Mode.HasFlag(UnixFileMode.UserExecute | UnixFileMode.OtherExecute));
        Assert.That(entries[Contents + "MacOS/art"].LinkName, Is.EqualTo("../Resources/art"));
        foreach (var file in (string[])["MacOS/Duel", "MacOS/libSound.dylib", "Resources/art/fonts/Royal.otf"])
            Assert.That(file, Does.EndWith(Encoding.UTF8.GetString(ContentOf(file))));
    }

    [Test]
    public void Its_properties_name_the_program_and_the_icon()
    {
        using var text = XmlReader.Create(new MemoryStream(ContentOf("Info.plist")), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        var properties = XDocument.Load(text).Descendants("key").ToDictionary(key => key.Value, key => (XElement)key.NextNode!);

        Assert.That(entries, Contains.Key(Contents + "MacOS/" + properties["CFBundleExecutable"].Value));
        Assert.That(entries, Contains.Key(Contents + "Resources/" + properties["CFBundleIconFile"].Value));
        Assert.That(properties["CFBundleShortVersionString"].Value, Is.EqualTo("1.2.3"));
        Assert.That(properties["NSHighResolutionCapable"].Name.LocalName, Is.EqualTo("true"));
    }

    [Test]
    public void Its_icon_holds_the_drawing_with_a_margin_in_each_size()
    {
        var icon = ContentOf("Resources/Duel.icns");
        var sides = new List<int>();
        Assert.That(LengthAt(0), Is.EqualTo(icon.Length));
        for (var block = 8; block < icon.Length; block += LengthAt(block))
        {
            using var picture = SKBitmap.Decode(icon.AsSpan(block + 8, LengthAt(block) - 8));
            sides.Add(picture.Width);
            Assert.That(picture.GetPixel(picture.Width / 2, picture.Width / 2), Is.EqualTo(SKColors.Red));
            Assert.That(picture.GetPixel(0, 0).Alpha, Is.Zero);
        }
        Assert.That(sides, Is.EqualTo([32, 64, 128, 256, 512, 1024]));

        int LengthAt(int block) => BinaryPrimitives.ReadInt32BigEndian(icon.AsSpan(block + 4));
    }

    private byte[] ContentOf(string file)
    {
        using var content = new MemoryStream();
        entries[Contents + file].DataStream!.CopyTo(content);
        return content.ToArray();
    }
}
