using Stage;
using Stage.UI;

namespace marro;

/// <summary>Writes who says a line, what, and when, each into a label of its own. Raw labels keep their own colour.</summary>
public class ZOVChatMessageView : ChatMessageView
{
    [Authored] internal Label nameField = null!;
    [Authored] internal Label timeField = null!;

    public override void ConstructMessage(ClientChatMessage message, ByteColour messageColor, ByteColour userColor)
    {
        messageField.Text = messageField.IsRaw ? message.Message : Coloured(messageColor, $"{message.Message}\n");
        nameField.Text = nameField.IsRaw ? message.ScreenName : Coloured(userColor, message.ScreenName ?? "");
        timeField.Text = $"{message.LocalTime:t}";
        MakeRoom();
    }
}
