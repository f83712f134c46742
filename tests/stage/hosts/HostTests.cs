/*
 * Checks what a host does for the program around it: start functions, quitting, browser, clock,
 * screen size, network and preferences. The tests act on the Host that StageTest provides. Those
 * that need a fresh start dispose it first and make a HeadlessHost of their own. The attribute
 * below names CountHost, which is how the first test sees that a host has started.
 */
using Stage;
using Stage.Drawing;

[assembly: RunAtStart(typeof(Tests.Hosts.HostTests), nameof(Tests.Hosts.HostTests.CountHost))]

namespace Tests.Hosts;

public sealed class HostTests : StageTest
{
    /// <summary>
    /// Static, so it outlives each host and adds up over the tests. Compare it only with a value
    /// read shortly before, as the total depends on which tests ran earlier.
    /// </summary>
    private static int hostsStarted;

    internal static void CountHost() => hostsStarted++;

    [Test]
    public void Marked_functions_run_in_every_host()
    {
        var before = hostsStarted;
        Host.Dispose();
        using var next = new HeadlessHost();
        Assert.That(hostsStarted, Is.EqualTo(before + 1));
    }

    [Test]
    public void Quitting_is_a_wish_that_can_be_refused()
    {
        // Both calls of Quit write to the same list. The single "quitting" expected at the end
        // therefore also shows that the refused wish never reached OnQuitting.
        new SceneObject { new LastWords(Happened) }.EnterScene();
        var mayQuit = false;
        Host.QuitWished += () => mayQuit;
        Host.Quit();
        Assert.That(Host.HasQuit, Is.False);

        mayQuit = true;
        Host.Quit();
        Assert.That(Host.HasQuit);
        Assert.That(TakeHappened(), Is.EqualTo("quitting"));
    }

    [TestCase("https://example.org/rules", 1)]
    [TestCase("file:///etc/passwd", 0)]
    [TestCase("calculator.exe", 0)]
    public void Only_web_addresses_reach_the_browser(string address, int opened)
    {
        Host.OpenInBrowser(address);
        Assert.That(Host.Browser.Opened, Has.Count.EqualTo(opened));
    }

    [Test]
    public void Awaited_delays_take_the_time_of_the_host()
    {
        // The delay counts on the host's clock, not on real time. After 1.9 seconds it is still
        // open, and at 2.1 it is over.
        var delay = Task.Delay(TimeSpan.FromSeconds(2), Host.Time);
        Host.RunSeconds(1.9f);
        Assert.That(delay.IsCompleted, Is.False);
        Host.RunSeconds(0.2f);
        Assert.That(delay.IsCompleted);
    }

    [Test]
    public void A_new_size_is_in_force_one_frame_later()
    {
        Host.Screen.Resize(1920, 1080, fullScreen: true);
        Assert.That(Host.ScreenSize, Is.EqualTo(new Vector2(1280, 800)));
        Host.RunFrames(1);
        Assert.That(Host.ScreenSize, Is.EqualTo(new Vector2(1920, 1080)));
    }

    [Test]
    public void A_server_on_this_machine_needs_no_network()
    {
        // The probe reports no network at all. A server on localhost still raises the result to
        // LocalNetwork, and Pretended then overrides even that.
        var network = new Network(() => false);
        Assert.That(network.IsReachable, Is.False);
        network.ServersAt(new Uri("http://localhost:8080"));
        Assert.That(network.Reachability, Is.EqualTo(Reachability.LocalNetwork));
        network.Pretended = Reachability.None;
        Assert.That(network.IsReachable, Is.False);
    }

    [Test]
    public void The_next_host_in_a_folder_finds_the_preferences_of_the_last()
    {
        Host.Dispose();
        var folder = Directory.CreateTempSubdirectory("hosts-").FullName;
        using (var first = new HeadlessHost(folder: folder))
            first.Preferences.Set("level", 3);
        using (var second = new HeadlessHost(folder: folder))
            Assert.That(second.Preferences.TryGet("level", out int level) ? level : 0, Is.EqualTo(3));
        Directory.Delete(folder, recursive: true);
    }

    private sealed class LastWords(List<string> happened) : Component, IOnQuitting
    {
        public void OnQuitting() => happened.Add("quitting");
    }
}
