using Stage;
using Stage.Input;
using zyv.core;
using zyv.core.events;
using zyv.core.input;
using zyv.core.session;
using zyv.core.ui;

namespace Tricks.Diagnostics;

/// <summary>
/// Draws the arrow beside it along each drag; with Control it shows its target too. A server's game draws arrows of its own, so
/// there it goes.
/// </summary>
internal sealed class ZELUArrowTester : Component, IOnStarted, IEveryFrame
{
    private ZELUArrow arrow = null!;
    private Press? activePress;

    public void OnStarted()
    {
        if (Finder.TryFind<SessionProvider>() is { Initialized: true })
        {
            Destroy();
            return;
        }

        this.GetComponentOrThrow(out arrow);
        var input = InputManager.Find();
        input.AddListener<PressStartedEvent>(Begin);
        input.AddListener<PressEndedEvent>(End);
        arrow.Hide();
    }

    public void EveryFrame()
    {
        if (activePress is { Up: null })
            UpdateArrow(activePress);
    }

    private void Begin(PressStartedEvent started)
    {
        if (activePress is null)
            UpdateArrow(activePress = started.Press);
    }

    private void End(PressEndedEvent ended)
    {
        if (activePress != ended.Press)
            return;
        activePress = null;
        arrow.Hide();
    }

    private void UpdateArrow(Press press) => arrow.Show(press.Down.Position, press.Current.Position, showReticle: Keyboard.IsHeld(Key.Control));
}
