using System.Collections;
using ravirorade.menus;
using Stage;
using Vesk;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vorn.match;

/// <summary>For the older screens: puts the results of a listed game in the place of the dialog that is shown, and then leads to the list.</summary>
public abstract class ShowMatchResults(SaveMetaData saveMetaData) : Command
{
    /// <summary>Set it to have the dialog hidden afterwards.</summary>
    protected DialogRenderer? resultsDialog;

    protected override IEnumerator execute()
    {
        Finder.TryFind<VeskOnlineMatch>()?.gameOver = true;
        if (DialogRenderer.Top is { } shown)
            yield return shown.HideAndWait();
        yield return showMatchResultsDialog(saveMetaData.gameResults);
        yield return null;
        if (resultsDialog.IsLive())
            yield return resultsDialog.HideAndWait();
        yield return Finder.FindOrThrow<ContinueGameMenu>().Show();
    }

    /// <summary>Lasts until the player has seen them.</summary>
    protected abstract IEnumerator showMatchResultsDialog(string? results);
}
