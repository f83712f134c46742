using marro;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Gallery;
using vorn.src.preferences;

namespace Tests;

/// <summary>The chat of the showpiece, where somebody repeats what the player says.</summary>
public sealed class ChatPanelTests : HeadlessTest
{
    private static ChatView InPanel => Scenes.FindAll<ChatView>().Single(chat => chat.notificationPip is null);

    private static ChatView Folded => Scenes.FindAll<ChatView>().Single(chat => chat.notificationPip is not null);

    private static string[] Lines(ChatView chat) => [.. chat.gameObject.GetAllBelow<ChatMessageView>().Select(line => line.messageField.Text)];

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
        Host.Type($"{trick}\nNo\n");
        Host.RunSeconds(2);

        Assert.That(Lines(InPanel)[^4..], Is.EqualTo([trick, "No", trick, "No"]));
        Assert.That(InPanel.gameObject.GetAllBelow<Label>().Sum(label => label.Layout.Icons.Count), Is.Zero);
        Assert.That((InPanel.messageInput.IsEditing, InPanel.messageInput.Text), Is.EqualTo((true, "")));
    }

    [Test]
    public void It_follows_the_newest_line_unless_the_player_has_scrolled_back()
    {
        Host.Type("1\n2\n3\n4\n5\n6\n");
        Host.RunSeconds(2);
        Assert.That(InPanel.scrollBar.Value, Is.LessThan(ChatView.SCROLL_END));

        InPanel.scrollBar.Value = 1;
        Host.Type("7\n");
        Host.RunSeconds(2);
        Assert.That(InPanel.scrollBar.Value, Is.GreaterThan(0.9f));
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

        Assert.That(Lines(InPanel).Select(line => line.Split(' ')[0]), Is.EqualTo(["With", "Peace"]));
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
