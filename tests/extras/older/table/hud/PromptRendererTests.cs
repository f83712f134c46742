/*
 * Checks the strip that shows a prompt with its buttons during a match. LayTable builds it with an
 * inactive look on top of the table from the base class. The tests then show and hide prompts, let
 * host time pass for the animations and compare what the Strip property reads off the labels.
 */
using marro.match.hud;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.utils.ids;
using vorn.src.match.sequences.marroCommands;
using zyv.core;
using zyv.core.commands;

namespace Tests.older.table.hud;

public sealed class PromptRendererTests : SequenceTest
{
    private PromptRenderer strip = null!;

    /// <summary>
    /// Gives the visible state as one string: empty when the look is inactive, and the confirming
    /// text in brackets while the button box is active. The cancel button does not appear in it.
    /// </summary>
    private string Strip => !strip.animator.gameObject.IsActive ? ""
        : strip.buttonBox.IsActive ? $"{strip.promptText.Text} [{strip.okButtonText.Text}]" : strip.promptText.Text;

    [SetUp]
    public void LayTable()
    {
        Lay("Hand: a, Trick:");
        strip = new PromptRenderer
        {
            animator = new Animator { Controller = new AnimatorController().Bool("active").Bool("OnScreen") },
            promptText = new Label(""), okButton = new Button(), okButtonText = new Label(""), cancelButton = new Button(), cancelButtonText = new Label(""),
        };
        strip.buttonBox = new SceneObject("Buttons")
        {
            new SceneObject { strip.okButton, new SceneObject { strip.okButtonText } },
            new SceneObject { strip.cancelButton, new SceneObject { strip.cancelButtonText } },
        };
        new SceneObject("Strip", Finder.TAG)
        {
            strip, new SceneObject("Look", active: false) { strip.animator, new SceneObject { strip.promptText }, strip.buttonBox },
        }.EnterScene();
        Host.RunFrames(2);
    }

    [Test]
    public void It_goes_before_anything_else_happens_in_a_turn()
    {
        Show("Choose a card", "Done");
        // A null cancel text must switch that button off, while the box stays up for the other
        // one.
        Assert.That((Strip, strip.cancelButton!.gameObject.IsActive), Is.EqualTo(("Choose a card [Done]", false)));

        Start(new StartTurnSequence(SequenceID.Empty, "StartTurn", Commands("child")));
        // The sequence has started, but its child must wait until the strip has gone; half a
        // second later both have come about.
        Assert.That(Happened, Is.Empty);
        Host.RunSeconds(0.5f);
        Assert.That((Strip, TakeHappened()), Is.EqualTo(("", "child")));
    }

    [Test]
    public void A_new_prompt_wins_over_the_hiding_of_the_last_one()
    {
        // Calls the strip directly, because the helper would wait 0.8 seconds. Here the hiding has
        // to overlap a prompt that has just been asked for, and must not take it away.
        strip.Show("First", null, null);
        CommandUtil.Execute(strip.Hide().AsCommand());
        Host.RunSeconds(0.5f);
        Assert.That(Strip, Is.EqualTo("First"));

        CommandUtil.Execute(strip.Hide().AsCommand());
        Show("Second", null, null);
        Assert.That(Strip, Is.EqualTo("Second"));
    }

    [Test]
    public void A_script_can_take_the_buttons_away_from_the_next_prompt_on()
    {
        Show("First", "Done");
        strip.SetEnabled(false);
        // Switching the buttons off leaves the present prompt as it is and takes effect with the
        // next Show.
        Assert.That(Strip, Is.EqualTo("First [Done]"));
        Show("Second", "Done");
        Assert.That(Strip, Is.EqualTo("Second"));
    }

    [Test]
    public void A_press_is_heard_once_and_not_while_the_strip_goes()
    {
        Show("Play it?", "Yes");
        strip.OnClicked.Add(() => Happened.Add($"{strip.Accepted}"));
        strip.OkClicked();
        // The second press must not reach the listener, or more than one "True" would be noted.
        strip.OkClicked();
        Assert.That(TakeHappened(), Is.EqualTo("True"));

        CommandUtil.Execute(strip.Hide().AsCommand());
        strip.OkClicked();
        // Accepted was true after the first press, so hiding has to clear it and the press during
        // the hiding must not set it again.
        Assert.That(strip.Accepted, Is.False);
    }

    private void Show(string prompt, string? ok, string? cancel = null)
    {
        strip.Show(prompt, ok, cancel);
        Host.RunSeconds(0.8f);
    }
}
