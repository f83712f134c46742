/*
 * Tests the chain from an animation clip to an animator parameter: the clip calls FireEvents with
 * a name, the StringToEvent of that name runs its calls, and one of them toggles a
 * ToggleParameterBehaviour. It also covers names that match no entry or several.
 */
using Stage;
using Stage.Animation;
using zyv.core.animation;

namespace Tests;

public sealed class TriggeredEventsTests : StageTest
{
    [Test]
    public void A_copied_clip_fires_the_events_of_its_own_copy_which_switch_its_parameter()
    {
        var toggle = new ToggleParameterBehaviour { parameterName = "Open", startsActive = true };
        var shut = new StringToEvent { EventName = "Shut" };
        // The toggle is handed over as an argument, not captured by the lambda. The call made in a
        // copy has to reach the copy's toggle; if it still reached the template's, Open would stay
        // true there.
        shut.TriggeredEvent.Call(toggle, static toggle => toggle.Toggle());
        var clip = new Clip().At(1).Call<TriggeredEvents>(static events => events.FireEvents("Shut"));
        var template = new SceneObject
        {
            toggle,
            new TriggeredEvents { triggeredEvents = [shut] },
            new Animator { Controller = AnimatorController.Playing(clip).Bool("Open") },
        };

        var animator = template.Copy().Get<Animator>()!;
        // The clip fires at 1 second, so 0.5 shows the starting value and 1.5 the toggled one.
        Host.RunSeconds(0.5f);
        Assert.That(animator.GetBool("Open"));
        Host.RunSeconds(1);
        Assert.That(animator.GetBool("Open"), Is.False);
    }

    [Test]
    public void A_name_that_is_unknown_or_not_unique_fires_nothing()
    {
        var twice = new StringToEvent { EventName = "Twice" };
        twice.TriggeredEvent.Add(() => Happened.Add("fired"));
        // The same entry listed twice is enough to make its name ambiguous.
        var events = new TriggeredEvents { triggeredEvents = [twice, twice] };

        // Differs from the entry by case alone, and that is enough to be unknown.
        events.FireEvents("twice");

        Assert.That(Host.Logged.Single().Text, Is.EqualTo("No events found for trigger name: twice"));
        Assert.That(() => events.FireEvents("Twice"), Throws.InvalidOperationException);
        Assert.That(Happened, Is.Empty);
    }
}
