/*
 * Runs the game's start against a local server whose answer each test scripts, and checks when an
 * update is offered, what each answer leads to and how bad servers or a full disk are borne. Serve
 * creates the server and hooks its address into the next start, so it must come before Launch,
 * Start or Restart. AwaitOffer does both and returns with the dialog open. StopServer disposes of
 * the server after each test.
 */
using ravirorade.menus;
using ravirorade.menus.prompts;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using vorn.src.preferences;

namespace Tests;

/// <summary>The game's start with a content server on this machine.</summary>
public sealed class UpdateOfferTests : WholeGameTest
{
    private const string Page = "https://example.org/download";

    private LocalServer? server;

    private static bool HasDialog => Scenes.Find<ConfirmOrCancelDialog>() is not null;

    [TearDown]
    public void StopServer()
    {
        // Tests may fail before they have called Serve, and then there is no server to dispose of.
        server?.Dispose();
        server = null;
    }

    [TestCase("refuses")]
    [TestCase("never answers")]
    [TestCase("stops in the middle")]
    [TestCase("speaks no HTTP")]
    [TestCase("sends no JSON")]
    public void A_bad_server_delays_the_landing_menu_by_two_seconds_at_most_and_brings_no_dialog(string manner)
    {
        // Measures a start without the server first, as the yardstick for the delay. That game
        // must end before the hook from Serve can act on a new one.
        Start();
        var usual = Clock.UnscaledTime;
        EndGame();

        // The answer that stops in the middle promises 99 bytes and sends 17, then stalls, so the
        // reader is left waiting for the rest. The last arm serves the server that never answers;
        // the refusing one gets no visit at all.
        Serve(visit => manner switch
        {
            "stops in the middle" => Task.WhenAll(visit.Write("HTTP/1.1 200 OK\r\nContent-Length: 99\r\n\r\n{\"majorVersion\":9"), visit.Stall()),
            "speaks no HTTP" => visit.Write([0, 255, 13, 10, 13, 10, 7]),
            "sends no JSON" => visit.Answer(200, "Please log in."),
            _ => visit.Stall(),
        });
        if (manner == "refuses")
            server!.StopListening();
        Launch();
        var hadDialog = false;
        // Looks after every frame, so a dialog that opened and vanished before the menu came is
        // noticed too.
        Host.AroundEachFrame = frame =>
        {
            frame();
            hadDialog |= HasDialog;
        };
        // Makes sure that the server was really asked, or the test could pass without any request.
        // A refused connection never counts as a visit, so that case must not wait.
        if (manner != "refuses")
            Host.RunUntil(() => server!.Visits.Count == 1);

        Await<LandingPrompt>();
        Assert.That(Clock.UnscaledTime - usual, Is.AtMost(2));
        Assert.That(hadDialog, Is.False);
    }

    [TestCase("Open the page", With.Mouse)]
    [TestCase("Open the page", With.Gamepad)]
    [TestCase("Not now", With.Keys)]
    [TestCase("Not now", With.Touch)]
    public void A_newer_version_is_offered_and_the_game_goes_on_after_either_answer(string answer, With device)
    {
        // The file names no third part, and the offer shows it as 0: 99 and 1 become 99.1.0.
        AwaitOffer($$"""{"majorVersion":99,"minorVersion":1,"upgradeURL":"{{Page}}"}""");
        Assert.That(Words, Has.One.Contains("version 99.1.0 is ready"));
        SavePicture("update-offer");

        Press(answer, device);
        Await<LandingPrompt>();
        Assert.That(Host.Browser.Opened.Select(page => page.AbsoluteUri), Is.EqualTo(Enumerable.Repeat(Page, answer == "Open the page" ? 1 : 0)));
    }

    [Test]
    public void A_server_that_is_slow_to_answer_is_taken_at_its_last_word()
    {
        var isSlow = false;
        Serve(visit => isSlow ? visit.Stall() : visit.Answer(200, """{"majorVersion":99}"""));
        Launch();
        Host.RunUntil(() => HasDialog);
        Press("Not now");
        Await<LandingPrompt>();

        // The script reads this variable at each visit, so the same server now stalls. The offer
        // at the second start can only come from the answer kept from the first.
        isSlow = true;
        Game.Restart();
        Host.RunUntil(() => HasDialog);
        Assert.That(Words, Has.One.Contains("version 99.0.0 is ready"));
    }

    [Test]
    public void A_full_disk_that_refuses_the_server_s_word_keeps_nobody_from_quitting()
    {
        var version = 0;
        // Counts up with each visit, so the answer at the restart differs from the stored one and
        // there is something new to write to the full disk.
        Serve(visit => visit.Answer(200, $$"""{"minorVersion":{{++version}}}"""));
        Start();
        var disk = new ReluctantDisk(Game.Folder);
        Game.Restart(() => disk.Mood = Mood.Full);
        Await<LandingPrompt>();

        Host.Quit();
        Host.RunUntil(() => Host.HasQuit);
        Assert.That(Game.TakeErrors(), Has.All.Contain("Could not write"));
    }

    [Test]
    public void A_forced_update_ends_the_game_even_if_it_is_declined()
    {
        AwaitOffer($$"""{"majorVersion":99,"upgradeURL":"{{Page}}","forceClose":true}""");
        Assert.That(Words, Has.One.Contains("will close"));
        SavePicture("update-forced");

        // Escape declines the offer, and the game must quit all the same without opening the page.
        Host.Press(Key.Escape);
        Host.RunUntil(() => Host.HasQuit);
        Assert.That(Host.Browser.Opened, Is.Empty);
    }

    [Test]
    public void A_preference_brings_the_offer_once_for_any_version()
    {
        // Has to stand before AwaitOffer, which adds the server's hook to this one; assigned
        // afterwards, it would throw that hook away. The empty file names no version, so the
        // dialog is due to the preference alone, which is then cleared.
        BeforeEachStart = _ => Prefs.ForceUpdatePrompt.Set(true);
        AwaitOffer("{}");
        Assert.That((bool)Prefs.ForceUpdatePrompt, Is.False);
    }

    private void Serve(Func<Visit, Task> script)
    {
        server = new LocalServer(script);
        // Adds to the hooks that a test has already set. The address is set at each start without
        // being saved, so it also holds after a restart.
        BeforeEachStart += host =>
        {
            host.WatchNetwork();
            host.Network.Pretended = Reachability.LocalNetwork;
            Prefs.UpdateCheckURL.SetWithoutSave(server.Url + "/{0}.json");
        };
    }

    private void AwaitOffer(string file)
    {
        Serve(visit => visit.Answer(200, file));
        Launch(skipsAnimations: false);
        Host.RunUntil(() => HasDialog);

        // Well past the time that the server gets.
        Host.RunSeconds(5);
    }
}
