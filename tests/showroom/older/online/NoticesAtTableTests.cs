/*
 * Checks notices, the end of the session and the opening of another game while Mira sits at an
 * online table. SitDown logs in, begins a game with Bobby, runs it to the first choice and returns
 * its ID. Tell sends only the message that the session has ended, while Terminate on the provider
 * ends the session itself; the second test uses both.
 */
using marro.matchMaking.commands;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.vesk.data;
using Services;
using Stage;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.notifications;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

/// <summary>Mira plays an online game with Bobby, at the table with the older screens.</summary>
public sealed class NoticesAtTableTests : OlderOnlineTest
{
    [Test]
    public void Notices_of_the_game_that_is_played_are_not_kept_for_later()
    {
        var game = SitDown();
        Finder.FindOrThrow<Notifications>().Request();
        var other = new GameID();
        // Notices of the running game stand before and after the other one, so neither the first
        // nor the last may simply be kept.
        foreach (var id in new[] { game, other, game })
            Services.Notify(Mirabelle, JSON.ToJSON(new PBMTurnReady { GameID = id, TurnNumber = 3, GameOptions = [] }));
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMGameEnded { GameID = game }));
        Host.RunSeconds(15);
        // A notice of another kind would give null here, so a kept PBMGameEnded would also break
        // the comparison.
        Assert.That(Finder.FindOrThrow<Notifications>().All.Select(static notice => (notice.Payload as PBMTurnReady)?.GameID), Is.EqualTo([other]));
    }

    [Test]
    public void The_end_of_the_session_leads_past_a_new_login_to_the_running_games()
    {
        SitDown();
        // A logout must not raise an alert at the table, unlike the timeout that follows.
        Tell(DisconnectReasons.Logout);
        Host.RunSeconds(1);
        Assert.That(Showing, Is.Empty);

        // The session is ended before the message is sent, so the way on leads to the login form.
        Finder.FindOrThrow<SessionProvider>().Terminate(DisconnectReasons.Timeout);
        Tell(DisconnectReasons.Timeout);
        AwaitScreen<DisconnectedAlert>();
        Assert.That(Words, Has.Member("Connection Timed Out"));
        Press("OK");
        AwaitScreen<LoginForm>();
        // Time must run at normal speed again once the table has been left.
        Assert.That(Clock.Scale, Is.EqualTo(1));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Another_game_can_be_opened_from_the_table_and_from_the_menus(bool isAtTable)
    {
        if (isAtTable)
            SitDown();
        else
            LogIn();
        // The service refuses the turn request, so the game can't be opened and the failure is
        // seen from both places.
        Services.Break(Fault.Refusing, "playturn");
        CommandUtil.Execute(new MoveToPBMPlaymat(new GameID()));
        Read("can't be opened");
        Host.RunSeconds(2);
        // The fade to black for the move must be undone after the failure, or the player would be
        // left with a dark screen.
        Assert.That(MarroCameraFade.IsBlack(), Is.False);
        Game.TakeErrors();
    }

    private GameID SitDown()
    {
        LogIn();
        MatchModel.Find().MatchType = zyv.core.match.MatchType.Solo; // As after a game with the computer.
        var session = Services.BeginGame(Mirabelle, Bobby.Account, seed: 7);
        Game.Run(new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        // Reaching a choice proves that the table is in play before the test goes on.
        Assert.That(Game.RunToChoice());
        // The model must carry the session's ID first, since notices are told apart by the game
        // they belong to.
        Game.RunUntil(() => MatchModel.Find().GameID == session.GameID);
        return session.GameID!;
    }

    /// <summary>
    /// Dispatches the message directly, so listeners hear the reason without the session being
    /// terminated here.
    /// </summary>
    private static void Tell(DisconnectReasons reason) =>
        Finder.FindOrThrow<SessionProvider>().DispatchOfflineMessage(new SessionProvider.Disconnected { Reason = reason }, sanitize: false);
}
