/*
 * Opens prompts and flows, leaves for the menus at different moments and checks that nothing of
 * them goes on. GoHome is the common check: it forces the change of scene, runs the landing flow
 * and demands that no command is pending and the landing menu is up. The parameter "way" lists the
 * buttons to press one after another, and the frames 0, 2 and 30 decide how far a screen has come
 * when its scene ends.
 */
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Services;
using Stage;
using Tricks.Solo;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Flows run on the managers and so outlive the scene that they began in. None may go on in the next one.</summary>
public sealed class EndOfSceneTests : LocalPlayTest
{
    [TestCase("menu.quit")]
    [TestCase("Rules")]
    [TestCase("Settings", "Rules")]
    [TestCase("Settings", "Send feedback")]
    [TestCase("Settings", "Terms of use")]
    [TestCase("Settings", "Account")]
    [TestCase("Settings", "Account", "Create an account")]
    [TestCase("Settings", "Account", "Forgot your password?")]
    [TestCase("Rankings")]
    [TestCase("Friends")]
    [TestCase("Play", Alone)]
    [TestCase("Play", "Challenges")]
    [TestCase("Play", "Achievements")]
    public void A_screen_ends_with_its_scene_whether_it_is_coming_or_has_come(params string[] way)
    {
        // The doors to rankings, friends, account and feedback are closed without an address, and
        // then the ways through them would end at a message.
        BeforeEachStart = static _ =>
        {
            Prefs.PlatformAuthURL.SetWithoutSave("https://localhost");
            Prefs.NotificationURL.SetWithoutSave("https://localhost/");
        };
        // Animations stay on, since a screen that appeared at once could not be caught while it is
        // coming.
        Start(skipsAnimations: false);
        // All three moments run in one game, so anything that the earlier pass left behind would
        // also disturb the next.
        foreach (var frames in new[] { 0, 2, 30 })
        {
            foreach (var words in way)
                Press(words);
            Host.RunFrames(frames);
            GoHome();
        }
    }

    [Test]
    public void So_does_a_way_out_of_the_match([Values("Give up", "Save and leave")] string words, [Values(0, 2, 30)] int frames)
    {
        Start(skipsAnimations: false);
        Game.Start(Setups.Solo());
        Press("Settings");
        Press(words);
        Host.RunFrames(frames);
        GoHome();
    }

    [Test]
    public void A_resignation_that_the_end_of_the_table_overtakes_is_dropped()
    {
        Start(skipsAnimations: false);
        Game.Start(Setups.Solo());
        Press("Settings");
        Press("Give up");
        // The yes is followed by the change of scene with no frames run in between, so the
        // resignation has barely begun when its table goes.
        Await<ConfirmOrDenyPrompt>().Resolve(true);
        GoHome();
    }

    [Test]
    public void The_wait_for_a_table_ends_with_its_scene_and_so_does_its_message([Values(1, 31)] int seconds)
    {
        // Runs with a short and a long wait, as both the waiting and the message that follows it
        // must go with the scene.
        Start();
        CommandUtil.Execute(new RunChallengesFlow());
        Await<ChallengesSelectPrompt>().Resolve(Setups.Solo());
        Host.RunSeconds(seconds);
        GoHome();
    }

    [Test]
    public void Feedback_that_fails_after_its_scene_keeps_its_text_for_the_next_form()
    {
        // The server takes the request and leaves it unanswered, so the feedback is still being
        // sent when the scene changes.
        using var server = new LocalServer(visit => visit.Stall());
        Start();
        Host.Network.Pretended = Reachability.LocalNetwork;
        Prefs.NotificationURL.SetWithoutSave(server.Url + "/");
        var flow = new RunFeedbackFlow();
        CommandUtil.Execute(flow);
        Await<FeedbackPrompt>().Resolve(("mira@example.org", "Hello"));
        Await<Spinner>();

        Game.Run(new ChangeScene(SceneNames.EmptyScene));
        // The flow has to fail and complete in the empty scene. Only then is the menu opened,
        // where its text must be found in a new form.
        Game.RunUntil(() => flow.Completed);

        GoHome();
        CommandUtil.Execute(new RunFeedbackFlow());
        Assert.That(Await<FeedbackPrompt>().Draft.Text, Is.EqualTo("Hello"));
    }

