/*
 * Builds the set-up of a lobby game, where two buttons set the match type and a third creates the
 * game. The first Build makes the dialog with its sections and passes them to the second, which
 * adds the clock, the title and the create button. That second Build takes any DialogRenderer, and
 * OnlineSetupScreen uses it too, so a change to the frame shows on both screens.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Solo;
using vorn.src.menus;

namespace Tricks.Older;

/// <summary>The set-up of a lobby game. A table has two seats, so there is nothing to choose about the players.</summary>
internal static class ConfigureGameScreen
{
    private const int SeatsAtTheTable = 2;

    private static readonly PanelLook Chosen = Paints.Inked(Palette.Chosen, Paints.Round);

    public static SceneObject Build()
    {
        var setup = new ConfigureGameDialog { numberOfPlayers = SeatsAtTheTable };
        setup.CasualButton = new Button().Calls(setup, static setup => setup.SetCasualMatchType());
        setup.LiveButton = new Button().Calls(setup, static setup => setup.SetLiveMatchType());
        setup.CreateGameButton = new Button().Calls(setup, static setup => setup.CreateGame());
        var types = new SceneObject("Types")
        {
            new RectangleTransform(), new HorizontalLayout { Spacing = 16, Alignment = Alignment.Centre },
            Choice("playonline.casual.title", setup.CasualButton), Choice("playonline.live.title", setup.LiveButton),
        };
        // The password field reaches the dialog while these arguments are evaluated, so it is set
        // before the frame is built.
        return Build(
            setup, setup.CreateGameButton,
            OptionSection.Frame("Type", "older.create.type", "waiting", types, "older.create.type.note", out _).Localized(),
            SetupTemplate.Password().Its(out setup.password));
    }

    /// <summary>The frame of both set-ups for the lobby.</summary>
    public static SceneObject Build(DialogRenderer setup, Button create, params SceneObject[] sections)
    {
        // The way back is made from the dialog that was passed in, so callers hand over a create
        // button but no back button.
        var back = setup.GoingBack();
        var content = new SceneObject("Set-up")
        {
            Place.Fill(), Room.Beside(TowerClock.Build(scale: 0.7f), Room.LowRail),
            Room.Frame(Room.Title("configuregame.title", back).Localized(), SetupTemplate.Panel([.. sections, SetupTemplate.Begin("configuregame.create", create)])),
        };
        return Frames.Menu(content, first: create, back).For(setup);
    }

    /// <summary>The chosen one takes no presses, and shows another face instead of growing pale.</summary>
    private static SceneObject Choice(string key, Button button)
    {
        // The words are made once and given to the skin, which needs the same object to show them
        // in the disabled mood.
        var (skin, words) = (new Skin(), Texts.Fitted(key, Letters.Display(19)));
        skin.Shows(Mood.Disabled, words);
        // The chosen face lies over the plain button and is tied to the disabled mood, so
        // disabling a type's button is what marks it as chosen. Its words keep 14 free at the left
        // and right.
        return Buttons.Plain(key, button).Sized(226, 50).With(skin)
            .With(new SceneObject("Chosen") { skin.Coat(Mood.Disabled, Chosen), new SceneObject("Words") { Place.Fill(14, 0, 14, 0), words } }).Localized();
    }
}
