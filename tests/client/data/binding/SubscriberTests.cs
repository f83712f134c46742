/*
 * Checks when subscribers and views draw, and in which order their hooks run. MakeProvider sets up
 * a provider with the name Ada; Started adds a Watcher to it and clears the notes of its start, so
 * a test sees just what follows. Changes take two paths: a changed model is noticed when a frame
 * runs, while a new composition is delivered inside the setter of Data. Watcher and View write
 * each hook call to the shared list Happened.
 */
using Stage;
using zyv.core.data;

namespace Tests;

public sealed class SubscriberTests : StageTest
{
    private BasicName name = null!;
    private SubscriptionProvider provider = null!;

    [SetUp]
    public void MakeProvider()
    {
        name = new BasicName("Ada");
        provider = new SubscriptionProvider { Data = new DataComposition(name) };
        new SceneObject("Screen") { provider }.EnterScene();
    }

    [Test]
    public void A_subscriber_starts_and_then_gets_the_data_of_the_nearest_provider()
    {
        var row = provider.gameObject.Add(new SceneObject("Row") { new SubscriptionProvider { Data = new(new BasicName("Bo")) } });
        row.Add(new SceneObject("Title") { new Watcher(Happened) });

        Host.RunFrames(3);

        // The row's provider is nearer than the screen's, so Ada is not drawn. Three frames bring
        // one drawing, as the model does not change after it.
        Assert.That(TakeHappened(), Is.EqualTo("start, data, model, draw Bo"));
    }

    [Test]
    public void All_changes_of_a_frame_are_drawn_once()
    {
        Started();

        name.SetName("Bo");
        // The routine resumes in the next frame before the subscribers look, so Bo is replaced by
        // Cy without having been drawn.
        provider.StartRoutine(RenameInNextFrame());
        Host.RunFrames(3);

        Assert.That(TakeHappened(), Is.EqualTo("draw Cy"));

        System.Collections.IEnumerator RenameInNextFrame()
        {
            yield return null;
            name.SetName("Cy");
        }
    }

    /// <summary>
    /// The same object brings nothing. A clone with the same part brings data and a drawing but no
    /// model, an empty composition brings data alone, and null is refused with a message. A new
    /// part brings all three.
    /// </summary>
    [Test]
    public void What_a_new_composition_brings_about_depends_on_its_part()
    {
        Started();

        provider.Data = provider.Data;
        Assert.That(TakeHappened(), Is.Empty);
        provider.Data = provider.Data!.ShallowClone();
        Assert.That(TakeHappened(), Is.EqualTo("data, draw Ada"));
        provider.Data = new DataComposition();
        Assert.That(TakeHappened(), Is.EqualTo("data"));
        provider.Data = null;
        Assert.That((TakeHappened(), Logged.Single().EndsWith("SubscriptionProvider.Data set to null!")), Is.EqualTo(("", true)));
        provider.Data = new DataComposition(new BasicName("Bo"));
        Assert.That(TakeHappened(), Is.EqualTo("data, model, draw Bo"));
    }

    [Test]
    public void A_disabled_subscriber_takes_compositions_but_polls_only_when_it_is_back()
    {
        var watcher = Started();

        watcher.enabled = false;
        name.SetName("Bo");
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("disable"));

