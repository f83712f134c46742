/*
 * Packs a tiny made-up game as a macOS app once, reads the archive back into entries, and lets
 * each test examine one aspect of it: layout, properties, seal, signature or icon. The tests only
 * read the entries, so their order does not matter. ContentOf gives the bytes of a file below
 * Contents, and ListIn turns a property list into a dictionary.
 */
using System.Buffers.Binary;
using System.Formats.Tar;
using System.IO.Compression;
using System.Security.Cryptography;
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
        // A real library stands for the program, because the signature test needs genuine load
        // commands and a __LINKEDIT segment to look into.
        File.Copy(Path.Combine(AppContext.BaseDirectory, "press", "libSDL3.dylib"), Path.Combine(folder.FullName, "Duel"));
        folder.CreateSubdirectory("art/fonts");
        // Each file holds its own path as text, so a test can tell the expected content from the
        // name. The ampersand has to survive being written as XML in the seal.
        foreach (var file in (string[])["libSound.dylib", "art/fonts/King & Queen.otf"])
            File.WriteAllText(Path.Combine(folder.FullName, file), file);

        new MacApp("Duel of Kings", "1.2.3", "Duel").Pack(folder.FullName, new PackedDrawing(recorder.EndRecording(), 10, 10), archive);
        using (var reader = new TarReader(new GZipStream(File.OpenRead(archive), CompressionMode.Decompress)))
        {
            // Copying the data keeps an entry readable after the reader has moved on and the
            // archive is deleted.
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
        // A link's target is relative to the folder of the link, so from MacOS it goes up one
        // level and into Resources.
        foreach (var resource in (string[])["art", "libSound.dylib"])
            Assert.That(entries[Contents + "MacOS/" + resource].LinkName, Is.EqualTo("../Resources/" + resource));
        foreach (var file in (string[])["libSound.dylib", "art/fonts/King & Queen.otf"])
            Assert.That(ContentOf("Resources/" + file), Is.EqualTo(Encoding.UTF8.GetBytes(file)));
    }

    [Test]
    public void Its_properties_name_the_program_and_the_icon()
    {
        var properties = ListIn("Info.plist");

        Assert.That(entries, Contains.Key(Contents + "MacOS/" + properties["CFBundleExecutable"].Value));
        Assert.That(entries, Contains.Key(Contents + "Resources/" + properties["CFBundleIconFile"].Value));
        Assert.That(properties["CFBundleShortVersionString"].Value, Is.EqualTo("1.2.3"));
        // A property list writes a truth value as an empty element, so its name is the value.
        Assert.That(properties["NSHighResolutionCapable"].Name.LocalName, Is.EqualTo("true"));
    }

    /// <summary>A file too many, one too few or a wrong hash, and macOS calls the app damaged.</summary>
    [Test]
    public void Its_seal_tells_what_each_file_holds_and_where_each_link_leads()
    {
        // The seal leaves these out: the signature inside the program covers the other two by
        // their hashes, and the program by its pages.
        string[] boundByTheProgram = ["Info.plist", "MacOS/Duel", "_CodeSignature/CodeResources"];
        var files = entries.Keys.Select(path => path[Contents.Length..]).Except(boundByTheProgram).ToDictionary(
            file => file,
            file => entries[Contents + file].LinkName is { Length: > 0 } target ? target : Convert.ToBase64String(SHA256.HashData(ContentOf(file))));

        var seal = ListIn("_CodeSignature/CodeResources")["files2"];
        // The last element of a file's record is its hash in Base64, or for a link its target. A
        // plain record and a link can thus be compared in one dictionary.
        Assert.That(ListIn(seal).ToDictionary(file => file.Key, file => file.Value.Elements().Last().Value), Is.EquivalentTo(files));
    }

    /// <summary>Where the signature says anything wrong, macOS ends the program at its start.</summary>
    [Test]
    public void The_program_is_signed_together_with_its_properties_and_its_seal()
    {
        var program = ContentOf("MacOS/Duel");
        // These are the number and the size, 16, of the load command for the code signature. The
        // place and the length of the signature follow at 8 and 12, and together they must reach
        // the end of the file.
        var command = program.AsSpan().IndexOf((ReadOnlySpan<byte>)[0x1D, 0, 0, 0, 16, 0, 0, 0]);
        var lastSegment = program.AsSpan().IndexOf("__LINKEDIT"u8);
        var signature = BitConverter.ToInt32(program, command + 8);
        Assert.That(signature + BitConverter.ToInt32(program, command + 12), Is.EqualTo(program.Length));
        // Counted from the segment's name, its place in the file is at 32 and its size at 40. The
        // last segment must grow to take in the signature.
        Assert.That(BitConverter.ToInt64(program, lastSegment + 32) + BitConverter.ToInt64(program, lastSegment + 40), Is.EqualTo(program.Length));

        // From here on numbers are big-endian, unlike those of the load commands. The first entry
        // of the signature's index leads to the code directory, which tells at 16 where its page
        // hashes start and at 28 how many there are.
        var directory = signature + NumberAt(signature + 16);
        var pages = directory + NumberAt(directory + 16);
        // Hashes of other files lie before those of the pages and are counted backwards, 32 bytes
        // each: the properties are first, the seal is third at 96.
        Assert.That(HashesAt(pages - 32, 1), Is.EqualTo(SHA256.HashData(ContentOf("Info.plist"))));
        Assert.That(HashesAt(pages - 96, 1), Is.EqualTo(SHA256.HashData(ContentOf("_CodeSignature/CodeResources"))));
        // The pages end where the signature begins, as it cannot hash itself. The last one may be
        // shorter: 10000 bytes would give 4096, 4096 and 1808.
        Assert.That(HashesAt(pages, NumberAt(directory + 28)), Is.EqualTo(program[..signature].Chunk(4096).SelectMany(SHA256.HashData)));

        int NumberAt(int place) => BinaryPrimitives.ReadInt32BigEndian(program.AsSpan(place));
        byte[] HashesAt(int place, int count) => program[place..(place + 32 * count)];
    }

    [Test]
    public void Its_icon_holds_the_drawing_with_a_margin_in_each_size()
    {
        var icon = ContentOf("Resources/Duel.icns");
        var sides = new List<int>();
        Assert.That(LengthAt(0), Is.EqualTo(icon.Length));
        // The file's header has the same form as a block's, four bytes of type and four of length,
        // so LengthAt(0) is the whole file. A block's length includes these 8 bytes, which is why
        // the picture is 8 shorter.
        for (var block = 8; block < icon.Length; block += LengthAt(block))
        {
            using var picture = SKBitmap.Decode(icon.AsSpan(block + 8, LengthAt(block) - 8));
            sides.Add(picture.Width);
            Assert.That(picture.GetPixel(picture.Width / 2, picture.Width / 2), Is.EqualTo(SKColors.Red));
            // The drawing fills its whole square, so a clear corner can come only from the margin.
            Assert.That(picture.GetPixel(0, 0).Alpha, Is.Zero);
        }
        Assert.That(sides, Is.EqualTo([32, 64, 128, 256, 512, 1024]));

        int LengthAt(int block) => BinaryPrimitives.ReadInt32BigEndian(icon.AsSpan(block + 4));
    }

    private Dictionary<string, XElement> ListIn(string file)
    {
        // Property lists usually carry a document type, at which the reader would throw by
        // default.
        using var text = XmlReader.Create(new MemoryStream(ContentOf(file)), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        return ListIn(XDocument.Load(text).Root!.Element("dict")!);
    }

    /// <summary>
    /// Keys and values are siblings in turn, so the value is the next element after its key. Keys
    /// of nested lists are not seen, and a key given twice throws.
    /// </summary>
    private static Dictionary<string, XElement> ListIn(XElement list) =>
        list.Elements("key").ToDictionary(key => key.Value, key => key.ElementsAfterSelf().First());

    private byte[] ContentOf(string file)
    {
        using var content = new MemoryStream();
        var packed = entries[Contents + file].DataStream!;
        // Tests share the entry's stream, and an earlier read leaves it at its end.
        packed.Position = 0;
        packed.CopyTo(content);
        return content.ToArray();
    }
}
