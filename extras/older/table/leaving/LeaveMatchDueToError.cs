using System.Collections;
using Stage;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.matchMaking.commands;

/// <summary>Tells the player why the match can't go on, and then leads to the menus.</summary>
/// <param name="errorMessage">A text key.</param>
public sealed class LeaveMatchDueToError(string errorMessage) : Command
{
    public string ErrorMessage => errorMessage;

    protected override IEnumerator execute()
    {
        var consumer = Finder.FindOrThrow<ZOVMatchMessageConsumer>();
        Finder.TryFind<VeskOnlineMatch>()?.LeavesByItself = false;

        var dialog = Finder.FindOrThrow<ErrorDialog>();
        dialog.WithMessage(L.LT(errorMessage));
        yield return dialog.Show();
        yield return dialog.WaitUntilHidden();

        // The player has taken another way out meanwhile.
        if (!consumer.IsLive())
            yield break;
        consumer.TerminateEarly();
        yield return MatchModel.Find().GetMatchExitCommand(returnToMenu: true);
    }
}
