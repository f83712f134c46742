/*
 * Checks that a table tells a seat taken by a second device from a seat or line that was merely
 * lost. LoseSeat notes the present table in lost and seats the second device. After that,
 * ReadOfSecondDevice expects the message at that same table, while AwaitNewTable expects a
 * different table that reaches a choice. The first tests take the seat under various conditions;
 * the later ones mostly cause faults without a second device and demand that the game comes back
 * by itself. A test has to set second before LoseSeat, and lost before either wait.
 */
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Services;
using Stage;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira's account sits at one online game on two devices. The game runs on the first; a <see cref="Peer"/> is the second.</summary>
public sealed class SecondDeviceTests : OnlineMatchTest
{
    private const string Told = "You have signed in on another device.";

    private Peer second = null!;
    /// <summary>
    /// Null in tests that seat no second device, hence the conditional calls.
    /// </summary>
    private PeerMatch? elsewhere;
    /// <summary>
    /// The table that both waits compare with. Tests that don't go through LoseSeat set it
    /// themselves.
    /// </summary>
    private VeskOnlineMatch? lost;

    [TearDown]
    public void LeaveElsewhere() => elsewhere?.Dispose();

    [Test]
    public void The_device_that_was_there_first_stops_at_once_and_can_take_the_game_back([Values] bool returns, [Values] bool isOpponentThere)
    {
        SitDown();
        Game.Play(3);
        // Copied into a list, so that the choice at the later table is compared with what was
        // offered before the seat was lost.
        var offered = Game.Choice!.AvailableSelections.ToList();
        second = Services.AddPeer(Mirabelle);
        if (!isOpponentThere)
            Opposite.Leave();

        LoseSeat();
        ReadOfSecondDevice();
        Assert.That(Proofreader.Faults(), Is.Empty);
        SavePicture("second-device");
        // A minute later the second device must still hold its question and there must still be a
        // single prompt, so the first device has neither taken the seat back unasked nor told its
        // news again.
        Host.RunSeconds(60);
        Assert.That(elsewhere!.Request, Is.Not.Null);
        Assert.That(Prompts.OfType<ConfirmOrDenyPrompt>().Count(), Is.EqualTo(1));

        Press(returns ? "Back to the table" : "Not now");
        if (!returns)
        {
            Game.RunUntil(() => Game.IsAtLandingMenu);
            return;
        }
        AwaitNewTable();
        Assert.That(Game.Choice!.AvailableSelections, Is.EquivalentTo(offered));
        // The second round starts from the table that took the seat back, which shows that such a
        // table notices a loss as well as the first one did.
        LoseSeat();
        ReadOfSecondDevice();
        Press("Back to the table");
        AwaitNewTable();
    }

    [Test]
    public void So_does_one_that_was_out_of_touch_meanwhile([Values] bool isAsleep)
    {
        SitDown();
        second = Services.AddPeer(Mirabelle);
        if (isAsleep)
        {
            // The seat is taken before the long frame, so the table learns of it only on waking.
            LoseSeat();
            SleepForAnHour();
        }
        else
        {
            // The second device sits down in the middle of the break here, so lost is noted by
            // hand before the faults begin.
            lost = Table;
            Services.Break(Fault.Cut, "match");
            Services.Break(Fault.Refusing, "match");
            Host.RunSeconds(5);
            elsewhere = second.Play(Session.GameID, answersAtOnce: false);
            Services.Mend();
        }
        ReadOfSecondDevice();
    }

    [Test]
    public void So_does_one_that_would_come_back_by_itself([Values(10, 33, 50)] int secondsAway, [Values] bool isHostSilent)
    {
        SitDown();
        second = Services.AddPeer(Mirabelle);
        if (isHostSilent)
            Services.Break(Fault.Slow, "match");
        else
            Host.Network.Pretended = Reachability.None;
        Host.RunSeconds(secondsAway);
        // The seat is taken while the first device is still away. Only then is its line restored,
        // so its own return meets a seat that is already occupied.
        LoseSeat();
        Host.Network.Pretended = null;
        Services.Mend();
        // More time than the usual three seconds, because the device has to get back in touch
        // before it can be told.
        ReadOfSecondDevice(within: 15);
    }

