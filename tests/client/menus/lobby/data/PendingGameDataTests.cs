/*
 * Checks how a game's record becomes four seats, and how a newer record is laid over them. The
 * seats are made once and then changed in place, so whoever holds one sees the update through its
 * version. Names and texts come from the set-up in LobbyTest.
 */
using ravirorade.data;
using Vesk.utils.ids;

namespace Tests;

public sealed class PendingGameDataTests : LobbyTest
{
    /// <summary>
    /// With three places and Corvin in the first, the second is offered to the player under the
    /// remembered name, the third is open and the fourth is off. No place is offered when Mira
    /// already sits in the game, or when Corvin has the last one; a computer's seat counts as
    /// filled.
    /// </summary>
    [TestCase(3, 0, false, "Human <b>Corvin filled", "Human Me", "Human Open", "Off ")]
    [TestCase(2, 0, true, "Human Mira filled", "Human Open", "Off ", "Off ")]
    [TestCase(1, 1, false, "Human <b>Corvin filled", "CPU Computer filled", "Off ", "Off ")]
    public void Seats_are_taken_open_the_computers_or_closed(int people, int computers, bool isOwn, params string[] expected)
    {
        var game = new PendingGameData(Record(people, computers, isOwn ? Mira : Corvin));

        Assert.That(game.PlayerData.Select(slot => $"{slot.GetOne<PlayerTypeData>().Type} {slot.GetOne<PendingGamePlayerAccountData>().PlayerName}"
            + (slot.GetOne<PlayerSlotLockData>().SlotFilled ? " filled" : "")), Is.EqualTo(expected));
        Assert.That(game.AlreadyInGame, Is.EqualTo(isOwn));
    }

    [Test]
    public void A_newer_record_changes_the_same_seats_and_only_players_who_are_others()
    {
        var game = new PendingGameData(Record(2, 0, Corvin));
        var seats = game.PlayerData.Select(slot => slot.GetOne<PendingGamePlayerAccountData>()).ToList();
        var versions = seats.ConvertAll(seat => seat.Version);

        // Corvin comes back with an equal ID that is another object, so seats must compare IDs by
        // value. His version stays, and just the second seat, now Mira's, changes.
        game.UpdateWith(Record(2, 0, new() { accountID = new AccountID(Corvin.accountID!.ToString()), username = Corvin.username }, Mira));

        Assert.That(seats.Zip(versions, (seat, version) => seat.Version != version), Is.EqualTo([false, true, false, false]));
        // The record names an unrelated creator, yet the first player in the game is taken for it.
        Assert.That(game.CreatorID, Is.EqualTo(Corvin.accountID));
    }

    [Test]
    public void A_record_without_players_is_an_empty_game_of_its_creator()
    {
        var record = Record(2, 0);
        // Null must be borne like an empty list; with no first player, the creator is the record's
        // own.
        record.PlayersInGame = null;
        var game = new PendingGameData(record);
        Assert.That((game.MatchIsEmpty, game.CreatorID), Is.EqualTo((true, record.CreatorID)));
    }
}
