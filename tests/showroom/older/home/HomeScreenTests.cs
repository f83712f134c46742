/*
 * Walks the ways out of the home screen and back again. The test cases pair a button's words with
 * the type of screen it must open, and OpenAndLeave presses the button by keyboard, waits for that
 * screen and returns with Escape. Screens that no other one opens are reached through "More
 * screens", which then is also the place to come back to. Other tests cover ways that lead further
 * on, quitting, and the demo's own home screen.
 */
using Stage.Drawing;
using Stage.Input;
using Tricks.Older;
using vorn.src.challenges;
using vorn.src.menus;
using vorn.src.preferences;

namespace Tests;

public sealed class HomeScreenTests : OlderGameTest
{
    [TestCase("Play", typeof(SoloGameOpponentSelectMenu))]
    [TestCase("Play online", typeof(MultiplayerGameSelect))]
    [TestCase("Running games", typeof(LoginForm))]
    [TestCase("Campaigns", typeof(SinglePlayerCampaignMenu))]
    [TestCase("More screens", typeof(MoreScreens))]
    [TestCase("settings", typeof(OptionsMenuRenderer))]
    [TestCase("rules", typeof(RulesDialog))]
    [TestCase("trophy", typeof(GameChallengeDialogRenderer))]
    public void Escape_leads_back_from_each_way(string way, Type screen)
    {
        Open();
        OpenAndLeave<GameSelectMenu>(way, screen);
    }

    /// <summary>
    /// "Play" names a different screen here than on the home screen: the button belongs to "More
    /// screens".
    /// </summary>
    [TestCase("Play", typeof(SoloGameTypeSelectMenu))]
    [TestCase("Sign out", typeof(LogOutConfirmation))]
    [TestCase("Thanks for a new account", typeof(ThanksForRegisteringDialogRenderer))]
    [TestCase("A newer version is out", typeof(UpgradeDialog))]
    [TestCase("News from the queue", typeof(QueuePopup))]
    [TestCase("What the start asks", typeof(PromptForTutorialMenu))]
    public void Escape_leads_back_from_the_screens_that_no_other_opens(string way, Type screen)
    {
        Open();
        Press("More screens");
        AwaitScreen<MoreScreens>();
        OpenAndLeave<MoreScreens>(way, screen);
    }

    [TestCase("Options without an account", "Sound", typeof(SoundOptionsRenderer))]
    [TestCase("Options without an account", "Send feedback", typeof(FeedBackDialog))]
    [TestCase("Rankings and achievements", "Achievements", typeof(GameChallengeDialogRenderer))]
    [TestCase("Rankings and achievements", "All games", typeof(LoginForm))]
    [TestCase("Thanks for a new account", "Play", typeof(SoloGameOpponentSelectMenu))]
    public void The_screens_that_no_other_opens_lead_on(string way, string next, Type screen)
    {
        Open();
        Press("More screens");
        Press(way);
        Press(next);
        // Besides the type, input must be free again, or the screen might still be on its way in.
        Game.RunUntil(() => OnTop?.GetType() == screen && !IsInputBlocked);
    }

    [Test]
    public void An_outdated_game_can_be_left_for_good()
    {
        Open();
        Press("More screens");
        Press("A newer version is out");
        Press("Quit");
        // Waits for the host's own mark of having quit, since no further screen follows.
        Host.RunUntil(() => Host.HasQuit);
    }

    [Test]
    public void A_demo_begins_and_ends_at_its_own_home_screen()
    {
        // The preference must stand before the launch, because it decides which home screen comes
        // first. It is set without being saved.
        BeforeEachStart += static _ => Prefs.DemoBuild.SetWithoutSave(true);
        Launch();
        AwaitScreen<GameSelectMenuDemo>();
        OpenAndLeave<GameSelectMenuDemo>("Play the computer", typeof(SoloGameOpponentSelectMenu));
    }

    /// <summary>
    /// TBefore is the screen to return to. The caller must already be on it, as the button is
    /// looked for there.
    /// </summary>
    private void OpenAndLeave<TBefore>(string way, Type screen) where TBefore : DialogRenderer
    {
        Press(way, With.Keys);
        // The pattern doesn't match an empty list, so the wait goes on while no screen is showing.
        // Comparing exact types also rejects a subclass of the expected screen.
        Game.RunUntil(() => Showing is [.., var last] && last.GetType() == screen && !IsInputBlocked);
        Host.Press(Key.Escape);
        AwaitScreen<TBefore>();
    }
}