    [Test]
    public void So_does_one_whose_line_has_just_been_mended()
    {
        SitDown();
        second = Services.AddPeer(Mirabelle);
        Services.Break(Fault.Cut, "match");
        Services.Mend();
        // Both waits are needed. Right after the cut the table may still believe itself in touch,
        // and the second wait alone would then end before the line was really renewed.
        Host.RunUntil(() => !Table.IsInTouch);
        Host.RunUntil(() => Table.IsInTouch);
        LoseSeat();
        ReadOfSecondDevice();
    }

    /// <summary>With nobody else at the table, only the host's own presence tells.</summary>
    [Test]
    public void So_does_one_whose_clock_was_set_back_after_a_sleep()
    {
        SitDown();
        second = Services.AddPeer(Mirabelle);
        Opposite.Leave();
        Host.Sleep(TimeSpan.FromHours(3));
        Host.RunSeconds(10);
        // Three hours forward and two back leave the clock an hour ahead of the start, but two
        // hours behind what the table has already seen.
        Host.Sleep(TimeSpan.FromHours(-2));
        Host.RunSeconds(10);
        LoseSeat();
        ReadOfSecondDevice();
    }

    [Test]
    public void So_does_one_whose_table_is_just_being_laid()
    {
        BeginMatch();
        second = Services.AddPeer(Mirabelle);
        // The road has to be in place before the match is opened, since it acts on the first frame
        // that comes to the player.
        Services.Reroute("match", new LongGreeting());
        CommandUtil.Execute(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        // The session id is known from the early greeting, while the real frames are held back for
        // a second. The seat is lost within that gap.
        Host.RunUntil(() => Table is { PlayerSessionID: not null });
        LoseSeat();
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.Some.Contains(Told));
        Press("Not now");
        Host.RunSeconds(10);
        // Declining leads to the menu and leaves the second device's question open, so the table
        // being laid doesn't disturb the seat on its way out.
        Assert.That((Game.IsAtLandingMenu, elsewhere!.Request is not null), Is.EqualTo((true, true)));
        Game.TakeErrors();
    }

    [Test]
    public void Nor_does_a_login_that_has_ended_read_as_one()
    {
        SitDown();
        // The logins end before the cut, so that the attempt to reconnect is what runs into it.
        Services.EndLogins();
        Services.Break(Fault.Cut, "match");
        Services.Mend();
        Await<FlavoredDismissablePrompt>();
        Assert.That(Words, Has.Some.Contains("sign in again").And.None.StartsWith(Told));
        Game.TakeErrors();
    }

    [Test]
    public void A_seat_that_was_forgotten_during_a_sleep_is_none_that_was_taken()
    {
        SitDown();
        lost = Table;
        // The host's last word is still waiting when the computer falls asleep.
        Opposite.Chat("Good night");
        // Waits in real time without running the host, so the message reaches the opponent's side
        // while the game itself has had no frame in which to read the answer.
        Assert.That(SpinWait.SpinUntil(() => Opposite.Heard[^1].Contains("Good night"), TimeSpan.FromSeconds(20)));
        Services.ForgetSeats();
        using var opponent = Bobby.Play(Session.GameID);
        SleepForAnHour();
        AwaitNewTable();
    }

    [TestCase(0, false)]
    [TestCase(0, false, 1)]
    [TestCase(2, false)]
    [TestCase(2, true)]
    public void A_host_that_forgets_seats_now_and_then_is_no_second_device(int secondsAway, bool isOpponentBack, int hoursAsleep = 0)
    {
        SitDown();
        for (var times = 0; times < 3; times++)
        {
            // Noted anew in every round. With the table of the first round still in lost, the
            // second wait would be over at once, because the present table already differs from
            // it.
            lost = Table;
            if (secondsAway > 0)
                Services.Break(Fault.Refusing, "match");
            Services.ForgetSeats();
            if (isOpponentBack)
                Bobby.Play(Session.GameID);
            Host.RunSeconds(secondsAway);
            Services.Mend();
            AwaitNewTable();
            // Rounds lie two minutes apart, or ten seconds and the hours asleep. With zero hours
            // the sleep below adds nothing.
            Host.RunSeconds(hoursAsleep > 0 ? 10 : 120);
            Host.Sleep(TimeSpan.FromHours(hoursAsleep));
        }
    }

