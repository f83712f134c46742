/*
 * Checks how prompt behaviours carry data between a prompt and its widgets. The text field and
 * spinner tests build their own scene objects and call Initialize directly. The back button and
 * animator tests set up a named view, pass a prompt to Show and look for the widget below
 * Prompter. The hardware back test needs no prompt at all, only canvases with different sorting
 * orders.
 */
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class PromptBehaviourTests : PromptTest
{
    [Test]
    public void A_field_begins_with_the_prompts_text_and_answers_only_with_a_valid_one()
    {
        var field = new TextField { Placeholder = new Label() };
        var behaviour = new TextPromptBehaviour { textInputField = field };
        new SceneObject("Name") { field, field.Placeholder, behaviour };
        List<bool> validity = [];
        behaviour.OnEnteredTextValidityChange.Add(validity.Add);
        // The rule, next to last, is null, yet an empty text is still reported as invalid.
        var prompt = new DismissableTextPrompt(null, null, null, "Your name", null, null, "Mira");

        behaviour.Initialize(prompt);
        Assert.That((field.Text, field.Placeholder.Text), Is.EqualTo(("Mira", "Your name")));

        // Validity is true for "Mira" at the start, false for "" and true for "Corvin". Resolved
        // is checked before each entry, so the second round proves that the empty attempt left the
        // prompt open.
        foreach (var typed in (string[])["", "Corvin"])
        {
            Assert.That(prompt.Resolved, Is.False);
            field.Text = typed;
            behaviour.Event_AttemptResolveWithEnteredText();
        }
        Assert.That(validity, Is.EqualTo([true, false, true]));
        Assert.That(prompt.Result, Is.EqualTo("Corvin"));
    }

    /// <summary>
    /// Null and empty count alike as no words, and either the message or the title is enough.
    /// </summary>
    [TestCase(null, null, false)]
    [TestCase(null, "Title", true)]
    [TestCase("Message", "", true)]
    [TestCase("", "", false)]
    public void A_spinner_tells_whether_it_has_words(string? message, string? title, bool hasWords)
    {
        var (behaviour, told) = (new SpinnerPromptBehaviour(), new List<bool>());
        behaviour.onTextShown.Add(told.Add);
        behaviour.Initialize(new Spinner(message, title));
        Assert.That(told, Is.EqualTo([hasWords]));
    }

    [Test]
    public void The_way_back_follows_the_prompt([Values] bool hides)
    {
        var back = new SceneObject("Back") { new Button() };
        Animated("Wizard", new BackButtonPromptBehaviour { backButton = back, hideWhenNoBack = hides }).Add(back);
        var wizard = new Wizard();
        Show(wizard);
        var button = Prompter.GetBelow<Button>()!;

        Host.RunFrames(1);
        // While Page is 0 the button is unusable in both cases; hideWhenNoBack decides only
        // whether its object is also switched off.
        Assert.That((button.IsUsable, button.gameObject.IsActive), Is.EqualTo((false, !hides)));
        // Nothing announces the new page, so the behaviour has to ask CanBack again by itself.
        wizard.Page = 1;
        Host.RunFrames(1);
        Assert.That(button.IsUsable);
    }

    [Test]
    public void A_flow_drives_an_animator_through_the_prompts_data_which_then_rest()
    {
        var controller = new AnimatorController().Bool("Lit").State("Rest").State("Shaken").Go("Rest", "Shaken", When.Triggered("Shake"));
        Template("Signalled", new Animator { Controller = controller }, new AnimationSignalReceiver());
        var signals = new AnimationSignalData();
        // Set before Show, so the animator must also take over values older than itself.
        signals.SetBool("Lit", true);
        Show(new FlavoredDismissablePrompt(new DataComposition(signals), "Signalled"));
        var animator = Prompter.GetBelow<Animator>()!;
        Host.RunFrames(1);
        Assert.That(animator.GetBool("Lit"));

        signals.SetBool("Lit", false);
        signals.SetTrigger("Shake");
        Host.RunFrames(3);
        // Noted once the trigger has done its work: a version that still rose over the next three
        // frames would mean that the data is written to without end.
        var version = signals.Version;
        Host.RunFrames(3);
        Assert.That((animator.GetBool("Lit"), animator.State, signals.Version), Is.EqualTo((false, "Shaken", version)));
    }

    [Test]
    public void The_back_key_reaches_only_the_topmost_prompt_and_then_the_next()
    {
        List<int> fired = [];
        // Created in neither rising nor falling order, so that 30, 20, 10 can come only from the
        // sorting order.
        foreach (var order in (int[])[10, 30, 20])
        {
            var events = new SceneObject("Prompt") { new Canvas { SortingOrder = order } }.EnterScene().Add<PromptHardwareBackEvents>();
            events.onHardwareBack.Add(() => fired.Add(order));
            // Destroying the prompt that answered makes the next one topmost for the following
            // press.
            events.onHardwareBack.Add(events.gameObject.Destroy);
        }

        for (var press = 0; press < 3; press++)
        {
            Host.Press(Key.Escape);
            Host.RunFrames(2);
        }
        Assert.That(fired, Is.EqualTo([30, 20, 10]));
    }

    private sealed class Wizard : DismissablePrompt, IDynamicBackPrompt
    {
        public int Page { get; set; }

        public bool CanBack() => Page > 0;
    }
}
