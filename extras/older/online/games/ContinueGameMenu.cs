/*
 * Fetches the player's online games and keeps one row for each in menuItems, which also decides
 * whether the notice about no games appears. Show and Event_Refresh both clear the rows and load
 * them anew. Rows call back into this menu: ReconnectTo starts a game, and OnDismiss takes the row
 * off the list. The ways into a turn all end in playTurnOrShowError, which lets one attempt run at
 * a time.
 */
using System.Collections;
using marro.matchMaking.commands;
using marro.src.account;
using ravirorade.menus.commands;
using Stage;
using Stage.UI;
using Vesk;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.platform.providers;

namespace ravirorade.menus;

/// <summary>Lists the player's online games, first those that wait for the player, and leads to one of them.</summary>
public class ContinueGameMenu : DialogRenderer
{
    [Authored] internal Transform gameEntryList = null!;

    /// <summary>Copied for each game.</summary>
    [Authored] internal ContinueGameMenuItem gameEntryPrefab = null!;

    [Authored] internal ScrollView scrollRect = null!;
    [Authored] internal SceneObject noActiveGames = null!;

    /// <summary>The name by which the servers know the game.</summary>
    [Authored] internal string client = "";

    /// <summary>Of a list that goes to the right or down.</summary>
    private static readonly Vector2 Start = new(0, 1);

    private readonly List<ContinueGameMenuItem> menuItems = [];
    /// <summary>
    /// Stays set after the command has ended, so connecting asks for Completed and not just for
    /// null.
    /// </summary>
    private FailableCommand? playCommand;

    /// <summary>The player is on the way to a game.</summary>
    public bool connecting => playCommand is { Completed: false };

    public override IEnumerator Show()
    {
        noActiveGames.IsActive = false;
        RemoveRows();
        yield return base.Show();
        // Yielding here lets the request for the list end before the check for a live match
        // begins.
        yield return getLatestAvailableGames();
        yield return new CheckForReconnectableLiveGameCommand(Prefs.GameURL, PlatformProvider.TokenString, client);
    }

    public void Event_Refresh()
    {
        RemoveRows();
        CommandUtil.Execute(getLatestAvailableGames());
    }

    public void GoToOnlineGameSelect() => Goto<LoginForm>(skipOnReturn: true).ThenContinueTo<RankedGameSelect>();

    public void PlayPBMTurn(PBMTurnReady turnReady) => playTurnOrShowError(turnReady.GameID!);

    public void ReconnectTo(SaveMetaData metaData) => playTurnOrShowError(metaData.gameID!);

    public void ReconnectTo(GameID gameID) => playTurnOrShowError(gameID);

    public void Event_VersionChanged() => noActiveGames.IsActive = menuItems.Count == 0;

    internal void ShowFailure(ErrorInfo failure) => Push<ErrorDialog>().WithMessage(OnlineStartErrors.MessageFor(failure).ToString());

    /// <summary>Adds a row.</summary>
    protected virtual void configureMenuItem(SaveMetaData game)
    {
        var row = gameEntryPrefab.Copy(gameEntryList);
        row.gameObject.IsActive = true;
        row.Configure(game, client, this);
        row.OnDismiss.Add(OnDismissItem);
        menuItems.Add(row);
    }

    protected virtual void OnDismissItem(ContinueGameMenuItem row)
    {
        menuItems.Remove(row);
        Event_VersionChanged();
    }

    private IEnumerator getLatestAvailableGames()
    {
        var request = new GetReconnectableGames(client);
        yield return request.WithSpinner();
        // Leaves before noActiveGames is touched, so a failed request isn't taken for an empty
        // list.
        if (request.Status().Failed || !this.IsLive())
            yield break;

        // Show and Event_Refresh may each have a request under way. Clearing again lets the later
        // answer replace the rows of the earlier one instead of doubling them.
        RemoveRows();
        var player = AccountUtils.GetLocalAccountID();
        // True sorts above false in descending order, and the sort is stable: of games A (theirs),
        // B (mine) and C (mine) the list becomes B, C, A.
        foreach (var game in request.Games.OrderByDescending(game => game.myTurn(player)))
            configureMenuItem(game);
        Event_VersionChanged();
        StartRoutine(updateScrollPosition());
    }

    private IEnumerator updateScrollPosition()
    {
        yield return null;
        scrollRect.Position = Start;
    }

    private void RemoveRows()
    {
        foreach (var row in menuItems)
            row.gameObject.Destroy();
        menuItems.Clear();
    }

    private void playTurnOrShowError(GameID gameID)
    {
        if (connecting)
            return;
        // The bare command is kept, not the one wrapped with spinner and error handling, since
        // connecting reads its Completed.
        playCommand = new PlayAsyncTurnCommand(gameID, client, retries: 0);
        CommandUtil.Execute(playCommand.WithSpinner().OrElse(ShowFailure));
    }
}
