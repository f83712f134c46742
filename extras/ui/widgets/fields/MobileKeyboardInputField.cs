using Stage;
using Stage.Events;
using Stage.UI;

namespace zyv.core.input;

/// <summary>A text field that tells when it gains and loses the selection, and when the player is done on a keyboard drawn on the screen.</summary>
public sealed class MobileKeyboardInputField : TextField, IOnCreated, IOnDestroyed
{
    /// <summary>Empties the field after <see cref="onKeyboardSubmit"/>.</summary>
    [Authored]
    internal bool clearOnSubmit;

    [Authored]
    public WiredEvent onSelected { get; } = new();

    [Authored]
    public WiredEvent onDeselected { get; } = new();

    /// <summary>Never for the Enter of a real keyboard.</summary>
    [Authored]
    public WiredEvent onKeyboardSubmit { get; } = new();

    public void OnCreated() => onSubmit.Add(_ => ReportIfOnScreen());

    public void OnDestroyed() => onKeyboardSubmit.RemoveAll();

    public override void OnSelected(EventData cause)
    {
        base.OnSelected(cause);
        onSelected.Raise();
    }

    public override void OnDeselected(EventData cause)
    {
        base.OnDeselected(cause);
        onDeselected.Raise();
    }

    private void ReportIfOnScreen()
    {
        if (!Host.Current.Screen.IsKeyboardVisible)
            return;

        onKeyboardSubmit.Raise();
        if (clearOnSubmit)
            Text = "";
    }
}
