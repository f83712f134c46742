/*
 * Opens the showpieces by name in a fresh host, draws them once into a window in memory, and
 * checks the log for complaints. Scenes get three frames; whole games get three seconds, as they
 * have to reach a dialog renderer or a match with its data.
 */
using Stage;
using Stage.Drawing;
using Tricks;
using Tricks.Gallery;
using vorn.src.menus;
using zyv.core.match;

namespace Tests;

public class ShowpiecesTests
{
    private static readonly (int, int)[] Windows = [(960, 600), (1280, 800), (2560, 1440)];

    /// <summary>
    /// The message must list the names in the order of ByName, separated by commas, so a new
    /// showpiece is covered without a change here.
    /// </summary>
    [Test]
    public void A_name_that_is_unknown_is_answered_with_all_that_are_known() => Assert.That(
        static () => StartOptions.ShowpieceOf(["--show", "everything"], Showpieces.ByName),
        Throws.TypeOf<WrongOptionException>().With.Message.Contain(string.Join(", ", Showpieces.ByName.Keys)));

    /// <summary>
    /// NUnit combines the two sources, so each scene is opened once in each of the three window
    /// sizes.
    /// </summary>
    [Test]
    public void Every_showpiece_opens_and_is_drawn_without_a_complaint(
        [ValueSource(typeof(Showpieces), nameof(Showpieces.SceneNames))] string name, [ValueSource(nameof(Windows))] (int, int) window)
    {
        using var host = new HeadlessHost();
        (host.Screen.Width, host.Screen.Height) = window;
        Showpieces.Load(name);
        host.RunFrames(3);
        using var picture = new MemoryWindow(host);
        picture.Refresh();

        Assert.That(Scenes.ActiveName, Is.EqualTo(name));
        Assert.That(host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }

    [Test]
    public void Every_older_game_opens_without_a_complaint([ValueSource(typeof(Showpieces), nameof(Showpieces.OlderGameNames))] string name)
    {
        using var host = new HeadlessHost();
        Showpieces.Load(name);
        host.RunSeconds(3);
        using var picture = new MemoryWindow(host);
        picture.Refresh();

        Assert.That(Scenes.Find<DialogRenderer>(), Is.Not.Null);
        // Warnings are tolerated for the games, here and below, while the scenes above must log
        // nothing but plain entries.
        Assert.That(host.Logged.Where(entry => entry.Type is not (LogType.Log or LogType.Warning)), Is.Empty);
    }

    [Test]
    public void Every_game_comes_to_its_table_without_a_complaint([ValueSource(typeof(Showpieces), nameof(Showpieces.GameNames))] string name)
    {
        using var host = new HeadlessHost();
        Showpieces.Load(name);
        host.RunSeconds(3);
        using var picture = new MemoryWindow(host);
        picture.Refresh();

        // Finding the match is not enough: its data must be there as well.
        Assert.That(host.Find<VeskMatch>()?.SaveData, Is.Not.Null);
        Assert.That(host.Logged.Where(entry => entry.Type is not (LogType.Log or LogType.Warning)), Is.Empty);
    }
}
