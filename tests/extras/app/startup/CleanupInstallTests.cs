/*
 * Runs the CleanupInstall routine in a headless host and looks at what is left on disk. Each test
 * lays out files below a fresh temporary root, calls CleanUp and then checks the folders. What
 * matters is who made a folder: those made by Folders.In may go, those that Write made first must
 * keep their files.
 */
using marro;
using Stage;
using Stage.Drawing;
using vorn.src.preferences;

namespace Tests;

public sealed class CleanupInstallTests
{
    private string root = null!;

    private string Player => Path.Combine(root, "player");

    [SetUp]
    public void MakeRoot() => root = Directory.CreateTempSubdirectory("cleanup-").FullName;

    [TearDown]
    public void RemoveRoot() => Directory.Delete(root, recursive: true);

    [Test]
    public void All_that_the_game_has_made_goes_also_in_a_later_run()
    {
        // Makes the folders ahead of the host, so that the cleaning run meets them as the work of
        // an earlier one.
        Folders.In(Player);
        Write("player/data/savedgames/game", "player/temporary/download");

        CleanUp();

        Assert.That(Directory.GetFileSystemEntries(root), Is.Empty);
    }

    [Test]
    public void Folders_that_were_there_before_the_game_keep_their_files()
    {
        string[] files = ["player/data/thesis.json", "player/temporary/draft", "player/notes"];
        Write(files);

        CleanUp();

        Assert.That(files.Select(file => Path.Combine(root, file)), Has.All.Exist);
        Assert.That(new Preferences(Path.Combine(Player, "data", "preferences.json")).Has("musicMuted"), Is.False);
    }

    [Test, Platform(Exclude = "Win")]
    public void It_follows_no_link_and_leaves_what_lies_beside_its_folders()
    {
        Folders.In(Player);
        string[] files = ["pictures/holiday", "player/notes"];
        Write(files);
        // The link sits inside a folder that is deleted; following it would delete the holiday
        // picture outside.
        Directory.CreateSymbolicLink(Path.Combine(Player, "data", "pictures"), Path.Combine(root, "pictures"));

        CleanUp();

        Assert.That(files.Select(file => Path.Combine(root, file)), Has.All.Exist);
        Assert.That(Directory.GetDirectories(Player), Is.Empty);
    }

    private void Write(params string[] files)
    {
        foreach (var file in files.Select(file => Path.Combine(root, file)))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, "{}");
        }
    }

    private void CleanUp()
    {
        using var host = new HeadlessHost(folder: Player);
        // Stores a preference first, so that there is one to be removed.
        Prefs.MusicMuted.Set(true);
        new SceneObject("Runner").EnterScene().transform.StartRoutine(new CleanupInstall());
        // The routine ends by quitting the host, which is the sign that it is done.
        host.RunUntil(() => host.HasQuit);
        Assert.That(host.Logged, Is.Empty);
    }
}
