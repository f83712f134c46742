using ravirorade.match.commands;
using Services;
using Stage;
using zyv.core.match;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira's account sits at one online game on two devices. The game runs on the first; a <see cref="Peer"/> is the second.</summary>
public sealed class SecondDeviceTests : OnlineMatchTest
{
    private const string Told = "You have signed in on another device.";

    private Peer second = null!;
    private PeerMatch? elsewhere;
    private VeskOnlineMatch? lost;

    [TearDown]
    public void LeaveElsewhere() => elsewhere?.Dispose();

    [Test]
    public void The_device_that_was_there_first_stops_and_can_take_the_game_back([Values] bool returns)
    {
        SitDown();
        Game.Play(3);
        var offered = Game.Choice!.AvailableSelections.ToList();
        second = Services.AddPeer(Mirabelle);

        LoseSeat();
        AwaitNewTable();
        LoseSeat();
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.One.StartsWith(Told));
        Assert.That(Proofreader.Faults(), Is.Empty);
        SavePicture("second-device");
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
        Assert.That(Game.Play(3), Is.EqualTo(3));
    }

    [Test]
    public void A_host_that_forgets_seats_now_and_then_is_no_second_device()
    {
        SitDown();
        second = Services.AddPeer(Mirabelle);
        for (var times = 0; times < 3; times++)
        {
            LoseSeat();
            AwaitNewTable();
            Host.RunSeconds(120);
        }
        Assert.That(Game.Play(3), Is.EqualTo(3));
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

        LoseSeat();
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.One.StartsWith(Told));
    }

    /// <summary>The player sits down on the second device, and the first notices it.</summary>
    private void LoseSeat()
    {
        lost = Table;
        elsewhere?.Dispose();
        elsewhere = second.Play(Session.GameID, answersAtOnce: false);
        Game.RunUntil(() => lost.LeftBecauseOf != ReconnectBehaviour.None);
    }

    private void AwaitNewTable()
    {
        Game.RunUntil(() => Game.IsAtTable && Table != lost);
        Assert.That(Game.RunToChoice());
    }
}
