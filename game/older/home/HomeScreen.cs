/*
 * Assembles the older home screen around a GameSelectMenu, which answers its buttons. That
 * component is made first, because the buttons need it as their target. Its fields are then filled
 * with objects that also go into the tree, and the frame is bound to it at the end.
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
        // The canvas group is placed on "Ways" below, so what the menu does to it reaches the
        // buttons there, but not the wordmark or the name.
        var home = new GameSelectMenu { canBack = false, buttonsCanvasGroup = new CanvasGroup() };
        home.username = Texts.Name("", Letters.Display(18).In(Palette.Hex(0xc9dcd8))).At(Place.TopLeft(Left, 241, 360, 32));
        // The label on the object above, whose text is still empty when Build returns.
        home.usernameField = home.username.Get<Label>();
        var achievements = new Button().Calls(home, static home => home.OpenChallenges());
        var quit = new Button().Calls(home, static home => home.Goto<ravirorade.menus.QuitConfirmDialog>());
        var more = new Button().Calls(home, static home => home.Goto<MoreScreens>());
        var content = Room.Frame(
            LandingTemplate.Wordmark(),
            home.username,
            new SceneObject("Ways")
            {
                Place.Fill(), home.buttonsCanvasGroup,
                LandingTemplate.Way(Buttons.Plain("achievements.title", achievements), y: 300, height: 56, letters: 24),
                LandingTemplate.Way(Buttons.OnTable("older.more", more), y: 526, height: 48, letters: 20),
                LandingTemplate.Way(Buttons.OnTable("menu.quit", quit), y: 588, height: 48, letters: 20),
            });
        return Frames.Menu(content).For(home);
    }
}
