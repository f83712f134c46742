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
    private static readonly PanelLook Paper = Paints.Inked(Paints.Paper, 14, 2);

    /// <summary>A part of a panel, in whatever size it is given.</summary>
    /// <param name="title">Its key. It should say who else reads the chat.</param>
    /// <param name="hint">The key of what stands in the empty field, and should say so too.</param>
    public static SceneObject Build(string title = "chat.title", string hint = "chat.hint")
    {
        var chat = new ChatView { chatPanel = new Animator { Controller = Motions.Chat } };
        return new SceneObject("Chat") { new RectangleTransform(), chat, new SceneObject("Panel") { Place.Fill(), chat.chatPanel, Sheet(chat, title, hint).With(new CanvasGroup { Alpha = 0 }) } }.Sized(468, 300);
    }

    public static SceneObject AtTable() => Folding().At(Place.TopRight(20, 20, 48, 48));

    /// <summary>A round button for the table's upper right corner, from which the chat unfolds. It tells of lines that wait there.</summary>
    public static SceneObject Folding()
    {
        var chat = new ChatView { chatPanel = new Animator { Controller = Motions.Chat }, notificationPip = Marks.Dot() };
        var toggle = new Button().Calls(chat, static chat => chat.Event_ToggleCollapsed());
        chat.notificationPip.IsActive = false;
        var sheet = Sheet(chat, "chat.title", "chat.hint");

        // Whoever unfolds it wants to write. Keys typed into no field would play a card.
        chat.messageInput.gameObject.Add(new SetSelectedOnEnable());
        return new SceneObject("Chat")
        {
            new RectangleTransform(), chat,
            new SceneObject("Panel")
            {
                Place.Fill(), chat.chatPanel, new FoldedAtFirst { Chat = chat },
                Buttons.RoundOnTable("chat", toggle).Named("Chat").At(Place.Fill()).With(chat.notificationPip),
                // Inactive from the start, or its field would take the keys before the chat is folded.
                new SceneObject("Sheet", active: false)
                {
                    Place.TopRight(0, 80, 316, 400).WithPivot(1, 1), new CanvasGroup { Alpha = 0 }, new Panel(Surfaces.Panel), sheet.At(Place.Fill(26)),
                },
            },
        }.Sized(48, 48);
    }

    private static SceneObject Sheet(ChatView chat, string title, string hint)
    {
        chat.messageInput = new TextField();
        chat.messageInput.onSubmit.Call(chat, static chat => chat.SendAndGoOn());
        chat.sendButton = new Button().Calls(chat, static chat => chat.Event_SendChatMessage());
        chat.messagePrototype = ChatLine.Build();
        var list = Lists.Scrolling(chat.messagePrototype.gameObject).Its(out ScrollView view).Its(out chat.scrollBar);
        view.Content!.Get<VerticalLayout>()!.Spacing = 8;

        // The lines do nothing when pressed, so keys scroll by the bar.
        chat.scrollBar.Navigation = new Navigation(NavigationMode.Horizontal);
        return new SceneObject("Sheet")
        {
            Place.Fill(),
            Texts.Heading(title, "chat").Localized().At(Place.AlongTop(36)),
            new SceneObject("Paper") { Place.Fill(0, 44, 0, 56), Parts.Coat(Paper), list.At(Place.Fill(8, 10, 4, 10)) },
            Fields.OneLine(hint, chat.messageInput).Localized().At(Place.AlongBottom(44, right: 56)),
            Buttons.Round("next", chat.sendButton).Named("Send").At(Place.BottomRight(0, 0, 44, 44)),
        };
    }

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
