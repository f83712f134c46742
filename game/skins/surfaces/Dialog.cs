using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Motion;

namespace Tricks.Skins;

/// <summary>
/// Opens and closes a panel that comes and goes: it takes the keys when it opens, closes on Escape, and hands them back.
/// <code>Panels.OverNight(panel).With(new Dialog { Behind = menu, First = name })</code>
/// </summary>
internal sealed class Dialog : Component, IOnStarted, IHearsSignals, IOnCancel
{
    private SceneObject? opener;

    /// <summary>Locked while the panel is open, so that arrows can't lead out of it.</summary>
    [Authored]
    public CanvasGroup? Behind { get; set; }

    /// <summary>Where the keys begin; without one, at its first control.</summary>
    [Authored]
    public Selectable? First { get; set; }

    public bool IsOpen { get; private set; }

    public void Open()
    {
        if (IsOpen)
            return;
        opener = EventSystem.Current?.Selected;
        gameObject.IsActive = true;
        Show(true);
        (First ?? GetBelow<Selectable>())?.Select();
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        Show(false);
        EventSystem.Current?.Select(opener);
    }

    public void OnCancel(EventData cancel) => Close();

    public void OnStarted() => RestIfClosed();

    public void HearSignal(string signal)
    {
        if (signal == Signals.Hidden)
            RestIfClosed();
    }

    private void Show(bool isOpen)
    {
        IsOpen = isOpen;
        Behind?.Interactable = !isOpen;
        Get<Animator>()!.SetBool(Motions.Visible, isOpen);
    }

    // A panel that is merely invisible would go on following its data in every frame.
    private void RestIfClosed() => gameObject.IsActive = IsOpen;
}
