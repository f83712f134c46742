using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using tricks;
using Tricks.Look;
using tricks.match.prompts.behaviours;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Solo;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.input.ui.selectable.advancedNavigation;

[assembly: RunAtStart(typeof(SetupTemplate), nameof(SetupTemplate.Register))]

namespace Tricks.Solo;

/// <summary>The screen before a new game, on this device or online: the players before the clock, and a panel as high as their choices need.</summary>
internal static class SetupTemplate
{
    public static void Register()
    {
        Templates.For<ConfigureOfflineGamePrompt>(static () => Build("configuregame.begin"));
        Templates.For<ConfigureGamePrompt>(static () => Build("configuregame.create"));
    }

    /// <param name="goal">The key of what its main button does.</param>
    private static SceneObject Build(string goal)
    {
        // The options find their preferences by key.
        TricksPrefs.Register();

        var (difficulty, length, chat) =
            (OptionSection.Build(SetupOptions.Difficulty), OptionSection.Build(SetupOptions.Length), OptionSection.Build(SetupOptions.Chat));
        var password = Password().Its(out TextField passwordField);
        var setup = new TricksConfigureGamePromptBehaviour
        {
            gameOptions = [SetupOptions.Difficulty.AsOption(), SetupOptions.Length.AsOption(), SetupOptions.Chat.AsOption()],
            DisableForOfflineGames = [chat.gameObject, password],
            difficultyTextName = difficulty.Heading,
            difficultyOptionText = difficulty.Stepper.Caption!,
            gameLengthTextName = length.Heading,
            gameLengthOptionText = length.Stepper.Caption!,
            chatTextName = chat.Heading,
            chatOptionText = chat.Stepper.Caption!,
            passwordInputField = passwordField,
        };
        difficulty.Stepper.onStepped.Call(setup, static (setup, step) => setup.Event_ChangeDifficultyOption(step));
        length.Stepper.onStepped.Call(setup, static (setup, step) => setup.Event_ChangeLengthOption(step));
        chat.Stepper.onStepped.Call(setup, static (setup, step) => setup.Event_ChangeChatEnabled(step));
        var begin = new Button().Calls(setup, static setup => setup.Event_OnGameCreate());
        var back = new Button().Calls(setup, static setup => setup.Event_Back());

        var handingOver = HandingOver();
        var content = new SceneObject("Set-up")
        {
            Place.Fill(),
            Room.Beside(TowerClock.Build(scale: 0.7f), Room.RailAboveSeats),
            SetupSeats.Build(difficulty, handingOver),
            Room.Frame(Title(back), Panel(difficulty.gameObject, length.gameObject, handingOver, password, Begin(goal, begin))),
            // No server asks for it: every online game has a chat. So it is there, but out of sight.
            new SceneObject("Unused", active: false) { chat.gameObject },
        };

        // The steppers keep left and right for themselves. So left leads to them, and the way to the corners over the upper one.
        var corner = SettingsButton.InMenu().Its(out Button gear);
        begin.gameObject.Add<AdvancedSelectableNavigation>().NavigateLeft.TargetSelectables.AddRange([passwordField, length.Stepper]);
        length.Stepper.gameObject.Add<AdvancedSelectableNavigation>().NavigateUp.TargetSelectables.AddRange([difficulty.Stepper, gear]);
        difficulty.Stepper.gameObject.Add<AdvancedSelectableNavigation>().NavigateUp.TargetSelectables.Add(gear);
        return Frames.Menu(content, first: begin, back).With(setup).With(corner);
    }

    /// <summary>An offline game brings its own.</summary>
    private static SceneObject Title(Button back)
    {
        var title = Room.Title(L.LT("configuregame.title")!, back).Its(out Label words);
        words.gameObject.Add(new TitleLabel());
        return title;
    }

    /// <summary>As high as its sections need.</summary>
    public static SceneObject Panel(params SceneObject[] sections) => new("Panel")
    {
        Room.PanelPlace(), new Panel(Surfaces.Panel), new ContentFitter { Height = Fit.Preferred },
        new VerticalLayout { Padding = new Border(40, 40, 40, 40) }, sections,
    };

    public static SceneObject Password() => OptionSection.Frame(
        "Password", "configuregame.password", "lock", Fields.Secret("configuregame.password.hint"), "configuregame.password.note", out _).Localized();

    private static SceneObject HandingOver() => new SceneObject("Handing over")
    {
        new RectangleTransform(), LayoutElement.Fixed(OptionSection.Width, 176),
        Texts.Heading("configuregame.handover", "friends").Sized(OptionSection.Width).At(0, 0),
        Texts.Paragraph("configuregame.handover.note", Letters.Text(18)).At(Place.AlongTop(110, y: 50)),
    }.Localized();

    /// <param name="goal">The key of what it does.</param>
    public static SceneObject Begin(string goal, Button control)
    {
        var button = Buttons.Brass(goal, control).Localized().Sized(OptionSection.Width, 60).Its(out Label words);
        words.FontSize = 26;
        return button;
    }

    private sealed class TitleLabel : VersionedSubscriber<NameLookup>
    {
        protected override void dirtyUpdate() => Get<Label>()!.Text = Model.Name ?? "";
    }
}
