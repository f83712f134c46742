/*
 * Checks the file helpers on real files: writing that never leaves half a file, copying, the
 * wording of refusals, and relative paths. Files stands for the class under test and File for the
 * one of .NET, which serves to prepare and inspect files independently of it. Each test that
 * touches the disk works in a temporary folder made before it and deleted after it.
 */
using zyv.core;
using Files = zyv.core.ZYVFileIO.File;

namespace Tests.runtime.files;

public sealed class FilesTests
{
    private DirectoryInfo folder = null!;

    private string Save => Path.Combine(folder.FullName, "save");

    [SetUp]
    public void MakeFolder() => folder = Directory.CreateTempSubdirectory("files-");

    [TearDown]
    public void DeleteFolder() => folder.Delete(recursive: true);

    [Test]
    public void A_write_that_fails_leaves_the_old_file()
    {
        Files.WriteAllText(Save, "old");
        // A folder stands where the new file is written first.
        Directory.CreateDirectory(Save + ".new");
        // The text goes to "save.new" first, so the failure comes before the old file is touched.
        Assert.That(() => Files.WriteAllText(Save, "new"), Throws.Exception);
        Assert.That(Files.ReadAllText(Save), Is.EqualTo("old"));

        Directory.Delete(Save + ".new");
        Files.WriteAllText(Save, "new");
        // Only "save" may be left, without the file used on the way. The bytes are compared as
        // well, because reading as text would hide a byte order mark.
        Assert.That(folder.GetFileSystemInfos().Select(file => file.Name), Is.EqualTo(new[] { "save" }));
        Assert.That(File.ReadAllBytes(Save), Is.EqualTo("new"u8.ToArray()));
    }

    [Test]
    public async Task Threads_that_write_one_file_at_once_all_succeed_and_leave_it_whole()
    {
        // The lengths differ so that a short text written over a long one would leave a tail and
        // match none of the three.
        string[] texts = [new('a', 200_000), new('b', 100_000), new('c', 50_000)];
        using var together = new Barrier(texts.Length);

        await Task.WhenAll(texts.Select(text => Task.Factory.StartNew(() =>
        {
            // Holds each writer until all three have arrived. LongRunning asks for threads of
            // their own, as waiting here would otherwise block those of the pool.
            together.SignalAndWait();
            for (var i = 0; i < 10; i++)
                Files.WriteAllText(Save, text);
        }, TaskCreationOptions.LongRunning)));

        Assert.That(texts.Contains(Files.ReadAllText(Save)));
    }

    [Test]
    public void Wrong_requests_are_named()
    {
        // Written with the class of .NET, since Files refuses empty contents and could not make
        // this file.
        File.WriteAllText(Save, "");
        Refused<ArgumentException>(() => Files.Exists(""), "path : ");
        Refused<ArgumentException>(() => Files.WriteAllText(Save, ""), "contents : ");
        Refused<InvalidOperationException>(() => Files.ReadAllText(Save), $"No data read from {Save}");
        Refused<FileNotFoundException>(() => Files.ReadAllText("/nowhere/at all"), "/nowhere/at all");
        Refused<InvalidOperationException>(() => ZYVFileIO.Path.Combine(["one"]), "1 paths provided");
    }

    [Test]
    public void A_copy_replaces_only_what_it_may()
    {
        var copy = Path.Combine(folder.FullName, "copy");
        Files.WriteAllText(Save, "save");
        // The copy doesn't exist yet, so here it serves as the missing source. In the next request
        // a folder is the destination, which is refused although overwriting is allowed.
        Refused<FileNotFoundException>(() => Files.Copy(copy, Save, true), $"No file at {copy} to copy!");
        Refused<ArgumentException>(() => Files.Copy(Save, folder.FullName, true),
            $"Cannot copy file, directory is already present at destination path: {folder.FullName}");

        Files.WriteAllText(copy, "old copy");
        Refused<NotSupportedException>(() => Files.Copy(Save, copy, false),
            $"Destination file {copy} already exists, but we are not allowed to overwrite it!");
        Assert.That(Files.ReadAllText(copy), Is.EqualTo("old copy"));
        Files.Copy(Save, copy, true);
        Assert.That(Files.ReadAllText(copy), Is.EqualTo("save"));
    }

    /// <summary>
    /// "/data/saves-old" begins with the same letters as the root but lies beside it, so comparing
    /// the beginnings of the texts would not be enough. A slash at the end of the root changes
    /// nothing.
    /// </summary>
    [TestCase("/data/saves", "/data/saves/a/b/file", "a/b/file")]
    [TestCase("/data/saves/", "/data/saves/file", "file")]
    [TestCase("/data/saves", "/data/saves-old/file", null)]
    [TestCase("/data/saves", "/data/file", null)]
    public void A_relative_path_leads_down_from_the_folder(string root, string file, string? expected)
    {
        string Relative() => Paths.GetRelativePath(new DirectoryInfo(root), new FileInfo(file));
        if (expected is null)
            Refused<ArgumentException>(() => Relative(), "File is not a child of directory.");
        else
            Assert.That(Relative(), Is.EqualTo(expected));
    }

    /// <summary>
    /// TypeOf accepts exactly this type, so a derived exception such as ArgumentNullException would
    /// not pass for ArgumentException.
    /// </summary>
    private static void Refused<T>(Action request, string message) where T : Exception =>
        Assert.That(request, Throws.TypeOf<T>().With.Message.EqualTo(message));
}
