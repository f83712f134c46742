/*
 * One challenge is given a finished game, the campaign event for it and null, and its progress is
 * compared.
 */
using offlineChallenges.events;
using vorn.src.challenges.definitions;
using vorn.src.challenges.events;

namespace Tests.Progress;

public sealed class WonGamesTests
{
    /// <summary>
    /// The limit is inclusive: 30 points score, 29 do not, and a loss never does.
    /// </summary>
    [TestCase(true, 30, 2)]
    [TestCase(true, 29, 0)]
    [TestCase(false, 30, 0)]
    public void A_win_with_enough_points_scores_two(bool won, int points, int score)
    {
        var challenge = new WinWithXOrMorePoints(1, "", "", points: 30, required: 1);

        challenge.Process(new GameFinished(won, points));
        challenge.Process(new CampaignGameFinishedEvent(won, ""));
        // Null must be passed over without an exception.
        challenge.Process(null);

        Assert.That(challenge.TurnProgress, Is.EqualTo(score));
    }
}
