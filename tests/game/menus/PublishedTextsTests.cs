/*
 * Starts the game against a content server that publishes one changed text, and checks the
 * corrected menu, the start without such a server and the delay from a slow one. NUnit runs the
 * inherited set-up first, so Services exists when Publish uses it.
 */
using marro;
using Services;
using Stage;
using vorn.src.preferences;

namespace Tests;

/// <summary>The whole start, with a content server that has corrected a text.</summary>
public sealed class PublishedTextsTests : OnlineGameTest
{
    [SetUp]
    public void Publish()
    {
        // Replaces the inherited hook instead of adding to it, so these starts use the services
        // for content only.
        BeforeEachStart = host => host.UseContent(Services);
        Services.Publish("localization", ("en_US.txt", "menu.rules = Rule book"u8.ToArray()));
    }

    [Test]
    public void The_first_menu_shows_a_corrected_text()
    {
        Start();
        Assert.That(Words, Has.Member("Rule book").And.No.Member("Rules"));
    }

    [Test]
    public void Without_a_content_server_nothing_is_done()
    {
        BeforeEachStart = null;
        Start();
        Assert.That(Scenes.Find<BroadcastContentProvider>(), Is.Null);
        Assert.That(Directory.GetFileSystemEntries(Host.Folders.Temporary).Select(Path.GetFileName), Has.No.Member("bundles"));
    }

    [Test]
    public void All_servers_of_the_start_together_hold_it_up_for_two_seconds_at_most()
    {
        Services.Break(Fault.Refusing);
        Start();
        var usual = Clock.UnscaledTime;

        Services.Break(Fault.Slow);
        // Sends the update check to the same slow server. The lower limit below shows that the
        // start did wait, the upper one that both waits fit into two seconds.
        BeforeEachStart += _ => Prefs.UpdateCheckURL.SetWithoutSave($"{Services.Address}content/android/manifest.json");
        Restart();
        Assert.That(Clock.UnscaledTime - usual, Is.InRange(1, 2));
        Assert.That(Words, Has.Member("Rules"));
    }
}
