/*
 * Tests how a letter finds a face among the fonts installed on a desktop. MakeDesktop points
 * libfontconfig to a configuration that names a single temporary folder, so the machine's own
 * fonts play no part. A test first fills that folder with Install and then opens InstalledFonts or
 * lays out text.
 */
using System.Runtime.InteropServices;
using Stage;
using Stage.Drawing;

namespace Tests;

/// <summary>On a desktop with fonts of its own.</summary>
[Platform("Linux")]
public sealed class InstalledFontsTests
{
    private const string Library = "libfontconfig.so.1";
    private const string Variable = "FONTCONFIG_FILE";

    private static readonly TextStyle Body = new("Open Sans", 20);

    private DirectoryInfo folder = null!;

    [OneTimeSetUp]
    public void FindLibrary()
    {
        // Without the library the tests are skipped instead of failing.
        if (!NativeLibrary.TryLoad(Library, out _))
            Assert.Ignore("libfontconfig is missing; ./test says how to install it.");
    }

    [SetUp]
    public void MakeDesktop()
    {
        folder = Directory.CreateTempSubdirectory("fonts");
        var configuration = Path.Combine(folder.FullName, "fonts.conf");
        File.WriteAllText(configuration, $"<fontconfig><dir>{folder}</dir><cachedir>{folder}/cache</cachedir></fontconfig>");
        SetVariable(Variable, configuration, 1);
    }

    [TearDown]
    public void RemoveDesktop()
    {
        // The variable goes first, so that the library turns back to its usual configuration
        // before the folder is deleted.
        UnsetVariable(Variable);
        FcInitReinitialize();
        folder.Delete(recursive: true);
    }

    [Test]
    public void A_letter_comes_from_the_font_that_has_it_also_out_of_a_collection()
    {
        Install("one.ttf", ForeignFont.For("ア"));
        Install("more.ttc", ForeignFont.Collection(ForeignFont.For("ก"), ForeignFont.For("ข")));

        var fonts = InstalledFonts.Open()!;

        // The three fonts are copies of Open Sans that differ in their letters alone, so three
        // different faces prove that each letter led to its own font, even within the collection.
        Assert.That("アกข".Select(letter => fonts.FaceWith(letter)), Has.None.Null.And.Unique);
        Assert.That(fonts.FaceWith('ค'), Is.Null);
    }

    [TestCase("first.ttf")]
    [TestCase("second.ttf")]
    public void Another_font_stands_in_for_a_damaged_one(string damaged)
    {
        Install("first.ttf", ForeignFont.For("ア"));
        Install("second.ttf", ForeignFont.For("ア"));
        var fonts = InstalledFonts.Open()!;

        // The damage comes after opening, when the fonts are already listed. Each of the two files
        // is damaged once, since either could be the first choice.
        File.WriteAllText(Path.Combine(folder.FullName, damaged), "no font");

        Assert.That(fonts.FaceWith('ア'), Is.Not.Null);
    }

    [Test]
    public void Each_letter_of_a_mixed_word_has_a_face_and_the_blank_behind_it_its_usual_width()
    {
        // This font has a blank too, as wide as an O. The blank behind the emoji must still come
        // from Open Sans, which the width at the end checks.
        Install("party.ttf", ForeignFont.For("🎉 "));
        Install("script.ttf", ForeignFont.For("กข"));
        var shelf = new FontShelf();
        shelf.Add(Body.Font, FontWeight.Regular, isItalic: false, Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Regular.ttf"));

        var pieces = new WordCutter(shelf).Cut([new("Anaกข🎉 Ida", Body)]);

        // Places count chars, so the emoji at 5 is two long and the blank follows at 7.
        Assert.That(pieces.Select(piece => (piece.Start, piece.Length, piece.Word.IsComplete)), Is.EqualTo(
            [(0, 3, true), (3, 2, true), (5, 2, true), (7, 1, true), (8, 3, true)]));
        Assert.That(pieces[3].Width, Is.EqualTo(shelf.FaceOf(Body).Shape(" ").Width * Body.Size));
    }

    private void Install(string name, byte[] font)
    {
        // The library has to read the folder again, or it wouldn't know the new file.
        File.WriteAllBytes(Path.Combine(folder.FullName, name), font);
        FcInitReinitialize();
    }

    [DllImport(Library)]
    private static extern bool FcInitReinitialize();

    /// <summary>
    /// Called directly because .NET on Linux keeps its own copy of the environment, and a change to
    /// that wouldn't reach a native library.
    /// </summary>
    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetVariable(string name, string value, int overwrite);

    [DllImport("libc", EntryPoint = "unsetenv")]
    private static extern int UnsetVariable(string name);
}
