using System.Collections;
using marro.src.account;
using ravirorade.ui;
using Stage;
using Tricks.Table;
using tricks.match;
using Vesk.utils.ids;
using zyv.core;
using static ravirorade.ui.PlayerOnlineStatusMonitor;

namespace Tricks.Matches;

/// <summary>
/// Beside the prompt: lets the table say that the opponent of an online match has left, or has never come, so that nobody waits for a
/// move that can't be made. Whoever has only lost the connection is mostly back before anybody need know.
/// </summary>
internal sealed class OpponentPresence : Component, IOnCreated, IOnStarted
{
    private const float SecondsToComeBack = 4;

    private Routine? patience;
    private bool wasSeen;

    [Authored]
    public PlayerPlate Plate { get; init; } = null!;

    public bool IsAway
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = Plate.IsAway = value;
            Get<Commentary>()!.DirtyUpdate();
            Get<TablePrompt>()!.ShowAgain();
        }
    }

    /// <summary>The opponent has been seen at this table or, as the cards tell, has played here before.</summary>
    public bool HasCome
    {
        get
        {
            var entities = TricksEntities.Find();
            var (opponent, player) = (entities.GetOpponentPlayer().GetOne<PlayerData>(), entities.GetLocalPlayer().GetOne<PlayerData>());
            return wasSeen || opponent.PlayArea.Children.Count > 0 || opponent.Tricks + player.Tricks > 0;
        }
    }

    public void OnCreated() => Finder.FindOrThrow<PlayerOnlineStatusMonitor>().OnStatusChanged += Judge;

    /// <summary>Nobody reports a player who has never come.</summary>
    public void OnStarted() => patience ??= StartRoutine(WaitForOpponent());

    private void Judge(AccountID player, Status status)
    {
        if (player == AccountUtils.GetLocalAccountID())
            return;
        patience?.Stop();
        wasSeen |= status == Status.Online;
        if (status == Status.Online)
            IsAway = false;
        else
            patience = StartRoutine(WaitForOpponent());
    }

    private IEnumerator WaitForOpponent()
    {
        while (MatchOptions.TryFind() is null)
            yield return null;
        yield return Wait.RealSeconds(SecondsToComeBack);
        IsAway = MatchOptions.TryFind() is { IsOfflineMatch: false };
    }
}
