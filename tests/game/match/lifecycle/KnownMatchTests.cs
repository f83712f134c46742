/*
 * Checks that MatchModel names the right game and kind for matches on the device and on a server:
 * on starting, on returning, and when one match follows another directly. Known reads the model,
 * SetupOf supplies the local setups, and leaving must always clear the game ID.
 */
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Tricks.Solo;
using tricks.vesk;
using Vesk.utils.ids;
using zyv.core.match;
using MatchType = zyv.core.match.MatchType;

namespace Tests;

/// <summary>The match model says what is played at the table, however the player has come there, and nothing when the table is gone.</summary>
public sealed class KnownMatchTests : OnlineMatchTest
{
    /// <summary>
    /// Looks the model up at each read, so a comparison sees the present state. A null Game means
    /// that no match is known.
    /// </summary>
    private static (GameID? Game, MatchType Kind) Known => (MatchModel.Find().GameID, MatchModel.Find().MatchType);

    [TestCase("solo", MatchType.Solo)]
    [TestCase("challenge", MatchType.Solo)]
    [TestCase("tutorial", MatchType.Tutorial)]
    [TestCase("for two", MatchType.PassAndPlay)]
    public void A_match_on_this_device_is_known_until_it_is_left_and_again_when_it_goes_on(string match, MatchType kind)
    {
        Start();
        // The second visit resumes what the first has left behind, and the model must say the same
        // both times.
        for (var visit = 0; visit < 2; visit++)
        {
            var setup = SetupOf(match);
            Game.Start(setup);
            Assert.That((Known, MatchModel.Find().MatchInitData?.scenarioName), Is.EqualTo(((setup.gameID, kind), setup.scenarioName)));
            Assert.That(Game.RunToChoice());
            Game.Leave();
            Assert.That(Known.Game, Is.Null);
        }
    }

    [TestCase(false, MatchType.PBM)]
    [TestCase(true, MatchType.Friend)]
    public void So_is_a_match_on_a_server(bool isBetweenFriends, MatchType kind)
    {
        // The option is the text "True" or "False", and it decides between Friend and PBM.
        SitDown(new() { ["FriendGame"] = $"{isBetweenFriends}" });
        Assert.That(Known, Is.EqualTo((Session.GameID, kind)));
        Game.Leave();
        Assert.That(Known.Game, Is.Null);

        // The command names only the casual type, so the kind Friend must be found again from the
        // game itself.
        Game.Run(new ZOVPlayTurnCommand(Session.GameID!, 0, ZOVMatchTypes.CasualType));
        Assert.That(Known, Is.EqualTo((Session.GameID, kind)));
    }

    [Test]
    public void The_next_match_takes_the_place_of_the_last_without_the_menus_in_between()
    {
        BeginMatch();
        var next = Services.BeginGame(Mirabelle, Bobby.Account);
        // Solo stands twice in a row to cover a game that follows itself.
        foreach (var (match, kind) in new[] { ("solo", MatchType.Solo), ("solo", MatchType.Solo), ("for two", MatchType.PassAndPlay) })
        {
            Game.Start(SetupOf(match));
            Assert.That(Known, Is.EqualTo((SetupOf(match).gameID, kind)));
        }

        foreach (var session in new[] { Session, next })
        {
            Game.Run(new ChangeTable(new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0)));
            Assert.That(Known, Is.EqualTo((session.GameID, MatchType.PBM)));
        }
    }

    /// <summary>
    /// Any other name ends in the last arm, so a misspelt one plays "for two" instead of failing.
    /// </summary>
    private static TricksMatchInitData SetupOf(string match) => match switch
    {
        "solo" => Setups.Solo(),
        "challenge" => ChallengeLadder.All().First(),
        "tutorial" => Setups.Tutorial(),
        _ => Setups.PassAndPlay(),
    };
}
