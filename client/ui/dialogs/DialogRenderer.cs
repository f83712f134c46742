using System.Collections;
using marro;
using ravirorade.menu.data;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.data;

namespace vorn.src.menus;

/// <summary>
/// A screen that lies ready in its scene, and shows and hides itself through an animator. New questions and menus are prompts
/// instead. Its own object stays active and carries <see cref="Finder.TAG"/>; the animator belongs on a child.
/// </summary>
public partial class DialogRenderer : Component, IOnDestroyed
{
    /// <summary>The flag by which the animator of a dialog or an indicator shows it.</summary>
    internal const string VisibleParameter = "Visible";

    private const string HiddenState = "Hidden";

    // Weak, or it would keep the scene of its dialog in memory.
    private static readonly WeakReference<DialogRenderer?> top = new(null);

    [Authored]
    protected internal Animator animator = null!;

    private int showings;

    /// <summary>What <see cref="Top"/> named when this one opened over it.</summary>
    private DialogRenderer? beneath;

    static DialogRenderer() => Host.Made += static () => Top = null;

    /// <summary>
    /// The one that was shown last, unless it was pushed. When it goes, the one that it lay over takes its place. Without any, it
    /// may be hidden by now.
    /// </summary>
    public static DialogRenderer? Top
    {
        get => top.TryGetTarget(out var dialog) ? dialog.OrNone() : null;
        set => top.SetTarget(value);
    }

    /// <summary>From a frame after it began to show until it has wholly gone.</summary>
    public bool Visible => model is { IsShowing: true };

    protected DialogRendererViewModel? model { get; private set; }

    private bool IsOnStage => animator.IsLive() && animator.gameObject.IsActiveInHierarchy;

    public static bool IsOpen<T>() where T : DialogRenderer => Finder.FindOrThrow<T>().Visible;

    /// <summary>An override yields this as one of its steps.</summary>
    public virtual IEnumerator Show()
    {
        var how = arrival;
        arrival = Arrival.Plain;
        showings++;
        transform.MoveLast();
        do
        {
            animator.gameObject.IsActive = true;
            yield return null;
            if (!animator.IsLive())
                yield break;
        }
        while (!animator.gameObject.IsActive);

        GetViewModel().IsShowing = true;
        animator.SetBool(VisibleParameter, true);
        if (how != Arrival.Pushed)
        {
            if (Top != this)
                beneath = Top;
            Top = this;
        }
        if (how == Arrival.Plain)
            isModal = false;
        yield return show();
    }

    public virtual IEnumerator ShowOnStack() => Finder.TryFind<DialogRendererStack>()?.ShowOnStack(this) ?? Show();

    /// <summary>Returns at once.</summary>
    public virtual void Hide() => StartRoutine(Finder.TryFind<DialogRendererStack>()?.HideOnStack(this) ?? HideAndWait());

    /// <summary>Ends when it is hidden, or when it is shown again before that.</summary>
    public virtual IEnumerator HideAndWait()
    {
        var showing = showings;
        animator.SetBool(VisibleParameter, false);
        // Or whoever goes on from the top would leave that one open behind the next.
        (var screen, beneath) = (beneath.OrNone(), null);
        if (Top == this && screen is { Visible: true })
            Top = screen;
        if (IsOnStage)
        {
            while (IsOnStage && animator.State != HiddenState)
            {
                yield return null;
                if (showings != showing)
                    yield break;
            }
            animator.OrNone()?.gameObject.IsActive = false;
        }
        model?.IsShowing = false;
    }

    /// <summary>For one that has just been pushed or gone to: until it begins to show, it counts as hidden.</summary>
    public IEnumerator WaitUntilSeen()
    {
        while (!Visible && this.IsLive())
            yield return null;
        yield return WaitUntilHidden();
    }

    public IEnumerator WaitUntilHidden()
    {
        while (Visible && this.IsLive())
            yield return null;
    }

    /// <summary>Only the look: it still counts as <see cref="Visible"/>.</summary>
    public virtual void ToggleVisibility(bool visible) => animator.SetBool(VisibleParameter, visible);

    /// <summary>Made at first need, and then published by the <see cref="ManagedDataProvider"/> beside the dialog, if there is one.</summary>
    public DialogRendererViewModel GetViewModel()
    {
        configureData();
        return model!;
    }

    public virtual void OnDestroyed() => ReleaseClicks();

    /// <summary>The place to add further parts to the composition of <see cref="model"/>.</summary>
    protected virtual void addDataToModel() { }

    /// <summary>The last step of <see cref="Show"/>.</summary>
    protected virtual IEnumerator show()
    {
        yield break;
    }

    protected void republish() => Get<ManagedDataProvider>()?.Data = model?.Composition;

    private void configureData()
    {
        if (model is not null)
            return;
        model = new DataComposition().Add(new DialogRendererViewModel());
        addDataToModel();
        republish();
    }
}

/// <summary>The scene's home, where going back ends when nothing else is left.</summary>
public class DefaultDialogRenderer : DialogRenderer;
