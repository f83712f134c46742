using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using zyv.core.input;

namespace marro.match.hud;

/// <summary>A wide panel over the table, for the words of a scripted lesson.</summary>
public sealed class TutorialRenderer : Component, IOnStarted
{
    private const string Active = "active";

    /// <summary>In seconds, before and after the panel takes presses.</summary>
    private const float Breath = 0.025f;

    /// <summary>Its object is the panel. Each title is a trigger that gives it another look.</summary>
    [Authored] internal Animator wideanimator = null!;

    [Authored] internal Label widePromptText = null!;
    [Authored] internal CanvasGroup canvasGroup = null!;

    /// <summary>For so many seconds a new text can't be dismissed.</summary>
    [Authored] internal float blockForSeconds;

    private InputManager input = null!;
    private bool tutorialPromptComplete;

    public void OnStarted() => input = InputManager.Find();

    /// <summary>For the caller to run. Unless it is blocking, it ends when the player has dismissed the panel.</summary>
    /// <param name="blocking">The panel stays until <see cref="Close"/>, and the caller goes on.</param>
    public IEnumerator Show(string prompt, string title, bool blocking)
    {
        transform.MoveLast();
        wideanimator.gameObject.IsActive = true;
        wideanimator.SetBool(Active, true);
        wideanimator.SetTrigger(title);
        tutorialPromptComplete = false;
        canvasGroup.BlocksRays = false;
        widePromptText.Text = prompt.Replace("<b>", "<color=#008080ff><b>").Replace("</b>", "</b></color>");

        if (blockForSeconds > 0)
            yield return Wait.Seconds(blockForSeconds);
        canvasGroup.BlocksRays = true;
        if (!blocking)
        {
            while (!input.AnyPressStarted && !tutorialPromptComplete)
                yield return null;
            wideanimator.SetBool(Active, false);
        }
        yield return Wait.Seconds(Breath);
        canvasGroup.BlocksRays = false;
    }

    /// <summary>Returns at once. The panel is put away when it has wholly gone, unless another text comes before that.</summary>
    public void Close()
    {
        wideanimator.SetBool(Active, false);
        StartRoutine(PutAway());
    }

    /// <summary>The player has read it.</summary>
    public void TutorialPromptComplete() => tutorialPromptComplete = true;

    private IEnumerator PutAway()
    {
        while (wideanimator.gameObject.IsActiveInHierarchy && wideanimator.State != "TutorialPromptOff")
            yield return null;
        if (!wideanimator.GetBool(Active))
            wideanimator.gameObject.IsActive = false;
    }
}
