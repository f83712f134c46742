/*
 * Tests the gallery of controls: that a page at rest costs nothing, that no label is cut off at
 * several window sizes, and that a panel takes and gives back the input. Each test starts with a
 * freshly loaded gallery and reaches its page through TurnTo, which clicks the tab as a player
 * would. At the end, anything logged above the plain level fails the test.
 */
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks;
using Tricks.Gallery;

namespace Tests;

public class ControlGalleryTests
{
    /// <summary>
    /// The names of the tabs and of the pages alike: TurnTo puts them into both paths.
    /// </summary>
    private static readonly string[] Pages = ["Buttons", "Values", "Lists", "Surfaces", "Letters", "Icons"];

    private HeadlessHost host = null!;

    [SetUp]
    public void Open()
    {
        host = new HeadlessHost();
        Showpieces.Load("controls");
        host.RunFrames(2);
    }

    [TearDown]
    public void Close()
    {
        using (host)
            Assert.That(host.Logged.Where(entry => entry.Type != LogType.Log), Is.Empty);
    }

    [TestCaseSource(nameof(Pages))]
    public void Apart_from_its_spinners_a_resting_page_draws_and_allocates_nothing(string name)
    {
        // A spinner never comes to rest and would ask for a new picture all the time.
        foreach (var spinner in TurnTo(name).GetAllBelow<Animator>())
            spinner.enabled = false;
        host.RunSeconds(2);
        host.TakePicture();
        // Clears the wish left over from opening the page, so that the one read below comes from
        // the 60 measured frames alone.
        host.TakeWishToDraw();

        // Counts the bytes of this thread only, so allocations on others do not disturb the
        // result.
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.RunFrames(60);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;

        Assert.That((allocated, host.TakeWishToDraw()), Is.EqualTo((0L, false)));
    }

    [TestCase(1024, 640)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    public void No_words_are_cut_off(int width, int height)
    {
        (host.Screen.Width, host.Screen.Height) = (width, height);
        host.RunFrames(2);

        // Each page has to be open while its labels are read, so the query turns to it first and
        // then collects the cut texts.
        var cut = Pages.SelectMany(page =>
            TurnTo(page).GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text).ToList());

        Assert.That(cut, Is.Empty);
    }

    [Test]
    public void A_panel_comes_over_the_night_keeps_the_pointer_from_what_is_behind_and_goes()
    {
        var opener = TurnTo("Surfaces").transform.Find("Panel/Open a panel")!.gameObject;

        host.Click(opener);
        host.RunFrames(2);
        var dialog = Scenes.FindAt("Prompts/Settings")!.transform.Children.Single().gameObject;
        // Two frames after the click the panel is still fading in, so its alpha lies strictly
        // between 0 and 1.
        Assert.That(dialog.Get<CanvasGroup>()!.Alpha, Is.GreaterThan(0).And.LessThan(1));
        // A point in the corner, beside the panel: the dark layer has to catch the pointer there,
        // not the gallery.
        Assert.That(RayCasters.Topmost(new Vector2(1, 1)).Target?.Name, Is.EqualTo("Night"));

        host.RunSeconds(0.5f);
        host.Press(Key.Escape);
        // The panel fades out as well, so it may take up to half a second to go.
        host.RunUntil(() => !dialog.IsLive(), seconds: 0.5f);
        host.Press(Key.Tab);
        host.RunFrames(2);
        // The selection has to return to the button that opened the panel, so that a player with
        // keys goes on from there.
        Assert.That(EventSystem.Current!.Selected, Is.SameAs(opener));
        Assert.That(host.Heard.Select(sound => sound.Name), Is.SupersetOf(new[] { GameSounds.PanelOpen, GameSounds.PanelClose }));
    }

    /// <summary>
    /// Checks that the page really is active before handing it over; otherwise a test could pass on
    /// a hidden page.
    /// </summary>
    private SceneObject TurnTo(string page)
    {
        host.Click(Scenes.FindAt($"Gallery/Pages/Tabs/{page}")!);
        host.RunFrames(2);
        var shown = Scenes.FindAt($"Gallery/Pages/{page}")!;
        Assert.That(shown.IsActiveInHierarchy);
        return shown;
    }
}
