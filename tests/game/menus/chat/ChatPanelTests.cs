/*
 * Checks the chat in the scene that ChatGallery.Build makes, where two ChatViews show the messages
 * of one ChatProvider: one lies open in a panel, the other is folded behind a button. Open builds
 * the scene before each test. Lines come in as typed input, which is echoed within two seconds, or
 * through Say, which hands them straight to the provider. The tests run the host for a while
 * before they read texts, marks and scroll values.
 */
using lobbychat.data;
using marro;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Gallery;
using Vesk.utils.ids;
using vorn.src.preferences;

namespace Tests;

/// <summary>The chat of the showpiece, where somebody repeats what the player says.</summary>
public sealed class ChatPanelTests : HeadlessTest
{
    /// <summary>
    /// The pip tells the two views apart. Single throws if the scene holds none or several of a
    /// kind.
    /// </summary>
    private static ChatView InPanel => Scenes.FindAll<ChatView>().Single(chat => chat.notificationPip is null);

    private static ChatView Folded => Scenes.FindAll<ChatView>().Single(chat => chat.notificationPip is not null);

    private static string[] Lines(ChatView chat) => [.. chat.gameObject.GetAllBelow<ChatMessageView>().Select(line => line.messageField.Text)];

    /// <summary>
    /// Without a timestamp the line takes that of the newest message, so that it does not count as
    /// an old one.
    /// </summary>
    private static void Say(string words, AccountID? speaker = null, long? timestamp = null) => Scenes.Find<ChatProvider>()!.ChatMessageAdded(new ChatMessage
    {
        AccountID = speaker ?? new AccountID(), ScreenName = "Corvin+1234", Message = words, Timestamp = timestamp ?? Scenes.Find<ChatProvider>()!.MostRecentTimestamp,
    });

    [SetUp]
    public void Open()
    {
        OpenScene("chat", ChatGallery.Build);
        Host.RunSeconds(0.5f);
    }

    [Test]
    public void Lines_are_sent_by_keys_alone_come_back_as_typed_and_leave_the_player_writing()
    {
        Assert.That(InPanel.sendButton.Interactable, Is.False);
        const string trick = "<b>Hi</b> <sprite name=\"Bells\">";
        // Each line break sends what stands before it. Nothing is clicked first, so the field must
        // have the focus once the scene is open.
        Host.Type($"{trick}\nNo\n");
        Host.RunSeconds(2);

        // Both lines are sent before the first echo arrives, hence this order.
        Assert.That(Lines(InPanel)[^4..], Is.EqualTo([trick, "No", trick, "No"]));
        Assert.That(InPanel.gameObject.GetAllBelow<Label>().Sum(label => label.Layout.Icons.Count), Is.Zero);
        Assert.That((InPanel.messageInput.IsEditing, InPanel.messageInput.Text), Is.EqualTo((true, "")));
    }

    [Test]
    public void It_follows_the_newest_line_unless_the_player_has_scrolled_back_and_says_nothing()
    {
        Host.Type("1\n2\n3\n4\n5\n6\n");
        Host.RunSeconds(2);
        // The scroll value is 0 at the newest line and 1 at the far end; anything below SCROLL_END
        // passes for the newest line.
        Assert.That(InPanel.scrollBar.Value, Is.LessThan(ChatView.SCROLL_END));

        InPanel.scrollBar.Value = 1;
        Say("7");
        Host.RunSeconds(1);
        Assert.That(InPanel.scrollBar.Value, Is.GreaterThan(0.9f));

        Host.Type("8\n");
        Host.RunSeconds(1);
        Assert.That(InPanel.scrollBar.Value, Is.LessThan(ChatView.SCROLL_END));
    }

