/*
 * Checks the calls to action that make a tutorial wait until the player previews a certain card.
 * GiveCardsTheirCalls adds to cards a and b one call for opening a preview and one for closing it,
 * both tied to the entity the view shows. Tests then toggle a Preview or send call steps, and
 * watch which calls are running or registered.
 */
using ravirorade.match.tutorial;
using ravirorade.wyl;
using Stage.Events;
using static Vesk.tutorialScripts.TutorialConstants;

namespace Tests;

public class CallsToActionTests : TutorialTest
{
    [SetUp]
    public void GiveCardsTheirCalls()
    {
        foreach (var card in (string[])["a", "b"])
        {
            var body = Card(card).gameObject;
            body.Add(new WylEntityCallToAction());
            body.Add(new StopEntityWylCallToAction { entityWyl = body.Add(new Preview()) });
        }
        Host.RunFrames(2);
    }

    [Test]
    public void The_lesson_waits_until_that_very_card_was_looked_at_and_put_away()
    {
        // Looking at b changes nothing. Opening a ends the first step, and closing it satisfies
        // both remaining steps at once, so the message completes.
        var message = Send(Step(CallToAction, 1, WylEntity, on: "a"), Step(CallToAction, 2, StopEntityWyl, on: "a"), Step(CallToAction, 3, StopEntityWyl, on: "a"));
        List<string> waitsFor = [];
        foreach (var card in (string[])["b", "a", "a"])
        {
            Card(card).Get<Preview>()!.Event_ToggleWylOnButtonPress();
            Host.RunFrames(6);
            waitsFor.Add($"{Tutorial.IsCallToActionRunning("WylEntity")} {Tutorial.IsCallToActionRunning("StopEntityWyl")} {message.Completed}");
        }

        Assert.That(waitsFor, Is.EqualTo(new[] { "True False False", "False True False", "False False True" }));
    }

    [Test]
    public void A_call_follows_its_view_to_another_entity_and_is_registered_only_while_enabled()
    {
        var (view, call) = (Card("a"), Card("a").Get<WylEntityCallToAction>()!);
        call.enabled = false;
        // A report of the entity must not register a call that is disabled.
        Report(Mirror["a"]);
        Assert.That(call.IsRegistered(), Is.False);
        call.enabled = true;
        Assert.That(call.IsRegistered());

        // The view of a now shows c, so its call has to be registered for c instead. The step for
        // a then finds nothing and logs the only error.
        view.Init(Mirror["c"], view.parent);
        Host.RunFrames(2);
        Send(Step(CallToAction, 1, WylEntity, on: "a"), Step(CallToAction, 2, WylEntity, on: "c"));

        Assert.That(call.WylAvailable, Is.False);
        Assert.That(Errors.Single(), Does.Contain($"WylEntity{Mirror["a"].EntityID}"));
    }

    [Test]
    public void The_old_view_of_a_card_does_not_take_the_new_ones_call_along()
    {
        // Both calls stand for the same entity. Disabling the older one must not remove the
        // registration that now belongs to the newer.
        var (old, successor) = (Card("a").Get<WylEntityCallToAction>()!, Card("a").gameObject.Add(new WylEntityCallToAction()));
        Host.RunFrames(2);

        old.enabled = false;

        Assert.That(successor.IsRegistered());
    }

    /// <summary>
    /// Shows nothing and only announces the beginning and end of a look. The ID is read at each
    /// announcement, so it follows the entity that the view currently shows.
    /// </summary>
    private sealed class Preview : BaseWyl
    {
        private string Id => $"{Get<marro.UnitView>()!.EntityId()}";

        protected override void initWyl(PointerEventData? eventData) => wylManager!.AnnounceBegin(Id);

        protected override void endWyl() => wylManager!.AnnounceEnd(Id);
    }
}
