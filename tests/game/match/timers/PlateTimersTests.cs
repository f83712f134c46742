/*
 * Checks the countdown dial on the players' plates by sending timer messages through the session
 * as offline messages. Display makes a fresh timer ID and returns it, and Hide needs that same ID
 * to take the dial away. Shown reads the dial back as a share between 0 and 1, or null while its
 * canvas group is transparent. The tests run the host's clock between these calls, since the dial
 * changes with time.
 */
using marro.match.timers;
using Stage.UI;
using Tricks.Table;
using Vesk.messages.timer;
using Vesk.utils.ids;
using zyv.core.session;

namespace Tests.Timers;

public class PlateTimersTests : WatchedTableTest
{
    [Test]
    public void A_countdown_drains_on_its_players_plate_until_it_is_hidden([Values] bool isOwn)
    {
        StartAtChoice(Solo());
        Host.FrameLength = 0.5f;
        var (side, other) = isOwn ? (TableSide.You, TableSide.Opponent) : (TableSide.Opponent, TableSide.You);

        var timer = Display(side, seconds: 25);
        // After 16 of 25 seconds the dial is still hidden. After 21 it must be seen, with a share
        // between 0.40 and 0.54 left.
        Host.RunSeconds(16);
        Assert.That(Shown(side), Is.Null);
        Host.RunSeconds(5);
        Assert.That(Shown(side), Is.EqualTo(0.47).Within(0.07));
        Assert.That(Shown(other), Is.Null);

        // A hide message with a foreign ID must leave the running countdown alone, even when it
        // names the right player.
        Hide(side, new TimerID(Guid.NewGuid()));
        Assert.That(Shown(side), Is.Not.Null);
        Hide(side, timer);
        Assert.That(Shown(side), Is.Null);
    }

    [Test]
    public void The_match_goes_on_meanwhile_and_a_countdown_changes_seats_with_its_player()
    {
        StartAtChoice(TricksTable.Deal("K4 B8 B2", "K2 B4 M2", matchType: "PassAndPlay"));
        // The countdown starts on the near plate. Once K4 is played the players change seats, and
        // the same countdown must be found on the far plate with no second message.
        Display(TableSide.You, seconds: 30);
        Host.RunSeconds(21);

        Play("K4");
        Game.RunToChoice();
        Host.RunFrames(2);

        Assert.That(Shown(TableSide.You), Is.Null);
        Assert.That(Shown(TableSide.Opponent), Is.InRange(0.5, 0.9));
    }

    [Explicit("Makes pictures to look at.")]
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    [TestCase(2560, 1440)]
    public void Their_picture(int width, int height)
    {
        Host.Screen.Resize(width, height, fullScreen: false);
        StartAtChoice(Solo());
        Display(TableSide.You, seconds: 30);
        Display(TableSide.Opponent, seconds: 25);
        // By now 7 of 30 seconds are left on one dial and 2 of 25 on the other, so the picture
        // shows two different shares.
        Host.RunSeconds(23);

        Pictures.Keep($"timers-{width}", Host);
    }

    /// <summary>The share of the dial that is left; none while it is hidden.</summary>
    private static float? Shown(TableSide side) =>
        Table.PlateOf(side).GetBelow<AnimateTimer>()!.timerImage is var face && CanvasGroup.AlphaAt(face.transform) > 0 ? face.FillAmount : null;

    /// <summary>
    /// Looked up anew at each call, so after a change of seats the same side gives the other
    /// player's ID.
    /// </summary>
    private static AccountID? PlayerAt(TableSide side) => (side == TableSide.You ? Seats.localPlayer : Seats.opponentPlayer).data!.OwningPlayerID;

    private static TimerID Display(TableSide side, int seconds)
    {
        var timer = new TimerID(Guid.NewGuid());
        SessionProvider.Find().DispatchOfflineMessage(new DisplayTimer { TimerID = timer, AccountID = PlayerAt(side), WaitTime = seconds }, sanitize: false);
        return timer;
    }

    /// <summary>
    /// Runs two frames after the message, so that callers can look at the dial at once. Display
    /// runs none and leaves that to the caller.
    /// </summary>
    private void Hide(TableSide side, TimerID timer)
    {
        SessionProvider.Find().DispatchOfflineMessage(new HideTimer { TimerID = timer, AccountID = PlayerAt(side) }, sanitize: false);
        Host.RunFrames(2);
    }
}
