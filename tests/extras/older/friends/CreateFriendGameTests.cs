/*
 * Checks the screen on which a player chooses friends for a game: who has which seat, which seats
 * can be cleared and when the challenge button works or is seen. Build makes a screen with three
 * seats and a picker that knows Bo and Cleo. The tests fill seats through Init or the picker and
 * read the result from Seats and Challenge.
 */
using marro;
using Stage;
using Stage.UI;
using vorn.src.menus.friendList;
using zyv.core.input.compositeModule;
using zyv.core.platform.websocket.incoming;

namespace Tests.older.friends;

public sealed class CreateFriendGameTests : FriendScreensTest
{
    private readonly List<CreateFriendGameSlot> seats = [];
    private CreateFriendGame screen = null!;

    /// <summary>
    /// One word for each seat, with a dash if its remove button is active: "Bo- free free-" means
    /// Bo, an empty seat and a third one that can be cleared.
    /// </summary>
    private string Seats => string.Join(' ', seats.Select(seat => $"{seat.nameLabel.Text}{(seat.removeButton.IsActive ? "-" : "")}"));

    private (bool Usable, bool Seen) Challenge => (screen.createGameButton.Interactable, screen.createGameButton.gameObject.IsActive);

    [SetUp]
    public void Build()
    {
        // NUnit by default uses one instance for all tests of a class, so seats of an earlier test
        // would otherwise remain in the list.
        seats.Clear();
        screen = Add("Game", new CreateFriendGame { createGameButton = AddButton("Challenge") });
        screen.gameObject.Add(new ManagedDataProvider());
        for (var number = 0; number < 3; number++)
        {
            seats.Add(new CreateFriendGameSlot { slotNumber = number, emptyNameText = "free", nameLabel = new Label(), removeButton = new SceneObject("Remove") });
            screen.gameObject.Add(new SceneObject("Seat") { seats[^1], new SceneObject("Name") { seats[^1].nameLabel }, seats[^1].removeButton });
        }
        Service.Friends.UpdateFriends([Friend("Bo"), Friend("Cleo")]);
        AddList("Picker", new FriendSelectMenu());
        Host.RunFrames(2);
    }

    [Test]
    public void A_friend_who_is_picked_takes_the_seat_and_can_be_sent_away()
    {
        // The third entry has an account but no user name. Its label reads like an empty seat, but
        // the seat is taken, so it keeps its remove button.
        screen.Init([Friend("Bo"), null, new RosterEntry { AccountID = "nameless" }]);
        Shown(screen);
        Assert.That((Seats, Challenge), Is.EqualTo(("Bo- free free-", (true, true))));

        Assert.That(After(() => screen.Event_SelectFriend(1)), Is.EqualTo("Game Picker"));
        // Bo has a seat already, which leaves Cleo as the only row; with another one Single would
        // throw.
        Assert.That(After(Rows.Single().Event_Select), Is.EqualTo("Game"));
        Assert.That(Seats, Is.EqualTo("Bo- Cleo- free-"));

        foreach (var seat in new[] { 0, 1, 2 })
            screen.Event_RemoveFriend(seat);
        Host.RunFrames(1);
        Assert.That((Seats, Challenge.Usable), Is.EqualTo(("free free free", false)));
    }

    [Test]
    public void Only_a_gamepad_finds_no_button_while_nobody_is_chosen()
    {
        var module = Events.Get<CurrentInputModuleType>()!;
        // If the module does not start with a gamepad, the test ends as inconclusive and not as
        // failed.
        Assume.That(module.IsGamepad);
        screen.Init(new RosterEntry?[3]);
        // With a gamepad the button is not just unusable but hidden too.
        Assert.That(Challenge, Is.EqualTo((false, false)));

        Events.Get<CompositeInputModule>()!.typeIdentifier = InputTypes.MouseOrTouch;
        Host.RunFrames(1);
        screen.Init([Friend("Bo"), null, null]);
        Assert.That(Challenge, Is.EqualTo((true, true)));
    }

    /// <summary>
    /// Three seats have the indexes 0 to 2, so these are the nearest ones outside.
    /// </summary>
    [TestCase(-1)]
    [TestCase(3)]
    public void A_seat_that_does_not_exist_stays_empty_with_a_word_in_the_log(int seat)
    {
        // The initializer goes through the indexer, which must log a wrong index and not throw.
        var seats = new CreateFriendGameData(3) { [seat] = Friend("Bo") };
        Assert.That((seats.AnySlotsOccupied, Logged.Single()), Is.EqualTo((false, $"Error: Trying to set slot in CreateFriendGameData with invalid index {seat}")));
    }
}
