using System.Collections;
using Stage;
using Stage.UI;
using zyv.core;

namespace src.ui;

/// <summary>Switches a group that isn't interactable on for the rest of the frame, so that all below it hear anew that it is off.</summary>
public sealed class RecycleCanvasGroupNonInteractable : Component, IOnDeactivated
{
    private Routine? recycling;

    private CanvasGroup Group => field ??= this.GetComponentOrThrow<CanvasGroup>();

    public void Event_ResetGroupForNonInteractable()
    {
        if (recycling is not { IsDone: false } && !Group.Interactable)
            recycling = StartRoutine(Recycle());
    }

    public void OnDeactivated() => recycling?.Stop();

    private IEnumerator Recycle()
    {
        Group.Interactable = true;
        try
        {
            yield return Wait.EndOfFrame;
        }
        finally
        {
            Group.Interactable = false;
        }
    }
}
