using Stage;
using Stage.Drawing;

namespace Tests.Settings;

/// <summary>A host with a folder of its own, which a test can start anew as a player would the game.</summary>
public abstract class SettingsTest
{
    private DirectoryInfo folder = null!;

    protected HeadlessHost Host { get; private set; } = null!;

    protected Preferences Store => Host.Preferences;

    protected string DataFolder => Host.Folders.Persistent;

    protected string PreferencesFile => Path.Combine(DataFolder, "preferences.json");

    protected IEnumerable<string> Logged => Host.Logged.Select(entry => entry.ToString());

    [SetUp]
    public void Start()
    {
        folder = Directory.CreateTempSubdirectory("settings-");
        Host = new HeadlessHost(folder: folder.FullName);
    }

    [TearDown]
    public void End()
    {
        Host.Dispose();
        folder.Delete(recursive: true);
    }

    /// <summary>Definitions stay registered as long as the process lives, so each needs a key that no test has used.</summary>
    protected static string NewKey() => Guid.NewGuid().ToString();

    protected void Restart(Action? meanwhile = null)
    {
        Host.Dispose();
        meanwhile?.Invoke();
        Host = new HeadlessHost(folder: folder.FullName);
    }
}
