/*
 * Sends tutorial steps as messages and checks which dialogs, highlights, hints and focuses remain.
 * Say and Highlight build steps on top of the inherited Step, and Send runs them as one command
 * and lets 1.2 seconds pass. Results are read from Dialogs, CardsWith, Units and Dimming, while
 * message.Completed tells whether a step still holds the command up. An ID ties a later hide step
 * to what it should end, so most tests turn on how IDs are shared or reused.
 */
using marro;
using ravirorade.match.tutorial;
using Stage;
using Vesk.attributes;
using Vesk.tutorialScripts;
using Vesk.utils.localization;
using static Vesk.tutorialScripts.TutorialConstants;

namespace Tests;

/// <summary>Driven as in a match: by the command of a message.</summary>
public class TutorialEffectsTests : TutorialTest
{
    [TestCase(7)]
    [TestCase(null)]
    public void A_dialog_holds_up_the_steps_after_it_until_it_is_dismissed_and_then_frees_its_id(int? id)
    {
        // The hint is not shown while the first dialog is open. Both dialogs use the same ID, so
        // the second can only appear if dismissing the first released it.
        var message = Send(Say("one", ClickToContinue, id), Step(ShowHint, 1, on: "a"), Say("two", ClickToContinue, id));
        Assert.That((Dialogs, CardsWith(), message.Completed), Is.EqualTo(("one", "", false)));

        Scenes.Find<TutorialPromptBehaviour>()!.Prompt.Dismiss();
        Host.RunSeconds(1);
        Assert.That((Dialogs, CardsWith()), Is.EqualTo(("two", "a")));
    }

    [Test]
    public void A_dialog_that_stays_holds_nothing_up_and_is_not_shown_twice([Values(TutorialConstants.Persistent, Goals)] string type)
    {
        var message = Send(Say("one", type, 3), Say("again", type, 3));
        Assert.That((Dialogs, message.Completed), Is.EqualTo(("one", true)));

        Send(Say("over it", ClickToContinue, 4));
        Assert.That(Dialogs, Is.EqualTo("one over it"));
        // Only the first hide finds a dialog; a missing ID and the unknown 9 leave "one" in place.
        Send(Hide(4), Hide(null), Hide(9));
        Assert.That(Dialogs, Is.EqualTo("one"));
        Send(Hide(3));
        Assert.That(Dialogs, Is.Empty);
    }

    [Test]
    public void Faulty_steps_are_passed_over_and_the_others_still_run()
    {
        // Seven faulty steps come before a valid hint on b. Four report an error; the step without
        // a kind, the unknown "Dance" and the halo on a without a description are skipped
        // silently.
        var message = Send(
            Say("lost", TutorialConstants.Persistent, null), Step(null), Step("Dance"), Step(CallToAction, 1, "Wave{0}", on: "a"),
            Step(VisualHighlight, 2, "Halo"), Step(VisualHighlight, 3, "Halo", on: "a"), Highlight(4, name: "nobody"), Step(ShowHint, on: "b"));

        Assert.That((Dialogs, Units.Count, CardsWith(), message.Completed), Is.EqualTo(("", 0, "b", true)));
        Assert.That(Errors, Is.EqualTo(new[]
        {
            "A Persistent tutorial prompt was requested without a tutorial ID! Text: lost",
            $"Attempted to trigger call to action Wave{Mirror["a"].EntityID} but couldn't because none is registered",
            "Attempted to show a tutorial highlight without sufficient context! ID: 2, Location: , Name: Halo",
            "Tried to show visual highlight on a temporary entity but couldn't find it: Target Entity Name nobody, FXName: Halo",
        }.Select(text => $"Error: {text}")));
    }

