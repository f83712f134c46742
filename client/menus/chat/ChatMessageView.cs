using Stage;
using Stage.UI;

namespace marro;

/// <summary>Writes one line of a chat into one label: who says it, and what.</summary>
public class ChatMessageView : Component
{
    [Authored] internal Label messageField = null!;

    /// <summary>Gets the height of the text, where no layout asks the label itself.</summary>
    [Authored] internal LayoutElement? layoutElement;

    public virtual void ConstructMessage(ClientChatMessage message, ByteColour messageColor, ByteColour userColor)
    {
        messageField.Text = $"{Coloured(userColor, $"{message.ScreenName}:")} {Coloured(messageColor, $"{message.Message}\n")}";
        MakeRoom();
    }

    /// <summary>Markup that players have typed is shown as they typed it.</summary>
    protected static string Coloured(ByteColour colour, string words) => $"<color={colour}>{Markup.Escape(words, int.MaxValue)}</color>";

    protected void MakeRoom() => layoutElement.OrNone()?.PreferredHeight = messageField.PreferredHeight;
}