    [TestCase]
    [TestCase("Add a friend")]
    [TestCase("Ottilie", "Ask for a game")]
    [TestCase("Ottilie", "Remove from friends")]
    public void So_do_the_friends_and_what_is_asked_about_them(params string[] way)
    {
        Start(skipsAnimations: false);
        Mira.LogIn();
        Mira.Knows([Mira.Friend("Ottilie")]);
        foreach (var frames in new[] { 0, 2, 30 })
        {
            Press("Friends");
            foreach (var words in way)
                Press(words);
            Host.RunFrames(frames);
            GoHome();
        }
    }

    [TestCase]
    [TestCase("Swans, explained")]
    public void So_do_the_news(params string[] way)
    {
        using var services = new StandIn(time: new HostClock());
        BeforeEachStart = host => host.UseNews(services);
        Start(skipsAnimations: false);
        Await<DuzarozuvPrompt>();
        foreach (var frames in new[] { 0, 2, 30 })
        {
            // The news have come up by themselves after the start, so each pass first goes home
            // and then opens them. The last pass is therefore checked by the call after the loop.
            GoHome();
            Press("News");
            foreach (var words in way)
                Press(words);
            Host.RunFrames(frames);
        }
        GoHome();
    }

    [Test]
    public void A_removal_that_fails_after_its_scene_says_nothing_in_the_next()
    {
        Start();
        Mira.LogIn();
        Mira.Knows([Mira.Friend("Ottilie")]);
        foreach (var words in (string[])["Friends", "Ottilie", "Remove from friends", "Remove"])
            Press(words);
        // The spinner shows that the removal is under way; leaving earlier would test only the
        // prompts.
        Await<Spinner>();

        Game.Run(new ChangeScene(SceneNames.EmptyScene));
        // Stays in the empty scene long enough for the request to fail there, before GoHome looks
        // for anything left over.
        Host.RunSeconds(11);
        GoHome();
    }

    [TestCase]
    [TestCase("Create a game")]
    [TestCase("Create a game", "Create the game")]
    [TestCase("View")]
    [TestCase("View", "Join the game")]
    public void So_does_the_lobby_and_what_opens_from_it(params string[] way)
    {
        using var services = new StandIn(time: new HostClock());
        BeforeEachStart = host => host.Use(services);
        Start(skipsAnimations: false);
        foreach (var frames in new[] { 0, 2, 30 })
        {
            Mira.LogIn(services.TokenOf(services.AddAccount($"mira{frames}@example.org", "clockwork1", "Mirabelle")));
            using var lobby = services.AddPeer($"Bobby{frames}").EnterLobby();
            // The game must exist before the lobby opens, or there would be nothing to view or
            // join.
            var game = lobby.Create(password: "moon");
            Press("Play online");
            foreach (var words in way)
                Press(words);
            Host.RunFrames(frames);
            GoHome();
            lobby.Leave(game);
        }
    }

    [Test]
    public void A_landing_flow_that_a_match_has_overtaken_puts_no_menu_on_the_table()
    {
        Start();
        Game.Start(Setups.Solo());

        // Runs the landing flow while a match is on, as happens when the flow comes too late.
        Game.Run(new RunLandingFlow());

        Assert.That(Prompts.OfType<LandingPrompt>(), Is.Empty);
    }

    private void GoHome()
    {
        // The scene change and the landing flow are chained into one command, so the menu cannot
        // open before the new scene is there.
        Game.Run(new ChangeScene(SceneNames.Menus, forced: true).Then(new RunLandingFlow()).AsCommand());
        Host.RunSeconds(2);
        // Compares type names rather than a count, so that a failure tells which command was left
        // over.
        Assert.That(HeadlessGame.PendingWork.Select(command => command.GetType().Name), Is.Empty);
        Assert.That(Game.IsAtLandingMenu);
    }
}