        watcher.enabled = true;
        Host.RunFrames(2);
        watcher.enabled = false;
        // No frame follows, so the disabled watcher gets this composition straight from the
        // setter, unlike the rename above, which waited until it was enabled.
        provider.Data = new DataComposition(new BasicName("Cy"));
        Assert.That(TakeHappened(), Is.EqualTo("draw Bo, disable, data, model, draw Cy"));
    }

    [Test]
    public void One_that_keeps_failing_holds_up_nobody()
    {
        Started().AfterDrawing = () => throw new InvalidOperationException("Broken");
        // Runs a frame in which the failing watcher has nothing to draw, so this adds no message.
        var later = Started();

        name.SetName("Bo");
        Host.RunFrames(1);
        Assert.That(later.Shown, Is.EqualTo("Bo"));

        provider.Data = new DataComposition(new BasicName("Cy"));
        Assert.That(later.Shown, Is.EqualTo("Cy"));
        // One failure comes from the frame after the rename and one from the new composition.
        Assert.That(Logged, Has.Exactly(2).Items.And.All.EndsWith("Broken"));
    }

    [Test]
    public void One_may_destroy_others_in_the_middle_of_a_delivery()
    {
        var (first, second, third, last) = (Started(), Started(), Started(), Started());
        // Runs while Bo is being delivered: first has had its turn and third has not. So third
        // keeps Ada, and last must still be reached.
        second.AfterDrawing = () =>
        {
            first.DestroyNow();
            third.DestroyNow();
        };

        provider.Data = new DataComposition(new BasicName("Bo"));

        Assert.That((third.Shown, last.Shown), Is.EqualTo(("Ada", "Bo")));
        Assert.That(Logged, Is.Empty);
    }

    /// <summary>
    /// After HandleApplicationQuit, destroying the watcher calls neither of its two closing hooks.
    /// </summary>
    [TestCase(false, "disable, destroy")]
    [TestCase(true, "")]
    public void Nothing_is_tidied_up_once_the_program_ends(bool quitting, string expected)
    {
        var watcher = Started();
        if (quitting)
            watcher.HandleApplicationQuit();

        watcher.DestroyNow();

        Assert.That(TakeHappened(), Is.EqualTo(expected));
    }

    [Test]
    public void Without_a_provider_the_start_fails()
    {
        new SceneObject("Stray") { new Watcher(Happened) }.EnterScene();

        Host.RunFrames(2);

        // Two frames and a single message show that the failed start is not tried again.
        Assert.That(Logged.Single(), Does.EndWith("Subscriber of type Watcher on Stray found no provider."));
        Assert.That(Happened, Is.Empty);
    }

    [Test]
    public void A_view_draws_in_its_own_frame_and_at_once_when_it_comes_back()
    {
        var view = provider.gameObject.Add(new View(Happened) { Model = name });
        Assert.That(Happened, Is.Empty);
        Host.RunFrames(2);

        // The field is replaced as well, so that the later SetName reaches the model that the view
        // now holds.
        view.Model = name = new BasicName("Bo");
        Host.RunFrames(1);
        view.enabled = false;
        name.SetName("Cy");
        // No frame runs after this, so Cy has to be drawn while the view is being enabled.
        view.enabled = true;

        Assert.That(TakeHappened(), Is.EqualTo("Ada, Bo, Cy"));
    }

    /// <summary>
    /// Runs a frame and empties Happened, which all watchers share, so call it before the change
    /// that a test is about.
    /// </summary>
    private Watcher Started()
    {
        var watcher = provider.gameObject.Add(new Watcher(Happened));
        Host.RunFrames(1);
        Happened.Clear();
        return watcher;
    }

    private sealed class Watcher(List<string> happened) : VersionedSubscriber<NameLookup>
    {
        public string? Shown { get; private set; }
        public Action? AfterDrawing { get; set; }

        protected override void start() => happened.Add("start");
        protected override void dataChanged() => happened.Add("data");
        protected override void modelChanged() => happened.Add("model");
        protected override void onDestroy() => happened.Add("destroy");

        protected override void onDisable()
        {
            base.onDisable();
            happened.Add("disable");
        }

        protected override void dirtyUpdate()
        {
            Shown = Model.Name;
            happened.Add($"draw {Shown}");
            // Comes last, so a drawing is already noted and Shown is set when the action throws or
            // destroys others.
            AfterDrawing?.Invoke();
        }
    }

    private sealed class View(List<string> happened) : VersionedView<NameLookup>
    {
        protected override void dirtyUpdate() => happened.Add(Model!.Name!);
    }
}
