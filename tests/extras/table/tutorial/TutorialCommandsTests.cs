/*
 * Checks the commands that a match script uses to show lessons, switch objects and wait for the
 * mouse. MakeHud registers the managers and enters a small panel into a scene before any command
 * runs. Play turns a message into its command through MessageCommands and executes it, and the
 * tests then let time pass and read the panel, the door or the command's Completed.
 */
using marro;
using marro.match.hud;
using Networking.eventtriggers.clientactions;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.UI;
using Vesk.json.events;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.input;
using zyv.core.match.commands;

namespace Tests.table.tutorial;

public sealed class TutorialCommandsTests : ClientTest
{
    private TutorialRenderer panel = null!;
    private SceneObject door = null!;

    [SetUp]
    public void MakeHud()
    {
        panel = new TutorialRenderer { wideanimator = new Animator(), widePromptText = new Label(""), canvasGroup = new CanvasGroup() };
        // Both names are relied on: the tests read "active", and Lesson passes "Wide" along with
        // its text.
        panel.wideanimator.Controller = new AnimatorController().Bool("active").Trigger("Wide");
        Managers.Add(new InputManager());
        Managers.Add(panel);
        Managers.Add(new SetObjectActiveController()).Register("Door", door = new SceneObject("Door").EnterScene());
        new SceneObject("Panel") { panel.wideanimator, panel.canvasGroup, new SceneObject { new Canvas(), panel.widePromptText } }.EnterScene();
        Host.RunFrames();
    }

    [Test]
    public void A_lesson_holds_the_match_until_it_is_dismissed_or_only_stays_and_one_without_words_closes_it([Values] bool blocking)
    {
        var command = Play(Lesson("Look here", blocking));
        Host.RunSeconds(0.5f);
        // Mind the flag: with true the command is already complete while the panel still shows,
        // and with false it stays open until TutorialPromptComplete.
        Assert.That((panel.widePromptText.Text, panel.wideanimator.GetBool("active"), command.Completed), Is.EqualTo(("Look here", true, blocking)));

        if (blocking)
            Assert.That(Play(Lesson(null, blocking: true)).Completed);
        else
            panel.TutorialPromptComplete();
        Host.RunSeconds(0.5f);
        Assert.That((panel.wideanimator.GetBool("active"), command.Completed), Is.EqualTo((false, true)));
    }

    [Test]
    public void A_script_switches_objects_and_effects_by_their_keys()
    {
        Managers.Add(new HighlightRenderer());
        Play(new SetObjectActive { id = "Door", active = false });
        // No highlight was registered under this key, and that must pass without an entry in the
        // log.
        Play(new ShowHighlightMessage { key = "Unknown", show = true });

        Assert.That((door.IsActive, Logged.Count()), Is.EqualTo((false, 0)));
    }

    [Test]
    public void The_wait_for_a_press_ends_when_that_starts()
    {
        var wait = new WaitForMouseCommand(new WaitForMouse());
        CommandUtil.Execute(wait);
        Host.RunFrames(3);
        Assert.That(wait.Completed, Is.False);

        // The button is held and not released, so the wait has to end on the press alone.
        Host.HoldMouse();
        Host.RunFrames();
        Assert.That(wait.Completed);
    }

    private static ShowPopup Lesson(string? text, bool blocking) =>
        new(text is null ? null : new LocalizableText(text), text is null ? null : new LocalizableText("Wide"), null, null, blocking, modal: false);

    /// <summary>
    /// Returns right after execution, so the command may still be running, as a caller can see from
    /// Completed.
    /// </summary>
    private static Command Play(ZYVEvent message)
    {
        var command = new MessageCommands(static _ => false).Create(message);
        CommandUtil.Execute(command);
        return command;
    }
}
