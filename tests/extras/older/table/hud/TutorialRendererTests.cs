/*
 * Checks the tutorial panel, which shows a lesson and closes on a click or by a call. MakePanel
 * puts the renderer on an active object above an inactive panel and sets a blocking time of 2
 * seconds. Show returns the running command, so a test can tell the end of the lesson from the
 * closing of the panel.
 */
using marro.match.hud;
using Stage;
using Stage.Animation;
using Stage.Drawing;
using Stage.UI;
using zyv.core.commands;
using zyv.core.input;

namespace Tests.older.table.hud;

public sealed class TutorialRendererTests : ClientTest
{
    private TutorialRenderer panel = null!;

    private bool IsOpen => panel.wideanimator.GetBool("active");

    [SetUp]
    public void MakePanel()
    {
        Managers.Add(new InputManager());
        panel = new TutorialRenderer { wideanimator = new Animator(), widePromptText = new Label(""), canvasGroup = new CanvasGroup(), blockForSeconds = 2 };
        panel.wideanimator.Controller = new AnimatorController().Bool("active").Trigger("Wide");
        new SceneObject("Lesson") { panel, new SceneObject("Panel", active: false) { panel.wideanimator, panel.canvasGroup, panel.widePromptText } }.EnterScene();
        Host.RunFrames();
    }

    [Test]
    public void A_lesson_can_be_dismissed_once_there_was_time_to_read_it()
    {
        var lesson = Show("Take <b>few</b> tricks", blocking: false);
        // Bold parts of the prompt are wrapped in a colour as well, and keep their own tags inside
        // it.
        Assert.That(panel.widePromptText.Text, Is.EqualTo("Take <color=#008080ff><b>few</b></color> tricks"));

        // This click falls within the blocking time and must be dropped, not remembered: the panel
        // is still open 2 seconds later, and it takes the second click to close it.
        Click();
        Host.RunSeconds(2);
        Assert.That((IsOpen, panel.canvasGroup.BlocksRays), Is.EqualTo((true, true)));

        Click();
        Host.RunFrames(5);
        Assert.That((IsOpen, panel.canvasGroup.BlocksRays, lesson.Completed), Is.EqualTo((false, false, true)));
    }

    [Test]
    public void A_script_goes_on_below_a_panel_that_it_closes_itself()
    {
        var lesson = Show("Look here", blocking: true);
        Host.RunSeconds(3);
        // With blocking set, the command ends without a click but leaves the panel open, so the
        // script has to call Close itself.
        Assert.That((lesson.Completed, IsOpen), Is.EqualTo((true, true)));

        panel.Close();
        Assert.That(IsOpen, Is.False);
    }

    private void Click()
    {
        Host.HoldMouse();
        Host.ReleaseMouse();
    }

    private Command Show(string prompt, bool blocking)
    {
        var lesson = panel.Show(prompt, "Wide", blocking).AsCommand();
        CommandUtil.Execute(lesson);
        return lesson;
    }
}
