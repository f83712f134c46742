/*
 * Turns finished games into score for challenges. Each definition matches the event by pattern, so
 * null, a lost game or another kind of event scores 0.
 */
using Vesk.utils.localization;
using vorn.src.challenges.events;
using static offlineChallenges.OfflineChallenges;

namespace vorn.src.challenges.definitions;

/// <summary>Counts won games.</summary>
public sealed class WinAGame(int id, string locKey, string icon, int required) : BaseChallengeDefinition(id, locKey, icon, required)
{
    protected override int scoreEvent(Event? happened) => happened is GameFinished { youWon: true } ? 1 : 0;
}

/// <summary>A win with that many points scores 2. Its text has {0} for the points.</summary>
public sealed class WinWithXOrMorePoints(int id, string locKey, string icon, int points, int required)
    : BaseChallengeDefinition(id, locKey, icon, required)
{
    public override string Name => L.LT(locKey, points);

    /// <summary>
    /// The limit itself counts: with points at 50, a win with 50 scores 2, and one with 49 scores
    /// 0.
    /// </summary>
    protected override int scoreEvent(Event? happened) => happened is GameFinished { youWon: true } game && game.points >= points ? 2 : 0;
}
