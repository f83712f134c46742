using marro.src.account;
using Stage;
using Stage.Animation;
using Stage.UI;
using vorn.src.preferences;
using zyv.core;

namespace marro;

/// <summary>
/// The panel of its scene's chat, which is in sight only while there is somebody to talk to. It follows the newest line unless the
/// player has scrolled back, and while it is minimized it marks that there is something to read. Of a long chat it shows the end.
/// </summary>
public sealed class ChatView : Component, IOnActivated, IOnStarted, IEveryFrame, IOnDeactivated
{
    /// <summary>From here on the scroll bar is at its end.</summary>
    public const float SCROLL_END = 0.001f;

    /// <summary>All of them are laid out in the frame in which the panel opens.</summary>
    internal const int MostLines = 200;

    private static readonly ByteColour Black = new(0, 0, 0), Grey = new(128, 128, 128), White = new(255, 255, 255);

    /// <summary>Copied for each line, beside itself.</summary>
    [Authored] internal ChatMessageView messagePrototype = null!;

    [Authored] internal ScrollView lineList = null!;
    [Authored] internal ScrollBar scrollBar = null!;
    [Authored] internal TextField messageInput = null!;
    [Authored] internal Button sendButton = null!;
    [Authored] internal SceneObject? notificationPip;

    /// <summary>Has the flag <see cref="minimizeParam"/>.</summary>
    [Authored] internal Animator chatPanel = null!;

    [Authored] internal string minimizeParam = "Minimize";
    [Authored] internal ByteColour messageColor = Black;
    [Authored] internal ByteColour otherUserColor = Grey;
    [Authored] internal ByteColour thisUserColor = White;

    private readonly List<(ClientChatMessage? Line, ChatMessageView View)> chatMessages = [];
    private ChatProvider chatProvider = null!;
    private ulong cachedProviderVersion;
    private long lastViewedTimestamp;
    private bool panelCollapsed;
    private bool forceScrollToEnd;
    private int unheardLines;

    /// <summary>Where nobody keeps a line for later, it waits in its field.</summary>
    private bool CanSend => messageInput.Text != "" && chatProvider.TakesLines;

    /// <summary>A line comes back at once. Only if it doesn't, the player sees it wait.</summary>
    private int UnheardLinesToShow => chatProvider.Unheard.Count is > 0 and var count && (unheardLines > 0 || !chatProvider.IsInTouch) ? count : 0;

    private bool HasNewsFromOthers
    {
        get
        {
            var self = AccountUtils.GetLocalAccountID();
            var seen = Math.Max(lastViewedTimestamp, chatProvider.LastViewedTimestamp);
            return chatProvider.Messages.Any(line => line.Timestamp > seen && line.AccountID != self);
        }
    }

    [Authored]
    public WiredEvent onChatReceivedExpanded { get; } = new();

    [Authored]
    public WiredEvent onChatReceivedCollapsed { get; } = new();

    public void OnActivated()
    {
        panelCollapsed = chatPanel.GetBool(minimizeParam);
        forceScrollToEnd = true;
    }

    public void OnStarted()
    {
        chatProvider = Finder.FindOrThrow<ChatProvider>();
        lastViewedTimestamp = chatProvider.MostRecentTimestamp;
        messageInput.Text = chatProvider.Draft;
    }

    public void OnDeactivated() => chatProvider?.Draft = messageInput.Text;

    public void EveryFrame()
    {
        if (chatPanel.gameObject.IsActive != chatProvider.Initialized)
        {
            // While its object is inactive, an animator forgets its flags.
            chatPanel.gameObject.IsActive = chatProvider.Initialized;
            chatPanel.SetBool(minimizeParam, panelCollapsed);
            messageInput.Text = chatProvider.Draft;
        }
        if (!chatProvider.Initialized)
            return;

        if (chatProvider.TakeUnsaid() is { Length: > 0 } unsaid)
            messageInput.Text = $"{unsaid} {messageInput.Text}".TrimEnd();
        if (cachedProviderVersion != chatProvider.Version || unheardLines != UnheardLinesToShow)
            Event_UpdateChat();
        if (forceScrollToEnd && scrollBar.gameObject.IsActiveInHierarchy)
        {
            scrollBar.Value = 0;
            forceScrollToEnd = false;
        }
        sendButton.Interactable = CanSend;
    }

