/*
 * Walks through the pages of the control gallery as a player would, by clicking their tabs, and
 * checks that they rest without work, cut off no words and open a panel properly. Open loads the
 * gallery anew before each test, and TurnTo returns the page it has made sure is visible.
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

public class ControlGalleryTests : HeadlessTest
{
    private static readonly string[] Pages = ["Buttons", "Values", "Lists", "Surfaces", "Letters", "Icons"];

    [SetUp]
    public void Open()
    {
        Showpieces.Load("controls");
        Host.RunFrames(2);
    }

    [TestCaseSource(nameof(Pages))]
    public void Apart_from_its_spinners_a_resting_page_draws_and_allocates_nothing(string name)
    {
        // Spinners never rest, so they are stopped before measuring.
        foreach (var spinner in TurnTo(name).GetAllBelow<Animator>())
            spinner.enabled = false;
        Host.RunSeconds(2);
        Host.TakePicture();
        // The answer is thrown away, so that the one asked for below concerns only the sixty
        // frames between.
        Host.TakeWishToDraw();

        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.RunFrames(60);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;

        Assert.That((allocated, Host.TakeWishToDraw()), Is.EqualTo((0L, false)));
    }

    [TestCase(1024, 640)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    public void No_words_are_cut_off(int width, int height)
    {
        (Host.Screen.Width, Host.Screen.Height) = (width, height);
        Host.RunFrames(2);

        // The query is lazy: the pages are turned only while the assertion goes through it.
        var cut = Pages.SelectMany(page =>
            TurnTo(page).GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text).ToList());

        Assert.That(cut, Is.Empty);
    }

    [Test]
    public void A_panel_comes_over_the_night_keeps_the_pointer_from_what_is_behind_and_goes()
    {
        var opener = TurnTo("Surfaces").transform.Find("Panel/Open a panel")!.gameObject;

        Host.Click(opener);
        Host.RunFrames(2);
        var dialog = Scenes.FindAt("Prompts/Settings")!.transform.Children.Single().gameObject;
        // The panel is still fading in, yet the night must already catch the pointer in the far
        // corner.
        Assert.That(dialog.Get<CanvasGroup>()!.Alpha, Is.GreaterThan(0).And.LessThan(1));
        Assert.That(RayCasters.Topmost(new Vector2(1, 1)).Target?.Name, Is.EqualTo("Night"));

        Host.RunSeconds(0.5f);
        Host.Press(Key.Escape);
        Host.RunUntil(() => !dialog.IsLive(), seconds: 0.5f);
        // After the panel has gone, Tab has to lead back to the button that opened it, not to the
        // start of the page.
        Host.Press(Key.Tab);
        Host.RunFrames(2);
        Assert.That(EventSystem.Current!.Selected, Is.SameAs(opener));
        Assert.That(Host.Heard.Select(sound => sound.Name), Is.SupersetOf(new[] { GameSounds.PanelOpen, GameSounds.PanelClose }));
    }

    private SceneObject TurnTo(string page)
    {
        Host.Click(Scenes.FindAt($"Gallery/Pages/Tabs/{page}")!);
        Host.RunFrames(2);
        var shown = Scenes.FindAt($"Gallery/Pages/{page}")!;
        Assert.That(shown.IsActiveInHierarchy);
        return shown;
    }
}
