/*
 * Opens a prompt over the gallery and checks its whole life, from being found to giving the focus
 * back. The state behind it is noted first, then the prompt is shown, examined and ended, and the
 * noted state must return. Prompts without an input context of their own count as notices and must
 * leave focus and pointer to what lies behind.
 */
using ravirorade.match.tutorial;
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;
using zyv.core.input.context;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>What every template of a prompt has to do.</summary>
public abstract class TemplateTest : PromptSceneTest
{
    /// <summary>
    /// Runs after the setup of the base class, which has to open the gallery first.
    /// </summary>
    [SetUp]
    public void FurnishScene()
    {
        Tricks.Menus.Lobby.OfScene().EnterScene();
        Explanations.OfScene().EnterScene();
        Settle();
    }

    /// <summary>It is found, opens, lets keys reach its controls and no others, and closes.</summary>
    /// <param name="template">What it is filed under.</param>
    protected void ExpectToServe(IPrompt prompt, string template)
    {
        Host.SkipsAnimations = true;
        Press(Key.Tab, Key.Down);
        // Noted while the gallery still has the focus, for comparison during and after the prompt.
        var (behind, contextBehind) = (Selected!, ActiveContext);

        var display = Show(prompt, ModalScopes.Find().Modal);
        Settle();
        var shown = Open[^1];
        Assert.That(shown.Name, Does.StartWith(template));
        Assert.That(shown.GetAllBelow<Label>().Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty, "cut off");

        var isNotice = shown.Get<CreateInputContext>() is null;
        // Aims at the centre of the control that was selected before. A notice or a tutorial must
        // let the pointer through to it, and other prompts must catch it.
        var hit = RayCasters.Topmost(((RectangleTransform)behind.transform).ScreenArea.Centre).Target!;
        Assert.That(hit.transform.IsAtOrBelow(isNotice || prompt is TutorialPrompt ? behind.transform : shown.transform), "pointer");
        if (isNotice)
            Assert.That((Selected, ActiveContext), Is.EqualTo((behind, contextBehind)));
        else
            Assert.That(KeyWalk.Faults(Host, shown), Is.Empty);

        End(prompt);
        // Waits for the command that showed the prompt, as it completes only once the prompt has
        // ended.
        Host.RunUntil(() => display.Completed);
        Assert.That((shown.IsLive(), Selected, ActiveContext), Is.EqualTo((false, behind, contextBehind)));
    }

    /// <summary>
    /// A spinner is stopped by its owner and a dismissable prompt by a call. What is neither has to
    /// be answered with Enter, by the control that has the focus.
    /// </summary>
    private void End(IPrompt prompt)
    {
        if (prompt is Spinner spinner)
            spinner.Stop();
        else if (prompt is IDismissablePrompt dismissable)
            dismissable.Dismiss();
        else
            Host.Press(Key.Enter);
    }
}
