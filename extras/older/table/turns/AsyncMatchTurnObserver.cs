using marro.matchMaking.commands;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.match;

namespace marro.match.hud;

/// <summary>
/// On a view whose entity knows whose turn it is. When the player has made a move in a game that lasts for days, it looks for
/// another that waits.
/// </summary>
public class AsyncMatchTurnObserver : Observer
{
    private AccountID? prevTurnID;
    private AccountID? localAccountID;
    private VeskOnlineMatch? match;

    private bool IsCasualGame => (match ??= Finder.TryFind<VeskOnlineMatch>()) is { IsLive: false };

    public override void OnStarted()
    {
        // First, since the observer looks at the table as soon as it starts.
        if (AccountProvider.Find().Initialized)
            localAccountID = MatchModel.Find().GetPlayerAccountID();
        base.OnStarted();
    }

    public override void DirtyUpdate()
    {
        if (parent?.data is not { } entity || !IsCasualGame)
            return;
        var turnPlayer = entity.GetAttribute(JYAttributes.CurrentTurnPlayer).Value;

        // The first turn isn't counted: the player has only just sat down.
        if (prevTurnID is null && turnPlayer == localAccountID)
            return;
        if (prevTurnID is not null && prevTurnID == localAccountID && turnPlayer != localAccountID)
            CommandUtil.Execute(new QueryForMatchTurn(localAccountID));
        prevTurnID = turnPlayer;
    }
}
