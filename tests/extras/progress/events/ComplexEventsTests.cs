/*
 * Checks that challenges which watch a whole game keep their state when the store is restarted in
 * the middle of it. The test plays some exchanges, saves, compares the stored text, restarts with
 * new event objects, ends the match and reads the progress.
 */
using offlineChallenges;
using vorn.src.challenges;
using vorn.src.challenges.definitions;
using vorn.src.challenges.events;
using zyv.core;

namespace Tests.Progress;

public sealed class ComplexEventsTests : ProgressTest
{
    /// <summary>
    /// One exchange is too few for "Twice" and already too many for "Never", so neither progresses.
    /// </summary>
    [TestCase(0, 0, 1)]
    [TestCase(1, 0, 0)]
    [TestCase(2, 1, 0)]
    public void They_watch_one_game_across_restarts(int exchanges, int twice, int never)
    {
        Restart(new Watchful());
        Store.MatchStarted(SomeGame);
        for (var exchange = 0; exchange < exchanges; exchange++)
            new YouExchangedCard().Fire();
        Store.SaveProgress();
        // In this raw string only doubled braces interpolate; single ones are literal. After one
        // exchange numberLeft is 1 and failed is true.
        Assert.That(ZYVPlayerPrefs.GetString(".ChallengeEventsV1"), Is.EqualTo(
            $$"""{{SomeGame}}$>$1$:${"numberLeft":{{2 - exchanges}}}$,$2$:${"failed":{{(exchanges > 0 ? "true" : "false")}}}"""));

        // The new Watchful brings fresh events, so their counts can only come from what was saved.
        Restart(new Watchful());
        Store.MatchStarted(SomeGame);
        new MatchEndedEvent().Fire();

        Assert.That(Store.Challenges.Select(challenge => challenge.TurnProgress), Is.EqualTo([twice, never]));
    }

    private sealed class Watchful : Challenges
    {
        private readonly ChallengeDefinition[] table = [new ComplexChallenge(1, 1, "Twice", "", 1), new ComplexChallenge(2, 2, "Never", "", 1)];

        protected override ChallengeDefinition[] Queue() => table;

        protected override IEnumerable<ComplexEvent> InitialComplexEvents() =>
            [new NEventsInOneGameEvent<YouExchangedCard>(1, times: 2), new MatchEndedWithoutEvent<YouExchangedCard>(2)];
    }
}
