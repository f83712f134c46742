using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using vorn.src.preferences;
using zyv.core.commands;

namespace marro.match.hud;

/// <summary>The strip at the table that tells the player what to do, with up to two buttons. Each turn begins by hiding it.</summary>
public sealed class PromptRenderer : Component, IOnStarted
{
    /// <summary>In seconds, both to come and to go.</summary>
    public const float PromptAnimTime = 0.3f;

    private const string Active = "active";

    /// <summary>Its object is the strip as the player sees it.</summary>
    [Authored] internal Animator animator = null!;

    [Authored] internal Label promptText = null!;
    [Authored] internal SceneObject buttonBox = null!;
    [Authored] internal Button okButton = null!;
    [Authored] internal Label okButtonText = null!;
    [Authored] internal Button? cancelButton;
    [Authored] internal Label? cancelButtonText;

    private bool runningShow;
    private bool runningHide;
    private bool isEnabled = true;

    /// <summary>Either button was pressed. Who listens hears one press at most.</summary>
    [Authored]
    public WiredEvent OnClicked { get; } = new();

    public bool Accepted { get; private set; }

    public bool Cancelled { get; private set; }

    public void OnStarted()
    {
        promptText.Text = "";
        ShowPrompts(Prefs.ShowPrompts);
    }

    public void ShowPrompts(bool isOn) => animator.SetBool("OnScreen", isOn);

    /// <summary>Returns at once. A button without a text is left out.</summary>
    public void Show(string prompt, string? okText, string? cancelText) => CommandUtil.Execute(show(prompt, okText, cancelText));

    /// <summary>For the caller to run. It does nothing while the strip is on its way in.</summary>
    public IEnumerator Hide()
    {
        if (runningShow)
            yield break;

        runningHide = true;
        try
        {
            OnClicked.RemoveAll();
            ResetClicks();
            animator.SetBool(Active, false);
            for (var passed = 0f; !Clock.HasReached(PromptAnimTime, passed); passed += Clock.FrameTime)
            {
                yield return null;
                if (!this.IsLive())
                    yield break;
            }
            animator.gameObject.IsActive = false;
        }
        finally
        {
            runningHide = false;
        }
    }

    public void OkClicked() => Click(() => Accepted = true);

    public void CancelClicked() => Click(() => Cancelled = true);

    public void ResetClicks() => (Accepted, Cancelled) = (false, false);

    /// <summary>Whether there are buttons at all, from the next showing on.</summary>
    public void SetEnabled(bool isE) => isEnabled = isE;

    public void SetOKEnabled(bool isE) => okButton.Interactable = isE;

    private IEnumerator show(string prompt, string? okText, string? cancelText)
    {
        while (runningHide)
            yield return null;
        if (!this.IsLive())
            yield break;

        runningShow = true;
        OnClicked.RemoveAll();
        promptText.Text = prompt;
        buttonBox.IsActive = isEnabled && (okText ?? cancelText) is not null;
        if (isEnabled)
        {
            Offer(okButton, okButtonText, okText);
            Offer(cancelButton, cancelButtonText, cancelText);
        }
        animator.gameObject.IsActive = true;
        animator.SetBool(Active, true);

        yield return Stage.Wait.Seconds(PromptAnimTime);
        if (!this.IsLive())
            yield break;
        runningShow = false;
        ShowPrompts(true);
    }

    private static void Offer(Button? button, Label? caption, string? text)
    {
        button?.gameObject.IsActive = text is not null;
        if (text is not null)
            caption?.Text = text;
    }

    private void Click(Action take)
    {
        runningShow = false;
        if (runningHide)
            return;
        take();
        OnClicked.Raise();
        OnClicked.RemoveAll();
    }
}
