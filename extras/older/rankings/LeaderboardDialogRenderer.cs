using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.ids;
using Vesk.utils.localization;
using vorn.src.menus;
using zyv.core;

namespace vorn.src.leaderboards;

/// <summary>The rankings as the lobby knows them: all players round the player's own place, and friends.</summary>
public class LeaderboardDialogRenderer : DialogRenderer
{
    private const int RowsAboveOwn = 7;
    private const float ScrollForRow = 0.166f;

    /// <summary>The template of a row.</summary>
    [Authored] protected internal LeaderboardEntry entryPrefab = null!;

    [Authored] protected internal Transform friendsList = null!;
    [Authored] protected internal Transform rankingsList = null!;
    [Authored] protected internal ScrollView rankingsScrollRect = null!;

    private int rankingIndex = -1;

    public override IEnumerator Show()
    {
        var update = new ShowAndUpdateLeaderboards();
        yield return update.WithSpinner();
        if (!this.IsLive())
            yield break;

        rankingIndex = update.rankingIndex;
        Fill(rankingsList, update.rankings, update.accountID);
        Fill(friendsList, update.friendRankings, update.accountID);

        yield return base.Show();
        if (update.Status().Failed)
            Push<ErrorDialog>().WithMessage(L.LT(update.Status().Code == CoreErrors.GENERIC_INTERRUPTION ? "disconnect.timeout" : "dialogmessages.leaderboard.failure"));
    }

    /// <summary>Brings the player's own row into sight.</summary>
    public void ChangingTab()
    {
        rankingsScrollRect.VerticalPosition = 1 - Math.Max(rankingIndex - RowsAboveOwn, 0) * ScrollForRow;

        // That is right for a full list. In a shorter one, the row may still be cut off.
        if (rankingsList.Children.ElementAtOrDefault(rankingIndex) is RectangleTransform own)
            rankingsScrollRect.Reveal(own, atOnce: true);
    }

    /// <summary>Only now the rows from before are gone, and with them their room.</summary>
    protected override IEnumerator show()
    {
        ChangingTab();
        yield break;
    }

    private void Fill(Transform list, LeaderBoardEntry[]? entries, AccountID? player)
    {
        list.DestroyAllChildren();
        foreach (var entry in entries ?? [])
            entryPrefab.Copy(list).SetUpLeaderBoardEntry(entry.Rank, entry.Username, entry.Score, highlight: entry.AccountID == player);
    }
}
