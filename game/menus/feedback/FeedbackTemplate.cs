/*
 * Registers at start how the dialog for a FeedbackPrompt is built. The factory makes the behaviour
 * with its two text fields, ties the buttons to the behaviour's events, lays everything out on a
 * titled panel and returns that in a frame, with the behaviour attached. Address builds the block
 * for the address and also stores it in the behaviour, which thereby holds the very objects that
 * lie on the panel.
 */
using ravirorade.settings;
using Stage;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;

[assembly: RunAtStart(typeof(FeedbackTemplate), nameof(FeedbackTemplate.Register))]

namespace Tricks.Menus;

/// <summary>A letter to the makers, which says what goes along with it. Where no address is asked for, the text takes its room.</summary>
internal static class FeedbackTemplate
{
    private const int LongestAddress = 254;

    /// <summary>
    /// The lambda is static and captures nothing, so each run makes a form with fields and buttons
    /// of its own.
    /// </summary>
    public static void Register() => Templates.For<FeedbackPrompt>(static () =>
    {
        // Both fields must exist before the lines below, since the send button, the layout and
        // Address read them from the form.
        var form = new FeedbackPromptBehaviour { feedbackInput = new TextField(), emailInput = new TextField { MaxLength = LongestAddress } };
        form.sendFeedbackButton = new Button().Calls(form, static form => form.Event_SendFeedback());
        // Just the address field is tied to sending; the other holds several lines and gets no
        // such tie.
        form.sendFeedbackButton.Sends(form.emailInput);
        var close = new Button().Calls(form, static form => form.Event_Dismiss());

        // On the 680 by 632 panel, "Fields" keeps 600 by 366: 40 off at each side, 130 above and
        // 136 below. The invitation ends at 86 + 26 = 112, and the send button reaches 66 + 56 =
        // 122 from the bottom, so neither touches it. The text field has a FlexibleHeight of 1 and
        // grows into whatever height the address block leaves.
        var panel = Panels.Titled("feedback.title", close).Localized().Sized(680, 632).With(
            Texts.Line("feedback.invitation", Letters.Body.In(Palette.QuietInk)).Localized().At(Place.AlongTop(26, y: 86, left: 40, right: 40)),
            new SceneObject("Fields")
            {
                Place.Fill(40, 130, 40, 136), new VerticalLayout { Spacing = 6 },
                Caption("feedback.text"),
                Field(Fields.SeveralLines("feedback.text.hint", form.feedbackInput), new LayoutElement { PreferredHeight = 100, FlexibleHeight = 1 }),
                Address(form),
            },
            Buttons.Brass("feedback.send", form.sendFeedbackButton, icon: "mail").Localized().At(Place.AlongBottom(56, y: 66, left: 40, right: 40)),
            Texts.Line("feedback.sentalong", Letters.Note, Alignment.Centre).Localized().At(Place.AlongBottom(22, y: 30, left: 40, right: 40)));

        form.feedbackInput.LeadsUpTo(close);
        return Frames.Panel(panel, first: form.feedbackInput, back: close).With(form, new PanelCrossFade(), new EscapeFromEmptyForm { Field = form.feedbackInput, Back = close });
    });

    /// <summary>
    /// Needs form.emailInput to be set, and fills badEmailIcon and emailUI as it goes. The panel
    /// and the behaviour share the result, so switching emailUI off takes caption, field and note
    /// away together.
    /// </summary>
    private static SceneObject Address(FeedbackPromptBehaviour form)
    {
        // It shows before the player has typed anything, so it is a quiet hint and no red complaint.
        form.badEmailIcon = new SceneObject("Missing address")
        {
            Place.Fill(), Marks.Icon("mail", 17, Palette.QuietInk).At(Place.Left(2, 0, 17, 17)),
            Texts.Line("feedback.email.needed", Letters.Note).Localized().At(Place.Fill(25, 0, 0, 0)),
        };
        // "Note" has a height of its own, 28, so the block keeps its size whether or not the icon
        // inside is active.
        return form.emailUI = new SceneObject("Address")
        {
            new VerticalLayout { Padding = new Border { Top = 10 }, Spacing = 6 },
            Caption("feedback.email"),
            Field(Fields.OneLine("feedback.email.hint", form.emailInput), new LayoutElement { PreferredHeight = 48 }),
            new SceneObject("Note") { new RectangleTransform(), new LayoutElement { PreferredHeight = 28 }, form.badEmailIcon },
        };
    }

    private static SceneObject Caption(string key) => Texts.Line(key, Letters.Label).Localized();

    /// <summary>
    /// The wrapper carries the layout element and the field fills the wrapper, so the vertical
    /// layout sizes the room and the field follows.
    /// </summary>
    private static SceneObject Field(SceneObject field, LayoutElement room) =>
        new("Room") { new RectangleTransform(), room, field.Localized().At(Place.Fill()) };
}
