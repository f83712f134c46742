/*
 * Covers the list of games a player can return to: how it takes in a newer list, whose turn each
 * game shows, and how its turn timer is read. Mira is the local player throughout, and Game makes
 * a record in which Corvin is to act, so tests change only what they are about. Updates reuse the
 * entry of a game that is still listed, which lets whatever is bound to it go on working.
 */
using ravirorade.data;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Vesk;
using Vesk.utils.ids;
using zyv.core.data;

namespace Tests;

public sealed class ReconnectableGamesDataTests : LobbyTest
{
    [Test]
    public void A_refresh_keeps_what_is_still_listed_and_renews_whose_turn_it_is()
    {
        var (first, second, third) = (Game(), Game(), Game());
        var data = new ReconnectableGamesData([first, second, third]);
        // Copied before the update, so that the entries can be compared with those that remain.
        var before = data.Games.ToList();
        Assert.That(before.Select(IsOurTurn), Is.All.False);

        // Changes the saved record only. The entry made from it shows the new turn after
        // UpdateWith.
        first.activePlayer = Mira.accountID;
        // The new list names the third game before the first, yet the first is expected in front.
        data.UpdateWith([third, first]);
        Assert.That(data.Games, Is.EqualTo([before[0], before[2]]));
        Assert.That(data.Games.Select(IsOurTurn), Is.EqualTo([true, false]));

        // The second game was dropped by the update before, so it returns as a new entry and not
        // as the old one.
        data.UpdateWith([second]);
        Assert.That(data.Games.Single(), Is.Not.SameAs(before[1]), "it had left the list");
    }

    [Test]
    public void A_game_that_the_player_has_done_with_does_not_come_back_with_an_older_list()
    {
        var game = Game();
        var data = new ReconnectableGamesData([game]);
        // The removal has to be remembered, because a list requested earlier can still contain the
        // game. Of the two games given next, only the new one appears.
        data.Remove(data.Games[0]);
        data.UpdateWith([game, Game()]);
        Assert.That(data.Games.Select(each => each.GetOne<IDComponent<GameID>>().ID), Has.None.EqualTo(game.gameID).And.Exactly(1).Items);
    }

    /// <summary>
    /// Corvin is the active player in both cases. Once Mira is among those who must choose, the
    /// turn is hers.
    /// </summary>
    [TestCase(false, "Corvin")]
    [TestCase(true, "Mira")]
    public void Those_who_must_choose_count_before_the_active_player(bool isMiraToChoose, string current)
    {
        var game = Game();
        game.selectionPlayers = isMiraToChoose ? [Mira.accountID!] : [];
        var players = new ReconnectableGameData(game).Players;
        Assert.That(players.Single(player => player.GetOne<CurrentTurnPlayerData>().Current).GetOne<NameLookup>().Name, Does.EndWith(current));
        // Who is local doesn't depend on whose turn it is.
        Assert.That(players.Single(player => player.GetOne<CurrentTurnPlayerData>().IsLocalPlayer).GetOne<NameLookup>().Name, Is.EqualTo("Mira"));
    }

    [Test]
    public void A_row_tells_whether_the_player_must_act([Values] bool isMirasTurn)
    {
        var game = Game();
        game.activePlayer = isMirasTurn ? Mira.accountID : Corvin.accountID;
        var mark = new Image();
        new SceneObject("Row")
        {
            new SubscriptionProvider { Data = new ReconnectableGamesData([game]).Games[0] },
            new SceneObject("Mark") { mark }, new ActiveGameYourTurnRenderer { image = mark },
        }.EnterScene();
        // The renderer needs a frame on stage before the mark follows the data.
        Host.RunFrames(1);

        Assert.That(mark.gameObject.IsActive, Is.EqualTo(isMirasTurn));
    }

    /// <summary>
    /// 259,200 seconds are 3 times 86,400, so three days. The last number is the largest that 64
    /// bits hold, far beyond what a TimeSpan can take, and gives zero just as a word does.
    /// </summary>
    [TestCase("259200", 3)]
    [TestCase("soon", 0)]
    [TestCase("18446744073709551615", 0)]
    public void The_time_for_a_turn_is_in_seconds_and_nonsense_is_none(string option, int days)
    {
        var game = Game();
        game.options = new() { ["Timers"] = option };
        Assert.That(new ReconnectableGamesData([game]).Games[0].GetOne<ZOVMatchConfigData>().TurnTimer, Is.EqualTo(TimeSpan.FromDays(days)));
    }

    /// <summary>Corvin is to act.</summary>
    private static SaveMetaData Game() => new() { gameID = new GameID(), names = [Mira, Corvin], activePlayer = Corvin.accountID };

    /// <summary>
    /// Reads the turn from the game itself, where it means the local player's, and not from one of
    /// its players.
    /// </summary>
    private static bool IsOurTurn(DataComposition game) => game.GetOne<CurrentTurnPlayerData>().Current;
}
