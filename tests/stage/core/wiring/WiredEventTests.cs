/*
 * Checks events whose calls survive copying. Call ties an operation to a target component and
 * hands it that target as an argument, so a copy can put its own component in its place. Add takes
 * ordinary listeners, which copies don't get and RemoveAll takes away; Raise runs both.
 * NeighbourCall holds no target but finds one by type on the object it is given.
 */
using Stage;

namespace Tests.Wiring;

public sealed class WiredEventTests : StageTest
{
    [Test]
    public void In_a_copy_a_wire_leads_to_the_copied_target()
    {
        var tray = new Tray();
        var button = new Button();
        button.OnClick.Call(tray, static tray => tray.Select(2));
        button.OnText.Call(tray, static (tray, text) => tray.Text = text);
        button.OnClick.Add(() => Happened.Add("listener"));
        var dialog = new SceneObject { tray, new SceneObject { button } };

        var copy = dialog.Copy();
        // Only the copy's events are raised, so a wire still leading to the original would show in
        // its tray.
        copy.GetBelow<Button>()!.OnClick.Raise();
        copy.GetBelow<Button>()!.OnText.Raise("hello");
        Assert.Multiple(() =>
        {
            Assert.That((tray.Selected, tray.Text), Is.EqualTo((0, "")));
            Assert.That((copy.Get<Tray>()!.Selected, copy.Get<Tray>()!.Text), Is.EqualTo((2, "hello")));
            Assert.That(Happened, Is.Empty, "listeners added in code stay with the original");
        });
    }

    [Test]
    public void Removing_all_leaves_the_wires()
    {
        var tray = new Tray();
        var clicked = new WiredEvent().Call(tray, 5, static (tray, index) => tray.Select(index));
        clicked.Add(() => Happened.Add("listener"));
        clicked.Raise();
        clicked.RemoveAll();
        clicked.Raise();
        // Two raises of 5 give 10, while the listener was there only for the first.
        Assert.That(tray.Selected, Is.EqualTo(10));
        Assert.That(TakeHappened(), Is.EqualTo("listener"));
    }

    [Test]
    public void An_operation_that_captures_something_is_refused()
    {
        var index = 3;
        // What a lambda captures can't be exchanged in a copy as the target argument can, so it is
        // refused when it is wired and not only when it is raised.
        Assert.That(() => new WiredEvent().Call(new Tray(), tray => tray.Select(index)),
            Throws.ArgumentException.With.Message.Contains("static"));
    }

    [Test]
    public void A_failing_wire_keeps_nobody_else_from_being_called()
    {
        // The failing wire comes first, so the diary is reached only if the exception is caught
        // wire by wire. It is logged under the name of the target.
        var clicked = new WiredEvent()
            .Call(new Tray(), static _ => throw new InvalidOperationException("Stuck."))
            .Call(new Diary(Happened, "diary"), static diary => diary.OnStarted());
        clicked.Raise();
        Assert.That(TakeHappened(), Is.EqualTo("diary started"));
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: Tray: InvalidOperationException: Stuck." }));
    }

    [Test]
    public void Shared_data_reaches_the_component_beside_it()
    {
        var call = NeighbourCall.To<Tray>(static tray => tray.Select(1));
        var first = new SceneObject { new Tray() };
        var second = new SceneObject { new Tray() };
        call.Run(second);
        Assert.That((first.Get<Tray>()!.Selected, second.Get<Tray>()!.Selected), Is.EqualTo((0, 1)));
    }

    private sealed class Tray : Component
    {
        public int Selected { get; private set; }

        public string Text { get; set; } = "";

        /// <summary>
        /// Adds instead of replacing, so that a wire called twice shows in the sum.
        /// </summary>
        public void Select(int index) => Selected += index;
    }

    private sealed class Button : Component
    {
        [Authored]
        public WiredEvent OnClick { get; } = new();

        [Authored]
        public WiredEvent<string> OnText { get; } = new();
    }
}
