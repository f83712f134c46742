/*
 * Checks that WholeFile.Write restricts a secret to its owner before the content is written, by
 * reading the file mode from inside the writing callback.
 */
using System.Runtime.Versioning;
using Stage;

namespace Tests.Services;

public sealed class WholeFileTests
{
    /// <summary>On Windows the folder belongs to the user already.</summary>
    [Test, Platform(Exclude = "Win"), UnsupportedOSPlatform("windows")]
    public void A_secret_can_be_read_by_nobody_else_from_its_first_letter_on()
    {
        var folder = Directory.CreateTempSubdirectory("secret-");
        var file = Path.Combine(folder.FullName, "secret");
        // Overwriting an existing file keeps its mode, so a leftover with wider rights would show
        // if it were simply reused.
        File.WriteAllText(file + ".new", "left over, and open to all");

        // Stays null if the callback is never called, which fails the comparison below.
        UnixFileMode? whileWritten = null;
        WholeFile.Write(file, _ => whileWritten = File.GetUnixFileMode(file + ".new"), isSecret: true);

        const UnixFileMode onlyForOwner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Assert.That((whileWritten, File.GetUnixFileMode(file)), Is.EqualTo(((UnixFileMode?)onlyForOwner, onlyForOwner)));
        folder.Delete(recursive: true);
    }
}
