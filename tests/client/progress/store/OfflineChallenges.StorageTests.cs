/*
 * Pins how the store reads and writes its progress and event texts in the preferences, and whose
 * text it uses. Tests place a text under a key, let the store read it through a restart or a call,
 * then look at the counters or the text. The guest's keys begin with the dot; an account's key has
 * the account ID in front. Watchful and PraisedTwice form a small store with one complex event,
 * whose left counter makes restored state visible.
 */
using offlineChallenges;
using Vesk.json;
using vorn.src.challenges;
using vorn.src.challenges.definitions;
using vorn.src.challenges.events;
using zyv.core;

namespace Tests.Progress;

public class OfflineChallengesStorageTests : ProgressTest
{
    private const string ProgressKey = ".ChallengeProgress";
    private const string EventsKey = ".ChallengeEventsV1";
    /// <summary>
    /// Tests compare this as text, so spacing and field order matter. The three numbers differ, so
    /// that swapped fields would show.
    /// </summary>
    private const string ThreeWins = """{"ChallengeID":1013,"Progress":3,"LastCheckedProgress":2,"LastSyncedProgress":1}""";
    private const string Unknown = """{"ChallengeID":7,"Progress":5,"LastCheckedProgress":0,"LastSyncedProgress":0}""";

    [Test]
    public void Nothing_is_read_until_somebody_asks_and_records_are_written_back_in_their_form()
    {
        // Had the store read its progress during these frames, it would have missed the text set
        // next and Wins would be 0.
        Host.RunFrames(2);
        ZYVPlayerPrefs.SetString(ProgressKey, $$"""{"challenges":[{{Unknown}},{{ThreeWins}}]}""");

        Store.SaveProgress();

        Assert.That(Wins, Is.EqualTo(3));
        // Stored records keep their places, even the one with ID 7, and those that the text lacked
        // follow.
        Assert.That(ZYVPlayerPrefs.GetString(ProgressKey), Does.StartWith($$"""{"challenges":[{{Unknown}},{{ThreeWins}},{"ChallengeID":1001,"Progress":0,"""));
        Assert.That(Host.Preferences.IsChanged, Is.False);
    }

    /// <summary>
    /// In the first five cases nothing can be used, so one new win gives 1. In the last only the
    /// null entry is lost, and 3 plus 1 gives 4.
    /// </summary>
    [TestCase("""{"challenges":[{"Chall""", 0)]
    [TestCase("{}", 0)]
    [TestCase("null", 0)]
    [TestCase("[1]", 0)]
    [TestCase("""{"challenges":[{"ChallengeID":"many"}]}""", 0)]
    [TestCase($$"""{"challenges":[null,{{ThreeWins}}]}""", 3)]
    public void A_damaged_text_costs_only_itself(string text, int winsLeft)
    {
        ZYVPlayerPrefs.SetString(ProgressKey, text);
        ZYVPlayerPrefs.SetString(Bob + ProgressKey, $$"""{"challenges":[{{ThreeWins}}]}""");

        // Win makes the store read the damaged text, log it and save a readable one over it. The
        // read after Restart therefore logs nothing more, and Single holds.
        Win();
        Restart();

        Assert.That(Wins, Is.EqualTo(winsLeft + 1));
        Assert.That(Logged.Single(), Does.Contain("[OfflineChallenges] deserialize exception:"));
        Assert.That(ZYVPlayerPrefs.GetString(Bob + ProgressKey), Does.Contain(ThreeWins));
    }

    [TestCase("nonsense")]
    [TestCase("no-guid$>$")]
    [TestCase("00000000-0000-0000-0000-000000000002$>$one$:${}")]
    [TestCase("00000000-0000-0000-0000-000000000002$>$1$:${")]
    public void So_does_a_damaged_game_among_the_events(string game)
    {
        // Games are parted by $|$, a game from its events by $>$, and an event's number from its
        // JSON by $:$. The damaged game stands first, so the reader has to get past it to restore
        // left as 0, with which the end of the match fires.
        ZYVPlayerPrefs.SetString(EventsKey, $$"""{{game}}$|${{SomeGame}}$>$1$:${"left":0}""");
        Restart(new Watchful());

        Store.MatchStarted(SomeGame);
        new MatchEndedEvent().Fire();

        Assert.That(Store.ChallengesByID[1].TurnProgress, Is.EqualTo(1));
        Assert.That(Logged, Is.Not.Empty.And.All.Contains("malformed"));
    }

