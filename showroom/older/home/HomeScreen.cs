/*
 * Builds the main menu of the older screens, and a shorter one for the demo. Both create the menu
 * component first, bind every button to it, and place the buttons in a column under the wordmark.
 * The full menu also gets the player's name and a corner with the ways to settings, rules,
 * achievements, leaderboards and friends. The buttons only call the menu, which does the opening.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>Where the older menus begin, and where every way back in them ends. It looks like the landing menu.</summary>
internal static class HomeScreen
{
    private const float Left = 66;

    public static SceneObject Build()
    {
        // There is nowhere to go back to from here. The canvas group covers just the five main
        // buttons: it is put on "Ways", so the name and the corner are outside its reach.
        var home = new GameSelectMenu { canBack = false, buttonsCanvasGroup = new CanvasGroup() };
        home.username = Texts.Name("", Letters.Display(18).In(Palette.Hex(0xc9dcd8))).At(Place.TopLeft(Left, 241, 360, 32));
        // The menu needs both the object and its label, so the label is taken from the object made
        // above. That ends at 241 + 32 = 273, before the first button at 300.
        home.usernameField = home.username.Get<Label>();

        var solo = new Button().Calls(home, static home => home.OpenOfflineGameSelect());
        var online = new Button().Calls(home, static home => home.OpenOnlineGameSelect());
        var running = new Button().Calls(home, static home => home.ContinueGame());
        var campaigns = new Button().Calls(home, static home => home.OpenCampaignList());
        // Goes straight to the screen by its type, as the settings do below. The other buttons
        // call methods of the menu, so a change to what they do belongs there.
        var more = new Button().Calls(home, static home => home.Goto<MoreScreens>());
        var content = Room.Frame(
            LandingTemplate.Wordmark(), home.username,
            new SceneObject("Ways")
            {
                Place.Fill(), home.buttonsCanvasGroup,
                LandingTemplate.Way(Buttons.Brass("menu.solo", solo), y: 300, height: 58, letters: 25),
                LandingTemplate.Way(Buttons.Plain("menu.multiplayer", online), y: 376, height: 56, letters: 24),
                LandingTemplate.Way(Buttons.Plain("older.running", running), y: 450, height: 56, letters: 24).WithWaitingGames(),
                LandingTemplate.Way(Buttons.OnTable("older.campaigns", campaigns), y: 526, height: 48, letters: 20),
                LandingTemplate.Way(Buttons.OnTable("older.more", more), y: 588, height: 48, letters: 20),
            });
        var corner = NavigationBar.Column(
            NavigationBar.Way("settings", "settings.title", new Button().Calls(home, static home => home.Goto<OptionsMenuRenderer>())),
            NavigationBar.Way("rules", "settings.rules", new Button().Calls(home, static home => home.OpenRules())),
            NavigationBar.Way("trophy", "achievements.title", new Button().Calls(home, static home => home.OpenChallenges())),
            NavigationBar.Way("leaderboard", "leaderboard.title", new Button().Calls(home, static home => home.OpenLeaderboards())),
            NavigationBar.Way("friends", "friends.title", new Button().Calls(home, static home => home.OpenFriendsList())).WithInvitations());
        // The corner is added to the frame and not to the content, and the game against the
        // computer is selected first.
        return Frames.Menu(content, first: solo).With(corner).For(home);
    }

    /// <summary>It must come after the usual one, whose place it takes.</summary>
    public static SceneObject OfDemo()
    {
        // Gets neither a name label nor a canvas group, unlike the full menu.
        var home = new GameSelectMenuDemo { canBack = false };
        // Takes the text "menu.solo", but calls PlayOfflineGame. What that text opens in the full
        // menu, OpenOfflineGameSelect, is here under "localplay.solo", so don't match the two
        // menus by their texts.
        var play = new Button().Calls(home, static home => home.PlayOfflineGame());
        var tutorial = new Button().Calls(home, static home => home.PlayTutorials());
        var rules = new Button().Calls(home, static home => home.OpenRules());
        var opponents = new Button().Calls(home, static home => home.OpenOfflineGameSelect());
        // Uses the same heights as the first four ways of the full menu, 300, 376, 450 and 526,
        // and leaves the fifth at 588 empty.
        var content = Room.Frame(
            LandingTemplate.Wordmark(),
            LandingTemplate.Way(Buttons.Brass("menu.solo", play), y: 300, height: 58, letters: 25),
            LandingTemplate.Way(Buttons.Plain("menu.tutorial", tutorial), y: 376, height: 56, letters: 24),
            LandingTemplate.Way(Buttons.Plain("localplay.solo", opponents), y: 450, height: 56, letters: 24),
            LandingTemplate.Way(Buttons.OnTable("menu.rules", rules), y: 526, height: 48, letters: 20));
        return Frames.Menu(content, first: play).For(home);
    }
}
