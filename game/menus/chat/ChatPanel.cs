using marro;
using marro.match.hud;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>
/// The scene's chat, in sight while there is anybody to talk to. The scene needs the <see cref="ChatProvider"/> of its room.
/// </summary>
internal static class ChatPanel
{
    private const float Margin = 19;
    private const float SideColumn = 50;

    private static readonly PanelLook Lit = Paints.Inked(Palette.Brass, Paints.Round);
    private static readonly PanelLook Paper = Paints.Inked(Paints.Paper, 14, 2);

    /// <summary>A part of a panel, in whatever size it is given.</summary>
    /// <param name="title">Its key. It should say who else reads the chat.</param>
    /// <param name="hint">The key of what stands in the empty field, and should say so too.</param>
    public static SceneObject Build(string title = "chat.title", string hint = "chat.hint")
    {
        var chat = new ChatView { chatPanel = new Animator { Controller = Motions.Chat } };
        return new SceneObject("Chat") { new RectangleTransform(), chat, new SceneObject("Panel") { Place.Fill(), chat.chatPanel, Sheet(chat, title, hint).With(new CanvasGroup { Alpha = 0 }) } }.Sized(468, 300);
    }

    /// <summary>
    /// A round button from which the chat unfolds; it tells of lines that wait there. For two players, who need no names to tell their
    /// lines apart.
    /// </summary>
    /// <param name="button">Where it lies in the parent, as does the <paramref name="sheet"/>.</param>
    /// <param name="sheet">Low and wide is enough.</param>
    public static SceneObject Folding(RectangleTransform button, RectangleTransform sheet)
    {
        var chat = new ChatView { chatPanel = new Animator { Controller = Motions.Chat }, notificationPip = Unread() };
        var (toggle, close) = (Folder(chat), Folder(chat));
        chat.notificationPip.IsActive = false;
        var (lines, field, send) = Contents(chat, "chat.hint", isForTwo: true);

        // Whoever unfolds it wants to write. Keys typed into no field would play a card.
        chat.messageInput.gameObject.Add(new SetSelectedOnEnable());
        return new SceneObject("Chat")
        {
            Place.Fill(), chat,
            new SceneObject("Panel")
            {
                Place.Fill(), chat.chatPanel, new FoldedAtFirst { Chat = chat },
                ButtonName.On(Buttons.RoundOnTable("chat", toggle).Named("Chat").At(button).With(chat.notificationPip), "chat.title", NamePlace.BelowAtRight),
                // Inactive from the start, or its field would take the keys before the chat is folded.
                new SceneObject("Sheet", active: false)
                {
                    sheet, new CanvasGroup { Alpha = 0 }, new Panel(Surfaces.Panel),
                    lines.At(Place.Fill(Margin, Margin, Margin + SideColumn, Margin + 52)),
                    field.At(Place.AlongBottom(44, y: Margin, left: Margin, right: Margin + SideColumn)),
                    Buttons.Round("close", close).Named("Close").At(Place.TopRight(Margin, Margin, 42, 42)),
                    send.At(Place.BottomRight(Margin, Margin + 1, 42, 42)),
                },
            },
        };
    }

    private static SceneObject Sheet(ChatView chat, string title, string hint)
    {
        var (lines, field, send) = Contents(chat, hint, isForTwo: false);
        return new SceneObject("Sheet")
        {
            Place.Fill(),
            Texts.Heading(title, "chat").Localized().At(Place.AlongTop(36)),
            lines.At(Place.Fill(0, 44, 0, 56)),
            field.At(Place.AlongBottom(44, right: 56)),
            send.At(Place.BottomRight(0, 0, 44, 44)),
        };
    }

    private static (SceneObject Lines, SceneObject Field, SceneObject Send) Contents(ChatView chat, string hint, bool isForTwo)
    {
        chat.messageInput = new TextField { IsTypedOver = false };
        chat.messageInput.onSubmit.Call(chat, static chat => chat.SendAndGoOn());
        chat.sendButton = new Button().Calls(chat, static chat => chat.SendAndGoOn());
        chat.messagePrototype = ChatLine.Build(isForTwo);
        var list = Lists.Scrolling(chat.messagePrototype.gameObject).Its(out chat.lineList).Its(out chat.scrollBar);
        chat.lineList.Content!.Get<VerticalLayout>()!.Spacing = 8;

        // The lines do nothing when pressed, so keys scroll by the bar.
        chat.scrollBar.Navigation = new Navigation(NavigationMode.Horizontal);
        return (
            new SceneObject("Paper") { Parts.Coat(Paper), list.At(Place.Fill(8, 10, 4, 10)) },
            Fields.OneLine(hint, chat.messageInput, ChatProvider.LongestLine).Localized(),
            Buttons.Round("next", chat.sendButton).Named("Send"));
    }

    /// <summary>Turns the button to brass. A dot alone is easily missed by whoever looks at the cards.</summary>
    private static SceneObject Unread() => new("Unread") { Place.Fill(), Parts.Coat(Lit), Marks.Icon("chat", 28, Palette.Ink).At(Place.Centre(28, 28)), Marks.Dot() };

    private static Button Folder(ChatView chat) => new Button().Calls(chat, static chat => chat.Event_ToggleCollapsed());

    private static void SendAndGoOn(this ChatView chat)
    {
        chat.Event_SendChatMessage();
        chat.messageInput.BeginEditing();
    }

    /// <summary>An animator forgets its flags while its object is inactive.</summary>
    private sealed class FoldedAtFirst : Component, IOnActivated
    {
        [Authored]
        public ChatView Chat { get; init; } = null!;

        public void OnActivated() => Chat.Event_Collapse();
    }
}
