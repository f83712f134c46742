/*
 * Starts the rankings flow on request, and ignores further requests until the flow it started last
 * has completed.
 */
using ravirorade.menus.commands;
using Stage;
using zyv.core.commands;

namespace ravirorade.menus;

/// <summary>Opens the rankings, one at a time.</summary>
public sealed class LeaderboardButtonBehaviour : Component
{
    private RunLeaderboardFlow? showing;

    public void Event_Show()
    {
        if (showing is { Completed: false })
            return;
        showing = new RunLeaderboardFlow();
        CommandUtil.Execute(showing);
    }
}
