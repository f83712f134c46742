/*
 * Checks how the event system chooses its input module, how the selection moves between objects,
 * and that one bad handler does not silence the others. Small private components write their calls
 * to the shared Happened list. Taking that list empties it, so each expectation covers only what
 * came after the previous one.
 */
using Stage;
using Stage.Events;

namespace Tests;

public class EventSystemTests : StageTest
{
    [Test]
    public void The_first_module_that_wants_to_takes_over_and_processes_from_the_next_frame_on()
    {
        Module deaf = new("deaf", Happened) { Supported = false }, pad = new("pad", Happened), mouse = new("mouse", Happened);
        var events = new SceneObject("Events") { new EventSystem(), deaf, pad, mouse }.EnterScene();

        // No module wants to be active yet, so the first supported one is used. Switching takes up
        // the whole frame, and processing starts with the next.
        Assert.That(Frame(), Is.EqualTo("pad on"));
        Assert.That(Frame(), Is.EqualTo("pad processes"));
        deaf.Wants = mouse.Wants = true;
        // The first module wants to as well, but is passed over because it is not supported.
        Assert.That(Frame(), Is.EqualTo("pad off, mouse on"));
        Assert.That(Frame(), Is.EqualTo("mouse processes"));
        mouse.Wants = false;
        // Losing interest is not enough to be replaced: the active module stays until another one
        // wants to take over.
        Assert.That(Frame(), Is.EqualTo("mouse processes"));
        pad.Wants = mouse.Wants = true;
        // Both want to, and pad wins because it was added before mouse.
        Assert.That(Frame(), Is.EqualTo("mouse off, pad on"));
        // Six frames have run so far, and inactive modules are updated in each of them too.
        Assert.That(new[] { pad.Updates, mouse.Updates }, Has.All.EqualTo(6));

        pad.enabled = mouse.Wants = false;
        // A disabled module has to give way even though mouse does not want to take over.
        Assert.That(Frame(), Is.EqualTo("pad off, mouse on"));
        events.DestroyNow();
        Assert.That((TakeHappened(), EventSystem.Current), Is.EqualTo(("mouse off", (EventSystem?)null)));
    }

    [Test]
    public void A_handler_may_pass_the_selection_on()
    {
        var events = new SceneObject("Events").EnterScene().Add<EventSystem>();
        var (first, last) = (Chosen("first"), Chosen("last"));
        var between = Chosen("between", passesTo: last);
        events.Select(first);
        // Selecting what is already selected tells nobody, so "first selected" appears once.
        events.Select(first);
        // The object selects the last one from within its own OnSelected. That inner change is
        // complete, with "between left", before this call returns.
        events.Select(between);
        Assert.That(TakeHappened(), Is.EqualTo("first selected, first left, between selected, between left, last selected"));

        last.DestroyNow();
        // A destroyed object drops out of the selection without being told that it was left.
        Assert.That(events.Selected, Is.Null);
        events.Select(first);
        Assert.That(TakeHappened(), Is.EqualTo("first selected"));
    }

    [Test]
    public void A_handler_that_fails_or_removes_itself_keeps_nobody_else_from_hearing()
    {
        // The order matters: the failing component comes first, so the others are reached only if
        // sending goes on after it. The disabled one must stay silent, which leaves exactly one
        // line.
        var target = new SceneObject("target") { new Fragile(), new Choice(Happened, null) { enabled = false }, new Choice(Happened, null) };
        Send.Selected.To(target.EnterScene(), new EventData());
        Assert.That(TakeHappened(), Is.EqualTo("target selected"));
        Assert.That(Logged.Single(), Does.Contain("broken"));
    }

    private string Frame()
    {
        Host.RunFrames(1);
        return TakeHappened();
    }

    private SceneObject Chosen(string name, SceneObject? passesTo = null) => new SceneObject(name) { new Choice(Happened, passesTo) }.EnterScene();

    private sealed class Choice(List<string> happened, SceneObject? passesTo) : Component, IOnSelected, IOnDeselected
    {
        public void OnSelected(EventData cause)
        {
            happened.Add($"{Name} selected");
            if (passesTo is not null)
                EventSystem.Current!.Select(passesTo);
        }

        public void OnDeselected(EventData cause) => happened.Add($"{Name} left");
    }

    private sealed class Fragile : Component, IOnSelected
    {
        public void OnSelected(EventData cause)
        {
            // Removes itself before it throws, so the list of receivers changes while the event is
            // still being sent.
            DestroyNow();
            throw new InvalidOperationException("broken");
        }
    }

    private sealed class Module(string name, List<string> happened) : InputModule
    {
        /// <summary>
        /// Set by the tests to make the module ask for control or stop asking.
        /// </summary>
        public bool Wants { get; set; }
        public bool Supported { get; init; } = true;
        public int Updates { get; private set; }
        public override bool IsSupported => Supported;

        public override void UpdateModule() => Updates++;
        public override bool ShouldActivateModule() => Wants;
        public override void ActivateModule() => happened.Add($"{name} on");
        public override void DeactivateModule() => happened.Add($"{name} off");
        public override void Process() => happened.Add($"{name} processes");
    }
}
