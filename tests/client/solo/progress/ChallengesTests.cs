/*
 * Plays challenge tables through the store that ProgressTest provides or that Restart puts in its
 * place. Praise reports something the player did, SaveProgressEvent commits the progress that came
 * of it, and MarkAllProgressAsChecked lets completed challenges give way to the next. The tests
 * read the outcome from ActiveChallenges, the Progress of the rows and the completion event.
 */
using offlineChallenges;
using offlineChallenges.events;
using vorn.src.challenges;
using vorn.src.challenges.definitions;
using vorn.src.challenges.events;

namespace Tests.Progress;

public class ChallengesTests : ProgressTest
{
    [Test]
    public void The_first_three_open_ones_are_active_with_one_special_at_most_and_only_they_count()
    {
        ChallengeDefinition Row(int id) => new GeneralChallenge(id, "", "", "won", required: 1);
        Restart(new Few([Row(1).TaggedAs("Special"), Row(2).TaggedAs("Special"), Row(3), Row(4), Row(5), Row(6)]));
        // Row 2 is passed over because row 1 already takes the one special place, so rows 3 and 4
        // fill up the three.
        Assert.That(Store.ActiveChallenges.Select(row => row.ChallengeID), Is.EqualTo([1, 3, 4]));

        Praise("won");
        new SaveProgressEvent().Fire();
        Store.MarkAllProgressAsChecked();

        // One "won" completes a row. Rows 2, 5 and 6 are still open, which shows that they gained
        // nothing while they were waiting.
        Assert.That(Store.ActiveChallenges.Select(row => row.ChallengeID), Is.EqualTo([2, 5, 6]));
    }

    /// <summary>
    /// Five unseen completions all stay in the active list, while a sixth takes all six out of it
    /// at once.
    /// </summary>
    [TestCase(5, 0)]
    [TestCase(6, 6)]
    public void Six_unseen_completions_are_accepted_without_being_shown(int unseen, int accepted)
    {
        Store.CheatChallengeProgress(1, start: 1, end: unseen);

        Assert.That(Store.ActiveChallenges, Has.Exactly(Store.Challenges.Count - accepted).Items);
    }

    [Test]
    public void A_completion_is_announced_from_the_event_after_its_commit_until_it_is_checked()
    {
        Store.ChallengeCompleted.Add(() => Happened.Add("complete"));
        Praise("blackjack");
        new SaveProgressEvent().Fire();
        Assert.That(TakeHappened(), Is.Empty);

        // The announcement needs a further event after the commit, whatever that event is. The
        // second "anything" comes after the check and adds no second "complete".
        Praise("anything");
        Store.MarkAllProgressAsChecked();
        Praise("anything");
        Assert.That(TakeHappened(), Is.EqualTo("complete"));
    }

    [Test]
    public void Cheats_open_the_ladder_up_to_one_challenge_or_to_its_end()
    {
        Store.CheatChallengeToActive(2003);
        Assert.That(Store.ActiveChallenges.First().Name, Is.EqualTo("Challenge03"));

        ChallengeUtil.MarkAllChallengesComplete();
        Assert.That(Store.ActiveChallenges, Is.Empty);
    }

    [Test]
    public void A_completed_tutorial_commits_nothing_of_a_game_that_was_abandoned_before_it()
    {
        var store = new Few([new GeneralChallenge(1, "", "", "won", required: 1), new WinCampaignGame(2, "", "", required: 1, "Tutorial")]);
        Restart(store);
        // This leaves progress on row 1 that no SaveProgressEvent has committed. Completing the
        // tutorial must not commit it along the way, so row 1 has to stay at 0.
        Praise("won");

        store.IsInTutorial = true;
        store.MatchStarted(SomeGame);
        ChallengeUtil.MarkChallengeComplete("Tutorial");

        Assert.That(store.Challenges.Select(row => row.Progress), Is.EqualTo([0, 2]));
    }

    /// <summary>
    /// Serves a fixed table as the queue and switches challenges off for as long as the tutorial
    /// flag is set.
    /// </summary>
    private sealed class Few(ChallengeDefinition[] table) : Challenges
    {
        public bool IsInTutorial { get; set; }

        public override bool ChallengesActive => !IsInTutorial;

        protected override ChallengeDefinition[] Queue() => table;
    }
}
