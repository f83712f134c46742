/*
 * Changes the size of the headless screen, by hand or by command, and checks that the watcher
 * stores the new settings and tells the listener once.
 */
using Stage;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.util;

namespace Tests.Settings.Screen;

public sealed class WatchForScreenSettingsChangeTests : ClientTest
{
    [SetUp]
    public void StartWatching()
    {
        Managers.Add(new WatchForScreenSettingsChange());
        Managers.Add(new Menu(Happened));
        Host.RunFrames(3);
    }

    [Test]
    public void What_is_found_at_the_start_and_after_a_drag_at_the_edge_is_stored_and_told()
    {
        (Host.Screen.Width, Host.Screen.Height) = (1000, 700);
        Host.RunFrames(3);
        Assert.That(TakeHappened(), Is.EqualTo("1280x800 in a window, 1000x700 in a window"));
    }

    [Test]
    public void A_drag_at_the_edge_writes_no_file_in_each_frame()
    {
        var saves = Host.Preferences.TimesSaved;
        // The width goes from 1000 to 1009, one step a frame. The store must be marked as changed
        // but not saved in any of the ten frames.
        for (Host.Screen.Width = 1000; Host.Screen.Width < 1010; Host.Screen.Width++)
            Host.RunFrames(1);
        Assert.That((Host.Preferences.TimesSaved - saves, Host.Preferences.IsChanged), Is.EqualTo((0, true)));
    }

    [TestCase(1920, 1080)]
    [TestCase(1280, 800)]
    public void A_change_by_command_is_told_once(int width, int height)
    {
        // Discards what was told at the start. In the second case the size stays 1280x800, so the
        // full screen alone must count as a change.
        TakeHappened();
        CommandUtil.Execute(new SetResolutionCommand(width, height, fullScreen: true));
        Host.RunFrames(5);
        Assert.That(TakeHappened(), Is.EqualTo($"{width}x{height} on the full screen"));
    }

    private sealed class Menu(List<string> happened) : Component, IScreenChangeSettingListener
    {
        public void Handle() => happened.Add($"{(ScreenSettings)Prefs.Screen}");
    }
}
