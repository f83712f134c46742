/*
 * Registers at start how the dialog for a TricksConfigureFriendGamePrompt is built. Presses on the
 * stepper go to the prompt's behaviour as steps, while LengthStepper reads the game length from
 * the model and shows it as beads and a note. Panel draws the frame around the content with its
 * two buttons, and is public so that other dialogs about a challenge can share it.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using tricks.match;
using Tricks.Menus;
using tricks.menus;
using tricks.menus.prompts;
using tricks.menus.prompts.behaviours;
using Tricks.Prompts;
using Tricks.Skins;
using tricks.vesk.enums;
using Vesk.utils.localization;
using zyv.core.data;

[assembly: RunAtStart(typeof(FriendGameTemplate), nameof(FriendGameTemplate.Register))]

namespace Tricks.Menus;

/// <summary>How long should the game against a friend be? Keys begin at the button that asks the friend, since a usual length is set.</summary>
internal static class FriendGameTemplate
{
    public const float Margin = 44;

    /// <summary>
    /// Two buttons, a margin outside each and a gap of 20 give the panel its width: 2 * (44 + 214)
    /// + 20 = 536.
    /// </summary>
    private const float ButtonWidth = 214;

    public static void Register() => Templates.For<TricksConfigureFriendGamePrompt>(static () =>
    {
        var (setup, length) = (new TricksConfigureFriendGamePromptBehaviour(), new LengthStepper());
        // The step is passed on untouched. LengthStepper does not change the length itself; it
        // repaints from the model.
        length.Stepper.onStepped.Call(setup, static (setup, step) => setup.Event_ChangeLengthOption(step));
        var begin = new Button().Calls(setup, static setup => setup.Event_OnGameCreate());
        var back = new Button().Calls(setup, static setup => setup.Event_Back());

        // At a height of 342 the buttons begin at 342 - 40 - 54 = 248, and the note ends at 200 +
        // 26 = 226, which leaves 22 between them. Added content needs a greater height.
        var panel = Panel(342, begin, back,
            new SceneObject("Friend")
            {
                Place.AlongTop(44, y: 36, left: Margin, right: Margin), Texts.Fitted("", Letters.Display(30)), new SubscriberDescriptionRenderer(),
            },
            Texts.Line("configuregame.option.gamelength", Letters.Label.In(Palette.QuietInk), Alignment.Centre).Localized()
                .At(Place.AlongTop(26, y: 96, left: Margin, right: Margin)),
            Steppers.Of([], length.Stepper).At(Place.AlongTop(58, y: 130, left: Margin, right: Margin)).With(length),
            Texts.Line("", Letters.Text(16).In(Palette.QuietInk), Alignment.Centre).Its(out length.Note)
                .At(Place.AlongTop(26, y: 200, left: Margin, right: Margin)));
        // Read only after Steppers.Of has been given the stepper. Caption may be null by its type,
        // and the ! does not check it at run time.
        setup.selectedGameLengthText = length.Stepper.Caption!;
        return Frames.Panel(panel, first: begin, back: back).With(setup, new PanelCrossFade());
    });

    /// <summary>What a challenge is sent from, or not.</summary>
    public static SceneObject Panel(float height, Button begin, Button back, params SceneObject[] content) => new("Friend game")
    {
        Place.Centre(2 * (Margin + ButtonWidth) + 20, height), new Panel(Surfaces.Panel), content,
        Buttons.Plain("friends.game.back", back).Localized().At(Place.BottomLeft(Margin, 40, ButtonWidth, 54)),
        Buttons.Brass("friends.challenge", begin).Localized().At(Place.BottomRight(Margin, 40, ButtonWidth, 54)),
    };

    /// <summary>Says what the chosen length means.</summary>
    private sealed class LengthStepper : VersionedSubscriber<TricksFriendGameConfigData>
    {
        /// <summary>
        /// Filled by Register through an out argument while the panel is built; dirtyUpdate relies
        /// on it.
        /// </summary>
        [Authored] public Label Note = null!;

        [Authored]
        public Stepper Stepper { get; private set; } = new();

        protected override void dirtyUpdate()
        {
            // The enum's number serves as the index of the chosen bead, which holds only while the
            // values run from 0 without gaps: with three lengths, the last must be 2.
            var length = Model.GameLength;
            (Stepper.Beads!.Count, Stepper.Beads.Chosen) = (Enum.GetValues<TricksGameLength>().Length, (int)length);
            // The length is first turned into points, and the words are chosen by those, not by
            // the enum's name.
            Note.Text = GameLengthWords.Of(length.PointsForGameLength());
        }
    }
}