    [Test]
    public void Games_without_events_leave_no_trace()
    {
        // Neither a stored game with nothing behind its separator nor the game just started is
        // written back.
        ZYVPlayerPrefs.SetString(EventsKey, $"{Guid.NewGuid()}$>$");
        Store.MatchStarted(SomeGame);
        Store.SaveProgress();

        Assert.That(ZYVPlayerPrefs.GetString(EventsKey), Is.Empty);
    }

    /// <summary>
    /// left starts at 2. One praise leaves 1, which is too many to fire at the end of the match;
    /// two leave 0, and the event fires once.
    /// </summary>
    [TestCase(1, 0)]
    [TestCase(2, 1)]
    public void What_a_complex_event_has_seen_of_a_game_outlasts_the_run(int praises, int fired)
    {
        Restart(new Watchful());
        Store.MatchStarted(SomeGame);
        for (var praise = 0; praise < praises; praise++)
            Praise("win_any_game");
        Store.SaveProgress();
        Assert.That(ZYVPlayerPrefs.GetString(EventsKey), Is.EqualTo($$"""{{SomeGame}}$>$1$:${"left":{{2 - praises}}}"""));

        Restart(new Watchful());
        // Starting the same game brings back the stored count. Without that, left would be 2 again
        // and the second case would fire nothing.
        Store.MatchStarted(SomeGame);
        new MatchEndedEvent().Fire();

        Assert.That(Store.ChallengesByID[1].TurnProgress, Is.EqualTo(fired));
    }

    [Test]
    public void The_first_account_inherits_the_guests_progress_with_what_it_has_opened_and_no_other_does()
    {
        Win(3);
        ChallengeUtil.MarkChallengeComplete("Challenge01");

        Store.SwitchAccount(Ann);
        // No account is switched to after this restart, so the store must have remembered Ann by
        // itself.
        Restart();
        Assert.That((Wins, Store.IsChallengeComplete("Challenge01")), Is.EqualTo((3, true)));
        Assert.That(ZYVPlayerPrefs.GetString(ProgressKey), Is.Empty);

        Store.SwitchAccount(Bob);
        Assert.That((Wins, Store.CompletedChallenges), Is.EqualTo((0, 0)));
        // Bob's own win must not show up in Ann's 3, and switching to Ann twice must not add
        // anything.
        Win();

        Store.SwitchAccount(Ann);
        Store.SwitchAccount(Ann);
        Assert.That((Wins, Store.CompletedChallenges), Is.EqualTo((3, 1)));
    }

    [Test]
    public void So_it_is_with_what_the_running_game_has_brought()
    {
        // No save event follows, so it is unsaved turn progress that passes to Ann and not to Bob.
        Praise("blackjack");

        Store.SwitchAccount(Ann);
        Assert.That(Store.ChallengesByID[1001].TurnProgress, Is.EqualTo(1));

        Store.SwitchAccount(Bob);
        Assert.That(Store.ChallengesByID[1001].TurnProgress, Is.Zero);
    }

    [Test]
    public void A_challenge_that_was_marked_complete_stays_so_in_the_next_match()
    {
        ChallengeUtil.MarkChallengeComplete("Challenge03");
        Store.MatchStarted(SomeGame);

        Assert.That(ChallengeUtil.HasCompletedChallenge("Challenge03"));
        Assert.That(ChallengeUtil.HasCompletedChallenge("challenge03"), Is.False);
    }

    private sealed class Watchful : Challenges
    {
        /// <summary>
        /// The complex event with number 1 drives this challenge: each time it fires, TurnProgress
        /// rises by one.
        /// </summary>
        private readonly ChallengeDefinition[] table = [new ComplexChallenge(1, complexEventID: 1, "Twice", "", required: 1)];

        protected override ChallengeDefinition[] Queue() => table;

        protected override IEnumerable<ComplexEvent> InitialComplexEvents() => [new PraisedTwice(1)];
    }

    private sealed class PraisedTwice(int eventID) : OfflineChallenges.ComplexEvent(eventID)
    {
        [JsonName("left")] public int left = 2;

        public override void Process(OfflineChallenges.Event happened)
        {
            // Any general event counts, whatever its tag, so left can fall below zero; hence the
            // test for less than 1.
            if (happened is GeneralEvent)
                left--;
            if (happened is MatchEndedEvent && left < 1)
                Fire();
        }

        protected internal override void Restore(OfflineChallenges.ComplexEvent stored) => left = ((PraisedTwice)stored).left;
    }
}
