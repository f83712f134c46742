/*
 * Opens one virtual display and one temporary folder for a whole fixture, then a new DesktopHost
 * around each test, which derived classes drive through Host and Display. The folder is shared by
 * the fixture's hosts.
 */
using Stage.Desktop;

namespace Tests.runtime;

/// <summary>A real window of 1280 x 800 for each test, which fills a display that nobody sees.</summary>
[Platform("Linux")]
public abstract class WindowTest
{
    private string folder = "";

    protected DesktopHost Host { get; private set; } = null!;

    private protected VirtualDisplay Display { get; private set; } = null!;

    [OneTimeSetUp]
    public void OpenDisplay()
    {
        if (!VirtualDisplay.IsInstalled)
            Assert.Ignore("Xvfb is missing; ./test says how to install it.");
        Display = new VirtualDisplay(1280, 800);
        folder = Directory.CreateTempSubdirectory("window").FullName;
    }

    [OneTimeTearDown]
    public void CloseDisplay()
    {
        // Without Xvfb, OpenDisplay stops before it sets anything, so Display may be null and
        // folder empty here.
        Display?.Dispose();
        if (folder != "")
            Directory.Delete(folder, recursive: true);
    }

    [SetUp]
    public void OpenWindow() => Host = new DesktopHost("Thirteen Tricks", [], new WindowPlace(1280, 800, IsFullScreen: false, 0, 0), folder);

    [TearDown]
    public void CloseWindow() => Host.Dispose();
}
