using System.Collections;
using Stage;
using vorn.match;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;

namespace vorn.src.challenges.commands;

/// <summary>Opens the scene's challenge dialog and counts up what the player hasn't seen yet. It ends when the dialog is closed, or with its scene.</summary>
public sealed class ShowAndUpdateChallengeDialog(bool endOfGame) : Command
{
    private const float SecondsBeforeCounting = 1;

    private bool closed;

    public bool EndOfGame => endOfGame;

    protected override IEnumerator execute()
    {
        var dialog = Finder.FindOrThrow<GameChallengeDialogRenderer>();
        dialog.DialogClosed.Add(NoteClosed);
        try
        {
            // On the dialog, so that it stops when that is destroyed.
            dialog.StartRoutine(ShowAndCount(dialog, Finder.FindOrThrow<Challenges>()));
            while (!closed && dialog.IsLive())
                yield return null;
        }
        finally
        {
            dialog.DialogClosed.Remove(NoteClosed);
        }
    }

    private IEnumerator ShowAndCount(GameChallengeDialogRenderer dialog, Challenges store)
    {
        var active = store.ActiveChallenges.ToList();
        dialog.DoneButtonActive(false);
        try
        {
            dialog.GetViewModel().Composition.GetOne<EndOfGameViewModel>().IsEndOfGame = EndOfGame;
            if (!EndOfGame && DialogRenderer.Top is { Visible: true } top && top != dialog)
            {
                top.Goto(dialog);
                yield return null;
            }
            else
            {
                yield return dialog.Show();
            }

            while (active.Exists(challenge => !challenge.HasBeenChecked))
            {
                yield return Stage.Wait.Seconds(SecondsBeforeCounting);
                yield return dialog.CountUpChallenges(active);
                var previous = active;
                active = [.. store.ActiveChallenges];
                yield return dialog.ShowNewChallenges(previous, active);
            }
        }
        finally
        {
            // Whatever went wrong, the player gets out.
            dialog.OrNone()?.DoneButtonActive(true);
        }
        store.SaveProgress();
        store.TryToSyncProgressWithServer();
    }

    private void NoteClosed() => closed = true;
}
