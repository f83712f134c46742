/*
 * Registers at start how the dialog for an AddFriendPrompt is built. The factory creates the
 * behaviour, its field, the two buttons and the complaint, then leaves the arrangement to Form and
 * wraps the panel in a frame. Form creates no field or buttons itself: it places those it is given
 * and ties them together, so that other dialogs can use the same sheet.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;

[assembly: RunAtStart(typeof(AddFriendTemplate), nameof(AddFriendTemplate.Register))]

namespace Tricks.Menus;

/// <summary>One field for an address or a name. Enter sends it, if it may be one of the two.</summary>
internal static class AddFriendTemplate
{
    public static void Register() => Templates.For<AddFriendPrompt>(static () =>
    {
        var form = new AddFriendPromptBehaviour { emailOrScreenName = new TextField() };
        form.addFriendButton = new Button().Calls(form, static form => form.Event_SendInvite());
        // The behaviour and the panel get the same object, so what the behaviour switches on or
        // off is the complaint under the field.
        form.invalidInputIcon = Complaint.About(form.emailOrScreenName, "friends.add.needed");
        var close = new Button().Calls(form, static form => form.Prompt.Dismiss());
        var panel = Form(form.emailOrScreenName, form.addFriendButton, close, form.invalidInputIcon);
        // Keys begin in the field. The behaviour sits on the frame, around the panel that Form
        // made.
        return Frames.Panel(panel, first: form.emailOrScreenName, back: close)
            .With(form, new PanelCrossFade(), new EscapeFromEmptyForm { Field = form.emailOrScreenName, Back = close });
    });

    /// <param name="complaints">See <see cref="Complaint.Line(SceneObject[])"/>.</param>
    public static SceneObject Form(TextField input, Button send, Button close, params SceneObject[] complaints)
    {
        // Several complaints share one line, and its label comes back through words, to be aligned
        // left like the field above it.
        var complaint = Complaint.Line(out var words, complaints);
        words.Alignment = Alignment.Left;
        // Measured from the top of the 392 high panel, the field covers 154 to 204, the complaint
        // 211 to 233 and the hint 250 to 272. The button starts at 392 - 40 - 56 = 296. Moving one
        // of them means checking its neighbours.
        var panel = Panels.Titled("friends.add.title", close).Localized().Sized(560, 392).With(
            Texts.Line("friends.add.input", Letters.Label).Localized().At(Place.AlongTop(26, y: 118, left: 40, right: 40)),
            Fields.OneLine("friends.add.input.hint", input).Localized().At(Place.AlongTop(50, y: 154, left: 40, right: 40)),
            complaint.At(Place.TopLeft(65, 211, 453, 22)),
            new SceneObject("Hint")
            {
                Place.TopLeft(42, 250, 476, 22), Marks.Icon("friends", 17, Palette.QuietInk).At(Place.Left(0, 0, 17, 17)),
                Texts.Line("friends.add.where", Letters.Note).Localized().At(Place.Fill(25, 0, 0, 0)),
            },
            Buttons.Brass("friends.add.send", send, icon: "mail").Localized().At(Place.AlongBottom(56, y: 40, left: 40, right: 40)));
        // These two ties are made here rather than in the factory, so whoever calls Form gets them
        // for the field and buttons passed in.
        input.LeadsUpTo(close);
        send.Sends(input);
        return panel;
    }
}
