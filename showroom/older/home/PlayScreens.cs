/*
 * Builds three menus in one look: the opponents, the online games and the kinds of local game.
 * Each method makes its renderer, describes its rows with Way, and passes both to the private
 * Build, which adds the title, the way back and the navigation bar. A row's number sets only its
 * height on the screen, while its place in the argument list decides which one has the focus
 * first.
 */
using marro.matchMaking.enums;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Solo;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The choices between the older home screen and a game. They look like the menu of local play.</summary>
internal static class PlayScreens
{
    private const float Left = 66;
    private const float Top = 150;
    /// <summary>
    /// Rows begin at Top plus row times Step: 150, 268, 386 and 504 for rows 0 to 3.
    /// </summary>
    private const float Step = 118;

    /// <summary>Each level begins a game at once, if the game begins any from here.</summary>
    public static SceneObject Opponents()
    {
        var menu = new SoloGameOpponentSelectMenu();
        return Build(menu, "localplay.solo",
            Way(0, Buttons.Brass("gameoptions.aidifficultyeasy", Begin(0)), "older.easy.note"),
            Way(1, Buttons.Plain("gameoptions.aidifficultymedium", Begin(1)), "older.medium.note"),
            Way(2, Buttons.Plain("gameoptions.aidifficultyhard", Begin(2)), "older.hard.note"));

        // The level is an index into the menu's difficulties, which must therefore hold at least
        // three entries. It is saved before the game is started, so that the game begins with the
        // level just chosen.
        Button Begin(int level) => new Button().Calls(menu, level, static (menu, level) =>
        {
            menu.SaveAILevel(menu.difficulties[level]);
            menu.playGameWithAI(menu.numberOfAIPlayers);
        });
    }

    public static SceneObject Online()
    {
        var menu = new MultiplayerGameSelect();
        // Takes the place of a fifth row, at 150 + 4 * 118 = 622. The name of its queue comes from
        // the enum member through nameof, so renaming the member renames it here too.
        var queue = Texts.Line("older.inqueue", Letters.Text(16).In(Palette.QuietOnLacquer), Alignment.Centre).Localized();
        return Build(menu, "menu.multiplayer",
            Way(0, Buttons.Brass("older.lobby", new Button().Calls(menu, static menu => menu.PlayRankedMatch()), "globe"), "older.lobby.note"),
            Way(1, Buttons.Plain("older.friendgame", new Button().Calls(menu, static menu => menu.CreateFriendMatch()), "friends"), "older.friendgame.note"),
            Way(2, Buttons.Plain("older.running", new Button().Calls(menu, static menu => menu.ContinueOnlineMatch()), "timer"), "older.running.note"),
            Way(3, Buttons.Plain("localplay.fortwo", new Button().Calls(menu, static menu => menu.PlayPassAndPlayMatch()), "player"), "localplay.fortwo.note"),
            queue.At(Place.TopLeft(Left, Top + 4 * Step, 324, 26)).With(new RankedQueueDisabler { queueName = nameof(QueueName.PBMTwoPlayer) }));
    }

    public static SceneObject Kinds()
    {
        var menu = new SoloGameTypeSelectMenu();
        // These two components do the opening for their rows and are attached to the buttons that
        // call them. The solo row needs none, because the menu itself can go to the next screen.
        var (campaigns, names) = (new GotoSinglePlayerCampaign(), new GotoPassAndPlay { scenarioKey = Setups.PassAndPlayName });
        return Build(menu, "localplay.title",
            Way(0, Buttons.Brass("localplay.solo", new Button().Calls(menu, static menu => menu.Goto<SoloGameOpponentSelectMenu>()), "computer"), "localplay.solo.note"),
            Way(1, Buttons.Plain("localplay.fortwo", new Button().Calls(names, static names => names.OnClick()), "friends").With(names), "localplay.fortwo.note"),
            Way(2, Buttons.Plain("older.campaigns", new Button().Calls(campaigns, static campaigns => campaigns.GotoCampaign()), "power").With(campaigns), "older.campaigns.note"));
    }

    private static SceneObject Build(DialogRenderer menu, string title, params SceneObject[] ways)
    {
        var back = menu.GoingBack();
        // The first way must contain a button, since the focus starts there; it is looked for
        // below the row because Way wraps it. Calling this with no ways would fail at the index.
        return Frames.Menu(Room.Frame([Room.Title(title, back).Localized(), .. ways]), first: ways[0].GetBelow<Button>(), back)
            .With(NavigationBar.Build()).For(menu);
    }

    private static SceneObject Way(int row, SceneObject button, string note) => LocalPlayTemplate.Way(button, note, Top + row * Step);
}