    [Test]
    public void Folded_it_marks_new_lines_until_they_have_been_seen()
    {
        var (button, mark) = (Folded.GetBelow<Button>()!.gameObject, Folded.notificationPip!);
        Assert.That(mark.IsActive);

        Host.Click(button);
        Host.RunSeconds(0.5f);
        Assert.That((mark.IsActive, Folded.scrollBar.Value), Is.EqualTo((false, 0f)));

        Host.Click(button);
        Host.RunSeconds(0.5f);
        Assert.That(mark.IsActive, Is.False);
        Host.Click(InPanel.messageInput.gameObject);
        Host.Type("Hello\n");
        // Half a second is too short for the echo, so "Hello" is still the last line, and a line
        // of the player's own sets no mark. The echo does, within the next two seconds.
        Host.RunSeconds(0.5f);
        Assert.That((Lines(InPanel)[^1], mark.IsActive), Is.EqualTo(("Hello", false)));
        Host.RunSeconds(2);
        Assert.That(mark.IsActive);
    }

    [Test]
    public void Whoever_is_blocked_is_not_read()
    {
        Prefs.BlockedAccountIDs.Add(Scenes.Find<ChatProvider>()!.Messages[0].AccountID!);
        Host.Type("Peace\n");
        Host.RunSeconds(2);

        // The echo speaks with the account just blocked, so "Peace" stands here once, not twice.
        Assert.That(Lines(InPanel).Select(line => line.Split(' ')[0]), Is.EqualTo(["With", "Peace"]));
    }

    [Test]
    public void Of_a_long_chat_it_shows_the_newest_lines_that_the_player_may_read()
    {
        var blocked = new AccountID();
        Prefs.BlockedAccountIDs.Add(blocked);
        // A blocked line follows each readable one. If the limit counted blocked lines too, half
        // of the expected ones would be missing.
        for (var line = 0; line < ChatView.MostLines; line++)
        {
            Say($"{line}");
            Say("Blocked", blocked);
        }
        Host.RunFrames(2);
        Assert.That(Lines(InPanel), Is.EqualTo(Enumerable.Range(0, ChatView.MostLines).Select(line => $"{line}")));

        Say("Late", timestamp: 1);
        Say("New");
        Host.RunFrames(2);
        Assert.That(Lines(InPanel), Is.EqualTo(Enumerable.Range(1, ChatView.MostLines - 1).Select(line => $"{line}").Append("New")));
    }

    [Test]
    public void A_new_line_moves_nobody_who_reads_an_older_one_and_sets_no_other_anew()
    {
        // Fills the view to its limit, so that further lines push out old ones above the line
        // being read.
        for (var line = 0; line < ChatView.MostLines; line++)
            Say($"{line}");
        Host.RunSeconds(0.5f);
        InPanel.scrollBar.Value = 0.5f;
        Host.RunSeconds(0.5f);
        var read = InPanel.gameObject.GetAllBelow<ChatMessageView>().Single(line => line.messageField.Text == "100").messageField;
        var place = read.Rectangle.ScreenArea.Top;

        for (var line = 0; line < 10; line++)
        {
            Say("A line that is longer than those before, and so takes more room in the panel than they have left.");
            Host.RunFrames(2);
        }

        Assert.That(read.Rectangle.ScreenArea.Top, Is.EqualTo(place).Within(1));
        // The same label still holds "100", so it has not been reused for another line.
        Assert.That(read.Text, Is.EqualTo("100"));
    }

    [Explicit("Leaves artifacts/pictures/chat-*.png, to be looked at.")]
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void Its_pictures(int width, int height)
    {
        (Host.Screen.Width, Host.Screen.Height) = (width, height);
        Save("new");
        Host.Click(InPanel.messageInput.gameObject);
        Host.Type("A line with <b>markup</b> in it\nAnd another\nAnd a third one\n");
        Host.Click(Folded.GetBelow<Button>()!.gameObject);
        Host.RunSeconds(3);
        Save("open");
        Host.Clipboard.Text = string.Concat(Enumerable.Repeat("A line without end. ", 100));
        Host.Press(Key.Control, Key.V);
        Save("full");

        void Save(string name) => Pictures.Keep($"chat-{name}-{width}", Host);
    }
}
