/*
 * Builds a column of round buttons for the upper right corner, with the player's name beside it.
 * Build points four buttons at one GlobalNav, which also receives the name label and the animator
 * that fades it. Column places whatever ways it is given, and Way makes one of them, so another
 * screen can put together a column of its own.
 */
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The round buttons in the upper right corner, where the game's own menus have theirs.</summary>
internal static class NavigationBar
{
    private const int Step = 60;

    /// <summary>
    /// Made at first use and then shared by the bars built later. The flag LoggedIn fades the name
    /// in over 0.2 seconds, and out again when it is off.
    /// </summary>
    private static AnimatorController NameMotion => field ??=
        AnimatorController.ShownAndHidden(new Clip().At(0.2f).Alpha(1), new Clip().At(0.2f).Alpha(0), flag: "LoggedIn");

    /// <summary>With the name of whoever is signed in.</summary>
    public static SceneObject Build()
    {
        var bar = new GlobalNav { animator = new Animator { Controller = NameMotion } };
        var name = Texts.Name("", Letters.Name.In(Palette.Porcelain), Alignment.Right).Its(out bar.username);
        return Column(
                Way("settings", "settings.title", new Button().Calls(bar, static bar => bar.OptionsMenu())),
                Way("rules", "settings.rules", new Button().Calls(bar, static bar => bar.OpenRules())),
                Way("leaderboard", "leaderboard.title", new Button().Calls(bar, static bar => bar.GoToLeaderboards())),
                Way("friends", "friends.title", new Button().Calls(bar, static bar => bar.OpenFriendsList())).WithInvitations())
            .With(bar).With(name.At(Place.TopRight(Step + 24, 7, 300, 34)).With(new CanvasGroup { Alpha = 0, BlocksRays = false }, bar.animator));
    }

    public static SceneObject Column(params SceneObject[] ways)
    {
        // The place in the argument list decides the height: the buttons lie at 0, 60, 120 and so
        // on, and being 48 high they leave gaps of 12.
        foreach (var (row, way) in ways.Index())
            way.At(Place.TopRight(0, Step * row, 48, 48));
        return new SceneObject("Navigation") { Place.TopRight(20, 20, 360, Step * ways.Length), ways };
    }

    public static SceneObject Way(string icon, string key, Button control) => ButtonName.On(Buttons.RoundOnTable(icon, control), key, NamePlace.Left);
}