    /// <summary>
    /// All cases have c as subject, so c is used only when neither an ID nor a name is given.
    /// </summary>
    [TestCase("a", "b", "a")]
    [TestCase(null, "b", "b")]
    [TestCase(null, null, "c")]
    public void A_highlight_goes_by_id_before_name_before_subject(string? id, string? name, string shownOn)
    {
        Send(Highlight(1, id, name, subject: "c"));

        Assert.That(Scenes.Find<ObelRenderRoot>()!.transform.Position, Is.EqualTo(Card(shownOn).t.Position));
    }

    [Test]
    public void Of_a_dialog_and_an_effect_under_one_id_each_hide_takes_one()
    {
        // The dialog and the highlight share ID 1. The first hide takes the dialog and leaves the
        // highlight, which needs a second one.
        Send(Highlight(1, "a"), Say("look", TutorialConstants.Persistent, 1), Hide(1));
        Assert.That((Dialogs, Units.Count), Is.EqualTo(("", 1)));

        Assert.That((Send(Hide(1)).Completed, Units.Count), Is.EqualTo((true, 0)));
    }

    [Test]
    public void A_second_effect_under_one_id_ends_the_first()
    {
        // Three effects in turn take ID 1, so only the last survives. Its tag "Strong" replaces
        // the default hint, which is why no card shows "Hinted".
        Send(Highlight(1, "a"), Step(ShowHint, 1, on: "b"), Step(ShowHint, 1, on: "c").AddVFXTag("Strong"));
        Assert.That((Units.Count, CardsWith(), CardsWith("Strong")), Is.EqualTo((0, "", "c")));

        Send(Hide(1));
        Assert.That(CardsWith("Strong"), Is.Empty);
    }

    [Test]
    public void A_focus_lasts_until_its_own_step_is_hidden()
    {
        Send(Step(TutorialFocus, 1, "A"), Hide(2));
        Assert.That(Dimming, Is.EqualTo((0.5f, 0f)));

        // The focus on B has already replaced that on A, so hiding the older step 1 must not end
        // it.
        Send(Step(TutorialFocus, 2, "B"), Hide(1));
        Assert.That(Dimming, Is.EqualTo((0f, 0.5f)));

        Send(Hide(2));
        Assert.That(Dimming, Is.EqualTo((0f, 0f)));
    }

    [Test]
    public void Focuses_fade_into_one_another_and_one_that_is_cut_short_leaves_nothing_dim()
    {
        Send(Step(TutorialFocus, 1, "A"));
        // Asking again for the current focus, or for an unknown one, leaves A as it is.
        Focus.Focus("A");
        Focus.Focus("unknown");
        Host.RunSeconds(0.5f);
        Assert.That(Dimming, Is.EqualTo((0.5f, 0f)));

        Focus.Focus("B");
        Host.RunSeconds(0.5f);
        // Halfway through the change A has fallen from 0.5 to 0.25 and B has risen from 0 to 0.25;
        // the tolerance allows for the length of a frame.
        Assert.That(new[] { Dimming.A, Dimming.B }, Is.All.EqualTo(0.25f).Within(0.03f));

        // Interrupts the change while both layers are partly dim, so both have to be brought back
        // to 0.
        Focus.Unfocus();
        Host.RunSeconds(1.2f);
        Assert.That(Dimming, Is.EqualTo((0f, 0f)));
    }

    private TutorialAction Say(string key, string type, int? id)
    {
        var step = Step(Dialog, id);
        step.Has(CoreAttributes.DialogType, type).Has(CoreAttributes.GameText, new LocalizableText(key));
        return step;
    }

    private TutorialAction Highlight(int id, string? target = null, string? name = null, string? subject = null)
    {
        // A highlight is given a description because one without it is passed over, as the test of
        // faulty steps shows.
        var step = Step(VisualHighlight, id, "Halo", subject).AddDescription("unseen");
        if (target is not null)
            step.SetAttribute(CoreAttributes.TargetEntityID, Mirror[target].EntityID);
        if (name is not null)
            step.SetAttribute(CoreAttributes.TargetEntityName, name);
        return step;
    }
}