    [Test]
    public void Nor_is_a_network_that_breaks_three_times_in_a_minute()
    {
        SitDown();
        for (var times = 0; times < 3; times++)
        {
            lost = Table;
            Services.Break(Fault.Cut, "match");
            Services.Break(Fault.Refusing, "match");
            // Three breaks of 16 seconds make 48 seconds away in all.
            Host.RunSeconds(16);
            Services.Mend();
            AwaitNewTable();
        }
        Assert.That(Game.Play(3), Is.EqualTo(3));
        Game.TakeErrors();
    }

    [Test]
    public void Nor_is_a_host_that_is_restarted_twice()
    {
        SitDown();
        for (var times = 0; times < 2; times++)
        {
            lost = Table;
            Services.Break(Fault.Refusing, "match");
            Host.RunSeconds(6);
            Services.Mend();
            AwaitNewTable();
        }
        Game.TakeErrors();
    }

    [Test]
    public void A_table_that_comes_back_by_itself_leaves_the_seat_to_the_device_in_hand()
    {
        SitDown();
        second = Services.AddPeer(Mirabelle);
        lost = Table;
        Host.Network.Pretended = Reachability.None;
        Host.RunSeconds(30);
        Host.Network.Pretended = null;
        AwaitNewTable();

        // The table that returned by itself must still give way, so lost now becomes that newer
        // table.
        LoseSeat();
        ReadOfSecondDevice();
    }

    /// <summary>The player sits down on the second device.</summary>
    private void LoseSeat()
    {
        // The table is noted before the other device sits down, as it might be replaced
        // afterwards. An earlier visit of the second device is ended first, so that it doesn't
        // hold two at once.
        lost = Table;
        elsewhere?.Dispose();
        elsewhere = second.Play(Session.GameID, answersAtOnce: false);
    }

    /// <summary>What has happened just before is only noticed afterwards.</summary>
    private void SleepForAnHour()
    {
        // The frame length is raised to an hour for this run and then restored, or all later waits
        // would leap ahead by hours.
        var (frame, standsStill) = (Host.FrameLength, Host.StandsStill);
        (Host.FrameLength, Host.StandsStill) = (3600, null);
        Host.RunFrames();
        (Host.FrameLength, Host.StandsStill) = (frame, standsStill);
    }

    private void ReadOfSecondDevice(float within = 3)
    {
        Host.RunUntil(() => Words.Any(static words => words.StartsWith(Told)), within);
        Await<ConfirmOrDenyPrompt>();
        // The message alone isn't enough: a table that had been replaced meanwhile would mean that
        // the device had taken the seat back.
        Assert.That(Table, Is.SameAs(lost));
    }

    private void AwaitNewTable()
    {
        Game.RunUntil(() => Game.IsAtTable && Table != lost);
        // A new table counts only when it can be played at.
        Assert.That(Game.RunToChoice());
    }

    /// <summary>The first word comes at once, and the table a moment later.</summary>
    private sealed class LongGreeting : IRoad
    {
        /// <summary>
        /// Kept for the whole life of the road and not per connection, so a later connection gets
        /// no early greeting.
        /// </summary>
        private bool hasGreeted;

        public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame)
        {
            // For a first frame F this gives the short frame at once and F a second later; for the
            // next frame G it gives G alone, also a second late.
            if (!hasGreeted)
                yield return ("90000000", TimeSpan.Zero);
            hasGreeted = true;
            yield return (frame, TimeSpan.FromSeconds(1));
        }

        public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame) => [(frame, TimeSpan.Zero)];
    }
}
