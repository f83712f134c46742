/*
 * Checks that Preferences keeps values through a file and loses nothing when the disk gets in the
 * way. Each test gets an empty folder, writes through one Preferences object and mostly reads back
 * through a new one on the same path, so that the answer comes from the disk and not from memory.
 * Failures are provoked with real obstacles: a locked file, or a directory that occupies a name
 * which Preferences needs.
 */
using Stage;
using Stage.Drawing;

namespace Tests.Services;

public sealed class PreferencesTests
{
    /// <summary>
    /// New for each test, because some tests count the files in it to show that a save leaves
    /// nothing beside the preferences.
    /// </summary>
    private string folder = null!;
    private string file = null!;

    [SetUp]
    public void MakeFolder()
    {
        folder = Directory.CreateTempSubdirectory("preferences-").FullName;
        file = Path.Combine(folder, "preferences.json");
    }

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void Values_come_back_with_their_types()
    {
        var written = new Preferences(file);
        written.Set("level", 3);
        written.Set("volume", 2f);
        written.Set("name", "Ann \"A\" Ünal");
        written.Set("gone", 1);
        written.Delete("gone");
        written.Save();

        var read = new Preferences(file);
        Assert.Multiple(() =>
        {
            Assert.That(read.TryGet("level", out int level) ? level : 0, Is.EqualTo(3));
            Assert.That(read.TryGet("volume", out float volume) ? volume : 0, Is.EqualTo(2f));
            Assert.That(read.TryGet("name", out string name) ? name : "", Is.EqualTo("Ann \"A\" Ünal"));
            // A number asked for as text is not converted: the type has to match the stored one.
            Assert.That(read.TryGet("level", out string _), Is.False);
            Assert.That(read.Has("gone"), Is.False);
            Assert.That(Directory.GetFiles(folder), Has.Length.EqualTo(1));
        });
    }

    [Test]
    public void A_file_that_another_program_holds_is_read_once_it_lets_go([Values] bool itDoes)
    {
        var written = new Preferences(file);
        written.Set("level", 3);
        written.Save();

        var holder = File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        // When the holder lets go, it does so after about 100 ms on another thread, so the
        // constructor below has to wait for it. Otherwise the file stays locked until the
        // constructor has returned.
        var release = itDoes ? Task.Delay(100).ContinueWith(_ => holder.Dispose()) : Task.CompletedTask;
        var read = new Preferences(file);
        release.Wait();
        // Needed for the case that never releases, as the file is read again below. Disposing a
        // stream twice does no harm.
        holder.Dispose();
        read.Set("level", 4);
        read.Save();

        Assert.That((read.IsOutOfReach, read.IsFailing), Is.EqualTo((!itDoes, !itDoes)));
        // What could not be read must not be overwritten: without a release the stored 3 survives
        // the attempt to save 4.
        Assert.That(new Preferences(file).TryGet("level", out int level) ? level : 0, Is.EqualTo(itDoes ? 4 : 3));
        Assert.That(Directory.GetFiles(folder), Has.Length.EqualTo(1));
    }

    [Test]
    public void What_the_disk_refuses_is_kept_and_written_later()
    {
        // A directory under the name of the temporary file makes the write fail without touching
        // the rights of the folder.
        var obstacle = Directory.CreateDirectory(file + ".new");
        var preferences = new Preferences(file);
        preferences.Set("level", 3);
        preferences.Save();
        Assert.That((preferences.IsFailing, File.Exists(file)), Is.EqualTo((true, false)));

        obstacle.Delete();
        preferences.Save();
        Assert.That((preferences.IsFailing, new Preferences(file).Has("level")), Is.EqualTo((false, true)));
    }

    [Test]
    public void What_was_only_noted_is_written_too_and_not_missed()
    {
        var obstacle = Directory.CreateDirectory(file + ".new");
        var preferences = new Preferences(file);
        preferences.Note("left", 80);
        preferences.Save();
        // A note alone leaves a change pending, but Save reports no failure for it, even with the
        // obstacle in place. Only the Set below makes the same obstacle count as one.
        Assert.That((preferences.IsFailing, preferences.IsChanged), Is.EqualTo((false, true)));

        preferences.Set("level", 3);
        preferences.Note("left", 81);
        preferences.Save();
        Assert.That(preferences.IsFailing);

        obstacle.Delete();
        preferences.Save();
        // The later note replaced 80, and it goes to disk together with the level.
        Assert.That(new Preferences(file).TryGet("left", out int left) ? left : 0, Is.EqualTo(81));
    }

    [Test]
    public void A_write_that_runs_meanwhile_never_replaces_a_newer_one()
    {
        // Lets SaveMeanwhile still be at work when the Save below starts, which is the race this
        // test is about.
        using var host = new HeadlessHost { WorksInBackground = true };
        var preferences = new Preferences(file);
        for (var level = 1; level < 40; level += 2)
        {
            preferences.Set("level", level);
            preferences.SaveMeanwhile();
            preferences.Set("level", level + 1);
            preferences.Save();
            // Each pass saves twice and level grows by two, so the number of saves equals level +
            // 1: 2 after the first pass, 4 after the second. The older background write has to
            // count without overwriting the newer value.
            Assert.That((preferences.IsChanged, preferences.TimesSaved), Is.EqualTo((false, level + 1)));
            Assert.That(new Preferences(file).TryGet("level", out int stored) ? stored : 0, Is.EqualTo(level + 1));
        }
    }

    [Test]
    public void What_the_disk_refuses_meanwhile_is_not_taken_for_stored()
    {
        using var host = new HeadlessHost();
        var obstacle = Directory.CreateDirectory(file + ".new");
        var preferences = new Preferences(file);
        preferences.Set("level", 3);
        preferences.SaveMeanwhile();
        // The value stays marked as changed, so the next attempt writes it again.
        Assert.That((preferences.IsFailing, preferences.IsChanged), Is.EqualTo((true, true)));

        obstacle.Delete();
        preferences.SaveMeanwhile();
        Assert.That((preferences.IsFailing, preferences.IsChanged, new Preferences(file).Has("level")), Is.EqualTo((false, false, true)));
    }

    [Test]
    public void A_damaged_file_is_put_aside_or_else_left_alone([Values] bool canBePutAside)
    {
        // The closing brace is missing, so this is not valid JSON.
        const string damaged = "{ \"level\": 3";
        File.WriteAllText(file, damaged);
        // With its target name taken, the damaged file cannot be moved away.
        if (!canBePutAside)
            Directory.CreateDirectory(file + ".damaged");

        var preferences = new Preferences(file);
        preferences.Set("volume", 1);
        preferences.Save();

        Assert.That((preferences.Has("level"), preferences.DamagedFile, preferences.IsOutOfReach), Is.EqualTo((false, canBePutAside ? file + ".damaged" : null, !canBePutAside)));
        // The damaged text survives in both cases. If it was put aside it lies under the new name.
        // If not, the preferences count as out of reach and Save leaves the file as it was.
        Assert.That(File.ReadAllText(canBePutAside ? file + ".damaged" : file), Is.EqualTo(damaged));
    }
}
