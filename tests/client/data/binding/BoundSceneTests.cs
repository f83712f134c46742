/*
 * Builds a small screen with bound labels and a list, then checks which texts stand on it at the
 * end of each frame. OpenScreen starts a routine that adds one line to drawn per frame, and the
 * tests change models or add rows and compare those lines. At runs an action at a chosen moment of
 * the frame, with the help of the small components at the end, to show that a new row gets its own
 * texts in time wherever it is made.
 */
using System.Collections;
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.data;

namespace Tests;

/// <summary>A screen as the client builds them all: a title, and a list whose rows are copies of a template, each with its own data.</summary>
public sealed class BoundSceneTests : StageTest
{
    private const string Placeholder = "Lorem";

    private readonly List<string> drawn = [];
    private BasicName title = null!;
    private Friends friends = null!;
    private SubscriptionProvider screen = null!;

    /// <summary>
    /// The bare Values attribute makes a test case of each member. A new member ends up with Late
    /// in At unless it gets a branch there.
    /// </summary>
    public enum Moment { EveryFrame, Routine, BeforeSubscribers, AfterSubscribers, Destruction, Layout, EndOfFrame }

    [SetUp]
    public void OpenScreen()
    {
        var row = new SceneObject("Row") { Place.Centre(200, 30), new SceneObject { new Label(Placeholder), new NameLabel() } }.Add<SubscriptionProvider>();
        var template = new SceneObject("Friends")
        {
            new SceneObject("Title") { new Label(Placeholder), new NameLabel() },
            new SceneObject("List") { new VerticalLayout(), new Rows { Template = row } },
        }.Add<SubscriptionProvider>();
        var canvas = new SceneObject { new Canvas() }.EnterScene();

        (title, friends) = (new BasicName("Friends"), new Friends(Friend("Ada"), Friend("Bo")));
        screen = template.InstantiateWithDataComposition(canvas.transform, new DataComposition(title, friends));
        // NUnit by default shares one fixture object among its tests, so lines of an earlier test
        // may still be here.
        drawn.Clear();
        screen.StartRoutine(NoteWhatIsDrawn());
        // Gives the first line, "Friends Ada Bo", before any test changes something.
        Host.RunFrames(1);
    }

    [Test]
    public void Labels_and_lists_follow_their_models_within_the_frame()
    {
        title.SetName("Online");
        friends.List[1].GetOne<BasicName>().SetName("Bob");
        Host.RunFrames(1);
        friends.List.Insert(0, Friend("Cy"));
        Host.RunFrames(1);
        // Cy was inserted at 0, so index 1 is Ada.
        friends.List.RemoveAt(1);
        Host.RunFrames(1);
        screen.Data = new DataComposition(new BasicName("Blocked"), new Friends(Friend("Eve")));
        Host.RunFrames(1);

        Assert.That(drawn, Is.EqualTo(new[] { "Friends Ada Bo", "Online Ada Bob", "Online Cy Ada Bob", "Online Cy Bob", "Blocked Eve" }));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_new_row_is_never_drawn_with_the_texts_of_its_template([Values] Moment moment)
    {
        var rows = screen.GetBelow<Rows>()!;
        // Adds the row behind the model's back. The list does not see a change, so it does not
        // rebuild its children and wipe Cy.
        At(moment, () => rows.Template.InstantiateWithDataComposition(rows.transform, Friend("Cy")));

        Host.RunFrames(3);

        Assert.That(drawn, Has.None.Contains(Placeholder));
        Assert.That(drawn[^1], Is.EqualTo("Friends Ada Bo Cy"));
    }

    private static DataComposition Friend(string name) => new(new BasicName(name));

    private void At(Moment moment, Action action)
    {
        var place = new SceneObject { Place.Centre(0, 0) }.EnterScene();
        switch (moment)
        {
            case Moment.Routine or Moment.EndOfFrame:
                // A wait of null resumes in the next frame's turn for routines.
                screen.StartRoutine(After(moment == Moment.Routine ? null : Wait.EndOfFrame));
                break;
            case Moment.Destruction:
                place.Add(new WhenDestroyed(action)).Destroy();
                break;
            // The place starts with no size, so fitting it to this label must resize it, which
            // calls WhenResized during layout.
            case Moment.Layout:
                place.Add(new Label("Wider than nothing"));
                place.Add(new ContentFitter { Width = Fit.Preferred });
                place.Add(new WhenResized(action));
                break;
            default:
                // The three classes have no common type that the compiler would pick by itself, so
                // Add is told to take Once.
                place.Add<Once>(moment switch { Moment.EveryFrame => new InFrame(action), Moment.BeforeSubscribers => new Early(action), _ => new Late(action) });
                break;
        }

        IEnumerator After(object? wait)
        {
            yield return wait;
            action();
        }
    }

    private IEnumerator NoteWhatIsDrawn()
    {
        while (true)
        {
            // Waits first and notes afterwards, so each line holds what the frame ended with, not
            // what it began with.
            yield return Wait.EndOfFrame;
            drawn.Add(string.Join(' ', screen.gameObject.GetAllBelow<Label>().Select(label => label.Text)));
        }
    }

    private sealed class Friends(params DataComposition[] friends) : VersionedDataComponent
    {
        public VersionedList<DataComposition> List { get; } = new(friends);

        /// <summary>
        /// Adding the list's version lets an insertion or removal count as a change of this
        /// component, whose own version does not move.
        /// </summary>
        public override ulong Version => base.Version + List.Version;
    }

    private sealed class NameLabel : VersionedSubscriber<NameLookup>
    {
        protected override void dirtyUpdate() => Get<Label>()!.Text = Model.Name!;
    }

    private sealed class Rows : VersionedSubscriber<Friends>
    {
        [Authored]
        public SubscriptionProvider Template { get; set; } = null!;

        /// <summary>
        /// Rebuilds all rows from the model, so rows added by other means last until the next
        /// change of the list.
        /// </summary>
        protected override void dirtyUpdate()
        {
            transform.DestroyAllChildren();
            foreach (var item in Model.List)
                Template.InstantiateWithDataComposition(transform, item);
        }
    }

    private abstract class Once(Action? action) : Component
    {
        /// <summary>
        /// Takes the action out before calling it, so it runs once although the frame hooks call
        /// Run in every frame.
        /// </summary>
        protected void Run() => Interlocked.Exchange(ref action, null)?.Invoke();
    }

    private sealed class InFrame(Action action) : Once(action), IEveryFrame
    {
        public void EveryFrame() => Run();
    }

    [LateStep(LateStep.Camera)]
    private sealed class Early(Action action) : Once(action), IAfterEveryFrame
    {
        public void AfterEveryFrame() => Run();
    }

    [LateStep(LateStep.Sweeps)]
    private sealed class Late(Action action) : Once(action), IAfterEveryFrame
    {
        public void AfterEveryFrame() => Run();
    }

    private sealed class WhenDestroyed(Action action) : Once(action), IOnDestroyed
    {
        public void OnDestroyed() => Run();
    }

    private sealed class WhenResized(Action action) : Once(action), IOnResized
    {
        public void OnResized() => Run();
    }
}
