/*
 * Makes a chat row and fills it with a message. Build wires the labels, face, caption and bubble
 * into an inactive prototype, which ChatPanel hands to ChatView together with a scrolling list.
 * ConstructMessage then turns a row into one message: it picks the side, the face, the padding and
 * whether the caption shows. It sets these for own and others' lines alike, so a row may be filled
 * again with a different message.
 */
using marro;
using marro.src.account;
using ravirorade.utils;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Vesk.utils.localization;

namespace Tricks.Menus;

/// <summary>A line of the chat: the others' with a face and a name on the left, the player's own on the right.</summary>
internal sealed class ChatLine : ZOVChatMessageView
{
    private const float Face = 34;

    [Authored] private Image face = null!;
    [Authored] private Speech speech = null!;
    [Authored] private VerticalLayout lines = null!;
    [Authored] private HorizontalLayout caption = null!;
    [Authored] private bool isForTwo;

    /// <summary>Inactive, for the <see cref="ChatView"/> to copy.</summary>
    /// <param name="isForTwo">It goes without name and time.</param>
    public static ChatLine Build(bool isForTwo = false)
    {
        var line = new ChatLine
        {
            isForTwo = isForTwo,
            face = new Image { BlocksRays = false },
            lines = new VerticalLayout { Spacing = 3 },
            caption = new HorizontalLayout { Spacing = 8 },
            nameField = Texts.Fitted("", Letters.Text(13, FontWeight.SemiBold).In(Palette.QuietInk)),
            timeField = Texts.Fitted("", Letters.Text(13).In(Paints.Hint)),
        };
        line.nameField.IsRaw = line.timeField.IsRaw = true;
        // The scene object is not returned: callers reach it through the gameObject of the line,
        // as ChatPanel does for its list.
        _ = new SceneObject("Line", active: false)
        {
            new RectangleTransform(), line, line.lines,
            new SceneObject("Face") { Place.TopLeft(0, isForTwo ? 0 : 18, Face, Face), new LayoutElement { IgnoresLayout = true }, line.face },
            new SceneObject("Caption", active: !isForTwo) { line.caption, new SceneObject("Name") { line.nameField }, new SceneObject("Time") { line.timeField } },
            Bubbles.Speech("", isOwn: false).Its(out line.speech).Its(out line.messageField),
        };
        return line;
    }

    public override void ConstructMessage(ClientChatMessage message, ByteColour messageColor, ByteColour userColor)
    {
        // The base goes first, so that the text set below for an unheard line is the one that
        // stays in timeField.
        base.ConstructMessage(message, messageColor, userColor);
        // A negative timestamp marks a line still on its way: -1 shows "chat.sending" in place of
        // a time, while 0 already counts as heard.
        var isUnheard = message.Timestamp < 0;
        if (isUnheard)
            timeField.Text = L.LT("chat.sending");
        // A chat for two hides the caption, except while a line is being sent, when the caption
        // carries that news.
        caption.gameObject.IsActive = isUnheard || !isForTwo;
        var (isOwn, name) = (message.AccountID == AccountUtils.GetLocalAccountID(), SanitizedTextUtils.SanitizedUsername(message.ScreenName) ?? "");
        (nameField.Text, face.Sprite) = (name, Portraits.Small(name));
        nameField.gameObject.IsActive = face.gameObject.IsActive = !isOwn;
        speech.IsOwn = isOwn;
        caption.Alignment = isOwn ? Alignment.Right : Alignment.Left;
        // The face ignores the layout, so padding must keep the bubble off it: 34 + 10 = 44 for
        // others' lines, 0 for own ones, where the face is hidden.
        lines.Padding = new Border { Left = isOwn ? 0 : Face + 10 };
    }
}
