/*
 * Covers components that react when the data they watch changes. Most tests add an observer to the
 * shared View, bind it to an entity with Bind, then change the mirror and call Report to make it
 * update. The last test watches a service instead and queues its notifier by hand. Visible results
 * are label text, renderer state or the list of recorded calls.
 */
using marro;
using marro.match.hud;
using Stage;
using Stage.UI;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.match.data;

namespace Tests;

public sealed class ObserversTests : ObserverTest
{
    [Test]
    public void A_label_shows_an_attribute_once_it_has_a_value()
    {
        var label = new Label("none");
        View.gameObject.Add(new AttributeValueRenderer { label = label, format = "Level {0}", attributeKey = JYAttributes.Level.Key });
        Bind("a");
        // Binding an entity without the attribute leaves the old text alone.
        Assert.That(label.Text, Is.EqualTo("none"));

        var level = new MutableAttributes().GetAttribute(JYAttributes.Level);
        level.Value = 7;
        // The value is changed in the mirror first; the label follows on the report.
        Mirror["a"].ModifyAttribute(level);
        Report(Mirror["a"]);
        Assert.That(label.Text, Is.EqualTo("Level 7"));
    }

    [Test]
    public void A_name_is_written_once_the_entity_has_one()
    {
        var label = new Label("none");
        View.gameObject.Add(new NameRenderer { text = label });
        Bind("a");
        // Unlike the attribute label, this one is emptied when the entity has no name.
        Assert.That(label.Text, Is.Empty);

        Mirror["a"].ModifyAttribute(new MutableAttribute<LocalizableText>(CoreAttributes.Name.Key, new LocalizableText("Mira"), null, null));
        Report(Mirror["a"]);
        Assert.That(label.Text, Is.EqualTo("Mira"));
    }

    [Test]
    public void Parts_are_hidden_without_an_entity_and_for_a_frame_after_waking_unless_they_are_excluded()
    {
        // The face belongs to View itself and the other two to a child, so both levels are tested.
        var (face, shadow, texts) = (View.Get<Renderer>()!, new SpriteRenderer(), new CanvasGroup());
        View.gameObject.Add(new SceneObject { shadow, texts });
        View.gameObject.Add(new HideChildrenUntilDataObserver { excludeRenderers = [shadow] });
        Host.RunFrames();
        // Canvas groups are hidden through their alpha, renderers by being disabled, and the
        // excluded shadow keeps its state.
        Assert.That((face.enabled, texts.Alpha, shadow.enabled), Is.EqualTo((false, 0f, true)));

        Bind("a");
        // Binding shows the parts at once, with no frame in between.
        Assert.That((face.enabled, texts.Alpha), Is.EqualTo((true, 1f)));

        View.gameObject.IsActive = false;
        // Waking hides the face again although the entity is still bound; it returns after the
        // frames have run.
        View.gameObject.IsActive = true;
        Assert.That(face.enabled, Is.False);
        Host.RunFrames(2);
        Assert.That(face.enabled);
    }

    /// <summary>
    /// The notifier is queued once while disabled and once while enabled. With false, the disabled
    /// round adds no update, neither then nor later.
    /// </summary>
    [TestCase(true, "update, update")]
    [TestCase(false, "update")]
    public void The_observer_of_a_service_may_sit_out_while_it_is_disabled(bool updateWhenDisabled, string expected)
    {
        var observer = Managers.Add(new WatchingTheProvider(Happened) { updateWhenDisabled = updateWhenDisabled });
        Host.RunFrames();
        Assert.That(TakeHappened(), Is.EqualTo("start, update"));

        foreach (var enabled in new[] { false, true })
        {
            observer.enabled = enabled;
            Updates.Add(observer.Notifier);
            Host.RunFrames(2);
        }
        observer.DestroyNow();

        Assert.That(TakeHappened(), Is.EqualTo(expected));
        // A destroyed observer must leave nothing behind in the queue.
        Assert.That(Updates.OutputDirtyObservers(), Is.Empty);
    }

    private sealed class WatchingTheProvider(List<string> heard) : NotifiedObserver<EntitiesProvider>
    {
        protected override void start() => heard.Add("start");

        protected override void dirtyUpdate() => heard.Add("update");
    }
}
