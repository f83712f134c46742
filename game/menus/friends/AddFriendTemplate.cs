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
    private const int LongestInput = 254;

    public static void Register() => Templates.For<AddFriendPrompt>(static () =>
    {
        var form = new AddFriendPromptBehaviour { emailOrScreenName = new TextField() };
        form.addFriendButton = new Button().Calls(form, static form => form.Event_SendInvite());
        var close = new Button().Calls(form, static form => form.Prompt.Dismiss());
        var panel = Form(form.emailOrScreenName, form.addFriendButton, close, out form.invalidInputIcon);
        return Frames.Panel(panel, first: form.emailOrScreenName, back: close)
            .With(form, new PanelCrossFade(), new EscapeFromEmptyForm { Field = form.emailOrScreenName, Back = close });
    });

    /// <param name="hint">What may stand in the field.</param>
    public static SceneObject Form(TextField input, Button send, Button close, out SceneObject hint)
    {
        input.MaxLength = LongestInput;
        // An empty field is wrong too, so this is a quiet hint and no red complaint.
        hint = new SceneObject("Hint")
        {
            Place.TopLeft(42, 216, 440, 22), Marks.Icon("friends", 17, Palette.QuietInk).At(Place.Left(0, 0, 17, 17)),
            Texts.Line("friends.add.needed", Letters.Note).Localized().At(Place.Fill(25, 0, 0, 0)),
        };
        var panel = Panels.Titled("friends.add.title", close).Localized().Sized(560, 352).With(
            Texts.Line("friends.add.input", Letters.Label).Localized().At(Place.AlongTop(26, y: 118, left: 40, right: 40)),
            Fields.OneLine("friends.add.input.hint", input).Localized().At(Place.AlongTop(50, y: 154, left: 40, right: 40)),
            hint,
            Buttons.Brass("friends.add.send", send, icon: "mail").Localized().At(Place.AlongBottom(56, y: 40, left: 40, right: 40)));
        input.LeadsUpTo(close);
        send.Sends(input);
        return panel;
    }
}
