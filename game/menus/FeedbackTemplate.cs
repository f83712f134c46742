/*
 * Registers, at start, how the feedback prompt is built. The builder makes the behaviour, its
 * inputs and its buttons first and hands the controls to Panel, which arranges them and gives back
 * the address block and its hint through out parameters, for the behaviour to hold. Panel itself
 * takes no behaviour, so the same form can be laid out without one.
 */
using ravirorade.settings;
using Stage;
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
    public static void Register() => Templates.For<FeedbackPrompt>(static () =>
    {
        // The form comes first because both buttons call it. Its remaining references are filled
        // in as the button and the panel come into being.
        var form = new FeedbackPromptBehaviour { feedbackInput = new TextField(), emailInput = new TextField() };
        form.sendFeedbackButton = new Button().Calls(form, static form => form.Event_SendFeedback());
        var close = new Button().Calls(form, static form => form.Event_Dismiss());
        var panel = Panel(close, form.feedbackInput, form.emailInput, form.sendFeedbackButton, out form.emailUI, out form.badEmailIcon);
        return Frames.Panel(panel, first: form.feedbackInput, back: close).With(form, new PanelCrossFade(), new EscapeFromEmptyForm { Field = form.feedbackInput, Back = close });
    });

    /// <param name="address">All that asks for one.</param>
    /// <param name="addressNeeded">The hint that there must be one. Unlike a complaint it shows from the start.</param>
    public static SceneObject Panel(Button close, TextField text, TextField email, Button send, out SceneObject address, out SceneObject addressNeeded)
    {
        send.Sends(email);
        // The hint fills a row that keeps its height of 28 by itself, so hiding the hint alone
        // leaves the fields where they are.
        addressNeeded = new SceneObject("Missing address")
        {
            Place.Fill(), Marks.Icon("mail", 17, Palette.QuietInk).At(Place.Left(2, 0, 17, 17)),
            Texts.Line("feedback.email.needed", Letters.Note).Localized().At(Place.Fill(25, 0, 0, 0)),
        };
        // Caption, field and hint are grouped under one object, so that a single switch hides them
        // all. The padding of 10 adds to the outer spacing of 6, which sets the block 16 units off
        // the text field.
        address = new SceneObject("Address")
        {
            new VerticalLayout { Padding = new Border { Top = 10 }, Spacing = 6 },
            Caption("feedback.email"),
            Field(Fields.OneLine("feedback.email.hint", email), new LayoutElement { PreferredHeight = 48 }),
            new SceneObject("Note") { new RectangleTransform(), new LayoutElement { PreferredHeight = 28 }, addressNeeded },
        };
        // The fields get 632 - 130 - 136 = 366 units of height. The invitation ends at 86 + 26 =
        // 112 from the top and the send button reaches 66 + 56 = 122 from the bottom, so a change
        // to either must keep clear of those margins. Only the text field has a flexible height,
        // so it takes whatever the address block leaves.
        var panel = Panels.Titled("feedback.title", close).Localized().Sized(680, 632).With(
            Texts.Line("feedback.invitation", Letters.Body.In(Palette.QuietInk)).Localized().At(Place.AlongTop(26, y: 86, left: 40, right: 40)),
            new SceneObject("Fields")
            {
                Place.Fill(40, 130, 40, 136), new VerticalLayout { Spacing = 6 },
                Caption("feedback.text"),
                Field(Fields.SeveralLines("feedback.text.hint", text), new LayoutElement { PreferredHeight = 100, FlexibleHeight = 1 }),
                address,
            },
            Buttons.Brass("feedback.send", send, icon: "mail").Localized().At(Place.AlongBottom(56, y: 66, left: 40, right: 40)),
            Texts.Line("feedback.sentalong", Letters.Note, Alignment.Centre).Localized().At(Place.AlongBottom(22, y: 30, left: 30, right: 30)));
        text.LeadsUpTo(close);
        return panel;
    }

    private static SceneObject Caption(string key) => Texts.Line(key, Letters.Label).Localized();

    /// <summary>
    /// The vertical layout sizes the outer room by its layout element, and the field merely fills
    /// that room.
    /// </summary>
    private static SceneObject Field(SceneObject field, LayoutElement room) =>
        new("Room") { new RectangleTransform(), room, field.Localized().At(Place.Fill()) };
}
