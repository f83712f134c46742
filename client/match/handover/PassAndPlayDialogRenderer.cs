using System.Collections;
using Stage;
using Stage.Animation;
using Stage.UI;
using Vesk.utils.ids;
using vorn.src.match.input;
using vorn.src.menus;
using zyv.core;
using zyv.core.animation;
using zyv.core.commands;

namespace ravirorade.match;

/// <summary>Covers the table while two people hand the device over. Wire its button to <see cref="DialogRenderer.Hide"/>.</summary>
public class PassAndPlayDialogRenderer : DialogRenderer
{
    /// <summary>For the name. People choose theirs, so it should be raw.</summary>
    [Authored]
    public Label? text;

    [Authored]
    public string unblockEvent = Signals.Hidden;

    /// <summary>Beside the animator.</summary>
    [Authored]
    public AnimationSignal signal = null!;

    /// <summary>Ends when it has been dismissed, and has gone.</summary>
    public virtual IEnumerator Show(string name, AccountID accountID)
    {
        if (text.IsLive())
            setTurnText(name);

        Finder.TryFind<ITableInputDriver>()?.disableSelections = true;

        // It still remembers the end of the last hand-over.
        signal.Reset();
        yield return Show();
        yield return signal.GetWaitForSignal(unblockEvent);
        yield return WaitUntilHidden();
    }

    public override void Hide()
    {
        Finder.TryFind<ITableInputDriver>()?.disableSelections = false;
        base.Hide();
    }

    public override IEnumerator HideAndWait()
    {
        foreach (var wait in base.HideAndWait())
            yield return wait;

        // Hiding deactivates the signal's object, and so it forgets what it has only just heard.
        if (!Visible)
            signal.RaiseSignal(unblockEvent);
    }

    protected virtual void setTurnText(string name) => text!.Text = name;
}
