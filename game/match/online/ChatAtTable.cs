using marro;
using ravirorade.match.input;
using Stage;
using Stage.Input;
using Stage.UI;
using Tricks.Menus;
using Tricks.Skins;
using Tricks.Table;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// The chat of an online match. It unfolds over the score table alone: who talks still sees both plates, and whose turn it is, and may
/// leave it open while playing.
/// </summary>
internal static class ChatAtTable
{
    public static SceneObject Build()
    {
        var chat = ChatPanel.Folding(button: Place.TopRight(20, 20, 48, 48), sheet: TableLook.BetweenPlates(width: 384));
        var view = chat.Get<ChatView>()!;
        view.messageInput.gameObject.With(new FoldingKey { Chat = view }, new SettingsHotkeyDisabler { disableKeysOnEnable = true });
        return chat;
    }

    /// <summary>
    /// Escape and a gamepad's buttons for back and menu, which do nothing else while the chat is open. But first they close a large view
    /// that a key has opened.
    /// </summary>
    private sealed class FoldingKey : Component, IEveryFrame
    {
        [Authored]
        public ChatView Chat { get; init; } = null!;

        public void EveryFrame()
        {
            if ((NamedInput.WasPressed(NamedInput.Cancel) || NamedInput.WasPressed(NamedInput.Menu))
                && Finder.FindOrThrow<TableKeys>().IsContextActive && !Finder.FindOrThrow<PreviewKey>().IsOpen)
            {
                Chat.Event_Collapse();
            }
        }
    }
}