    public void Event_SendChatMessage()
    {
        if (!CanSend)
            return;
        chatProvider.AddChatMessage(messageInput.Text);
        messageInput.Text = "";
        forceScrollToEnd = true;
    }

    public void Event_UpdateChat()
    {
        (cachedProviderVersion, unheardLines) = (chatProvider.Version, UnheardLinesToShow);

        // While all lines are in view, the bar rests at its top.
        forceScrollToEnd |= scrollBar.Value <= SCROLL_END || scrollBar.Size >= 1;
        ShowLines();
        if (lastViewedTimestamp == chatProvider.MostRecentTimestamp || (panelCollapsed && !HasNewsFromOthers))
            return;
        if (panelCollapsed)
        {
            notificationPip.OrNone()?.IsActive = true;
            onChatReceivedCollapsed.Raise();
        }
        else
        {
            MarkAsRead();
            onChatReceivedExpanded.Raise();
        }
    }

    public void Event_ToggleCollapsed()
    {
        panelCollapsed = !panelCollapsed;
        chatPanel.SetBool(minimizeParam, panelCollapsed);
        if (panelCollapsed)
            return;
        forceScrollToEnd = true;
        Event_UpdateChat();
    }

    public void Event_Expand()
    {
        if (panelCollapsed)
            Event_ToggleCollapsed();
    }

    public void Event_Collapse()
    {
        if (!panelCollapsed)
            Event_ToggleCollapsed();
    }

    private void MarkAsRead()
    {
        lastViewedTimestamp = chatProvider.MostRecentTimestamp;
        chatProvider.StoreMostRecentTimestamp();
        notificationPip.OrNone()?.IsActive = false;
    }

    private void ShowLines()
    {
        var blocked = Prefs.BlockedAccountIDs.Get().Get();
        var lines = chatProvider.Messages.Where(line => line.AccountID is null || !blocked.Contains(line.AccountID))
            .OrderBy(line => line.Timestamp).Concat(chatProvider.Unheard.Take(unheardLines)).TakeLast(MostLines).ToList();

        // The oldest lines take their views along. If the texts moved up from view to view instead, each new line would lay out all anew.
        var oldest = lines.FirstOrDefault();
        var gone = Math.Max(chatMessages.FindIndex(shown => ReferenceEquals(shown.Line, oldest)), Math.Max(0, chatMessages.Count - lines.Count));
        if (chatMessages.ElementAtOrDefault(gone).View is { } staying && !forceScrollToEnd && scrollBar.gameObject.IsActiveInHierarchy)
            lineList.ChangeAround((RectangleTransform)staying.transform, () => Replace(gone, lines));
        else
            Replace(gone, lines);
    }

    private void Replace(int gone, List<ClientChatMessage> lines)
    {
        for (; gone > 0; gone--)
        {
            // It is destroyed only at the end of the frame, but must give up its room now.
            chatMessages[0].View.gameObject.IsActive = false;
            chatMessages[0].View.gameObject.Destroy();
            chatMessages.RemoveAt(0);
        }

        while (chatMessages.Count < lines.Count)
        {
            var view = messagePrototype.Copy(messagePrototype.transform.Parent);
            view.gameObject.IsActive = true;
            chatMessages.Add((null, view));
        }

        var self = AccountUtils.GetLocalAccountID();
        for (var i = 0; i < lines.Count; i++)
        {
            var (line, (shown, view)) = (lines[i], chatMessages[i]);
            if (ReferenceEquals(line, shown))
                continue;
            view.ConstructMessage(line, messageColor, line.AccountID == self ? thisUserColor : otherUserColor);
            chatMessages[i] = (line, view);
        }
    }
}
