using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.menus;

/// <summary>Marks a dialog that going back passes over, such as a message or the login form.</summary>
public interface IInterstitial;

// The ways from one dialog to another: forwards, on to what the player had asked for, and back. All return at once.
public partial class DialogRenderer
{
    // Links may lead in a circle.
    private const int MostSkips = 100;

    /// <summary>What <see cref="IInterstitial"/> says of a class, for one dialog.</summary>
    [Authored] internal bool isInterstitial;

    [Authored] internal bool canBack = true;

    private DialogRenderer? continueTo;
    private Action? postContinue;
    private bool blockingClicks;
    private Arrival arrival;

    private enum Arrival { Plain, GoneTo, Pushed }

    public DialogRenderer? ContinueTo => continueTo.OrNone();

    /// <summary>Where <see cref="GoBack"/> leads.</summary>
    protected DialogRenderer? returnTo { get; set; }

    /// <summary>A modal dialog with no way back hides instead of going home.</summary>
    protected bool isModal { get; set; }

    /// <summary>Hides this one, then shows the other.</summary>
    /// <param name="dialog">Where to go.</param>
    /// <param name="skipOnReturn">Whether the way back from there passes over this one.</param>
    public void Goto(DialogRenderer dialog, bool skipOnReturn = false)
    {
        if (dialog == this)
            return;
        dialog.isModal = isModal;
        Leave(dialog, setReturnTo: true, Arrival.GoneTo);
        if (skipOnReturn && returnTo.IsLive())
            dialog.returnTo = returnTo;
    }

    /// <inheritdoc cref="Goto(DialogRenderer, bool)"/>
    public T Goto<T>(bool skipOnReturn = false) where T : DialogRenderer
    {
        var dialog = Finder.FindOrThrow<T>();
        Goto(dialog, skipOnReturn);
        return dialog;
    }

    /// <summary>Shows another one over this, as a modal one.</summary>
    public T Push<T>() where T : DialogRenderer
    {
        var dialog = Finder.FindOrThrow<T>();
        dialog.Arrive(Arrival.Pushed);
        dialog.isModal = true;
        return dialog;
    }

    public T ThenContinueTo<T>(Action? postContinue = null) where T : DialogRenderer => ThenContinueTo(Finder.FindOrThrow<T>(), postContinue);

    /// <summary>Says where this one leads when it is done, and what to do once that has begun to show.</summary>
    public T ThenContinueTo<T>(T dialog, Action? postContinue = null) where T : DialogRenderer
    {
        (continueTo, this.postContinue) = (dialog, postContinue);
        return dialog;
    }

    public void ContinueOrHide(bool setReturnTo)
    {
        if (ContinueTo is not { } next)
        {
            Hide();
            returnTo = null;
            return;
        }
        var then = postContinue;
        postContinue = null;
        Leave(next, setReturnTo, then: then);
    }

    public void ContinueOrGoto<T>() where T : DialogRenderer
    {
        if (ContinueTo is null)
            Leave(Finder.FindOrThrow<T>(), setReturnTo: true);
        else
            ContinueOrHide(setReturnTo: true);
    }

    public virtual void GoBack()
    {
        for (var skips = 0; returnTo is IInterstitial or { isInterstitial: true }; skips++)
            returnTo = skips < MostSkips ? returnTo.returnTo : null;

        if (returnTo.IsLive() && returnTo != this)
            Leave(returnTo, setReturnTo: false);
        else if (isModal || !Finder.TryFind<DefaultDialogRenderer>(out var home))
            Hide();
        else
            Goto(home);
        returnTo = null;
    }

    /// <summary>For a scene to wire to its back actions.</summary>
    public void ReactToBackKey()
    {
        if (canBack)
            reactToBackKey();
    }

    protected virtual void reactToBackKey()
    {
        if (returnTo.IsLive() && returnTo != this)
            GoBack();
        else
            Hide();
    }

    private void Leave(DialogRenderer dialog, bool setReturnTo, Arrival how = Arrival.Plain, Action? then = null)
    {
        continueTo = null;
        if (setReturnTo)
            dialog.returnTo = this;
        CommandUtil.Execute(gotoInternal(dialog, how, then).WithBlockingInputContext());
    }

    private IEnumerator gotoInternal(DialogRenderer dialog, Arrival how, Action? then)
    {
        Finder.FindOrThrow<ClickShield>().DisableClicks();
        blockingClicks = true;
        try
        {
            foreach (var wait in HideAndWait())
                yield return wait;

            // The command outlives the scene.
            if (!dialog.IsLive())
                yield break;
            dialog.Arrive(how);
        }
        finally
        {
            ReleaseClicks();
        }
        then?.Invoke();
    }

    private void Arrive(Arrival how)
    {
        arrival = how;
        CommandUtil.Execute(Show());
    }

    private void ReleaseClicks()
    {
        if (blockingClicks)
            Finder.TryFind<ClickShield>()?.EnableClicks();
        blockingClicks = false;
    }
}
