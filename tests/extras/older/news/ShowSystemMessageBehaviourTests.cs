/*
 * Serves a message file from a local server and checks the banner that comes of it. The network is
 * made to look reachable and the address preference set before the banner enters the scene. The
 * cases run from a proper message to text that is no JSON, and the unusable ones must leave the
 * banner hidden without anything being logged.
 */
using Services;
using Stage;
using Stage.UI;
using vorn.src.menus;
using vorn.src.preferences;

namespace Tests.Older;

public sealed class ShowSystemMessageBehaviourTests : ClientTest
{
    /// <param name="banner">With "!" if it is urgent; none while it is hidden.</param>
    [TestCase("""{"message":{"en_US":"Hello","de_DE":"Hallo"},"urgency":"none","date":1700000000000}""", "11/14/2023 : Hello")]
    [TestCase("""{"message":{"en_US":"Hello"},"urgency":"severe","date":1700000000000}""", "!11/14/2023 : Hello")]
    [TestCase("""{"message":{"en_US":"Hello"},"urgency":"Severe","date":1700000000000}""", "11/14/2023 : Hello")]
    [TestCase("""{"message":{"de_DE":"Hallo"},"urgency":"severe","date":1700000000000}""", null)]
    [TestCase("""{"message":{"en_US":"Hello"},"date":9223372036854775807}""", null)]
    [TestCase("<html>", null)]
    [TestCase("", null)]
    public void The_banner_shows_what_the_file_says_in_the_players_language(string file, string? banner)
    {
        using var server = new LocalServer(visit => visit.Answer(200, file));
        Host.WatchNetwork();
        Host.Network.Pretended = Reachability.LocalNetwork;
        Prefs.VersionURL.SetWithoutSave(server.Url + "/");
        var (behaviour, label) = Open();
        Host.RunUntil(() => server.Visits.Count > 0);
        // A hidden banner gives no sign to wait for, so the answer gets half a second to be read.
        Host.RunSeconds(0.5f);

        Assert.That(server.Visits[0].Target, Does.Match(@"^/motd/motd\.json\?\d{13}$"));
        // The date is in milliseconds since 1970: 1700000000000 falls on 14 November 2023. Urgency
        // is compared with its case, so "Severe" gets no mark. A message without the English text,
        // or with a date too large to convert, gives null.
        Assert.That(behaviour.messageBox.IsActive ? (behaviour.urgencyContainer.IsActive ? "!" : "") + label.Text : null, Is.EqualTo(banner));
        // The label starts 400 wide and is narrowed to the 300 given as urgentLabelWidth when the
        // mark is shown.
        Assert.That(label.Rectangle.Width, Is.EqualTo(behaviour.urgencyContainer.IsActive ? 300 : 400));
        Assert.That(Logged, Is.Empty);
    }

    private static (ShowSystemMessageBehaviour, Label) Open()
    {
        var (label, mark) = (new Label(), new SceneObject("Mark"));
        var box = new SceneObject("Box") { new SceneObject("Words") { Place.Centre(400, 30), label }, mark };
        var banner = new ShowSystemMessageBehaviour { messageBox = box, messageLabel = label, urgencyContainer = mark, urgentLabelX = 50, urgentLabelWidth = 300 };
        new SceneObject("Banner") { new Canvas(), banner, box }.EnterScene();
        return (banner, label);
    }
}
