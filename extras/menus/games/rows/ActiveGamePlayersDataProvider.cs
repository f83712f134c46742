/*
 * Keeps a list of copies that only grows, and on each update hands the first ones a player each
 * and hides the rest.
 */
using ravirorade.data;
using Stage;
using zyv.core.data;

namespace ravirorade.menus;

/// <summary>A copy of a piece for each player of a game.</summary>
public sealed class ActiveGamePlayersDataProvider : VersionedSubscriber<ReconnectableGameData>
{
    [Authored] internal SubscriptionProvider entry = null!;

    private readonly List<SubscriptionProvider> entries = [];

    protected override void dirtyUpdate()
    {
        while (entries.Count < Model.Players.Count)
            entries.Add(entry.Copy(entry.transform.Parent));
        foreach (var (seat, view) in entries.Index())
        {
            // With three copies and two players, seat 2 is hidden and Players[2] is never read.
            view.gameObject.IsActive = seat < Model.Players.Count;
            if (view.gameObject.IsActive)
                view.Data = Model.Players[seat];
        }
    }
}
