/*
 * Checks the rows of the friend list and of the picker against what the friends service tells. A
 * test feeds Service, lets a frame pass so that the list can follow, and compares Shown. There a
 * row reads as its account, the flags that are on, and a star if its status indicator is active.
 */
using vorn.src.menus.friendList;

namespace Tests.older.friends;

public sealed class FriendListTests : FriendScreensTest
{
    /// <summary>The name of each row, with the flags that are on.</summary>
    private static string[] Shown =>
        [.. Rows.Select(row => string.Join(' ', [row.accountID, .. Flags.Where(flag => row.animator.GetBool(flag)), .. row.statusIndicator.gameObject.IsActive ? ["*"] : Array.Empty<string>()]))];

    [Test]
    public void Invitations_come_before_friends_and_the_list_follows_the_service()
    {
        Service.Friends.UpdateFriends([Friend("Cleo"), Friend("Bo", isOnline: true, playsThisGame: false)]);
        Service.Invitations.UpdateInvitations([From("Dora"), To("Eve")]);
        var list = Shown(AddList("List", new FriendListMenu()));
        // Friends were told with Cleo first, yet Bo stands above her because he is online. Rows of
        // invitations have no star, as their indicator is off.
        Assert.That(Shown, Is.EqualTo(["Eve SentInvitation", "Dora Invitation", "Bo Online DoesntOwnGame *", "Cleo *"]));

        // A row that is used again keeps nothing of whom it showed before.
        Service.Invitations.Clear();
        Service.Friends.UpdateFriends([Friend("Cleo")]);
        Host.RunFrames(1);
        // One friend is enough to keep the notice for an empty list away.
        Assert.That((string.Join(',', Shown), Rows.Single().nameLabel.Text, list.emptyList!.IsActive), Is.EqualTo(("Cleo *", "Cleo", false)));

        // No frame passes between clearing and filling, so the list must end with the new friends
        // although it never showed itself empty.
        Service.Friends.Clear();
        Service.Friends.UpdateFriends([Friend("Flo"), Friend("Gus")]);
        Host.RunFrames(1);
        Assert.That(Shown, Is.EqualTo(["Flo *", "Gus *"]));

        Service.Friends.Clear();
        Host.RunFrames(1);
        // Only with neither friends nor invitations does the notice appear.
        Assert.That((Shown.Length, list.emptyList.IsActive), Is.EqualTo((0, true)));
    }

    [Test]
    public void The_picker_offers_friends_with_the_game_and_without_another_seat()
    {
        var (bo, cleo) = (Friend("Bo"), Friend("Cleo", isOnline: true));
        Service.Friends.UpdateFriends([bo, cleo, Friend("Dora"), Friend("Eve", playsThisGame: false)]);
        var picker = AddList("Picker", new FriendSelectMenu());
        var seats = new CreateFriendGameData(3) { [0] = bo, [2] = cleo };
        // Cleo is passed as the present choice, so she stays on offer and is highlighted although
        // she has seat 2. Bo is missing because of seat 0, and Eve because she does not have the
        // game.
        picker.Init(seats, cleo);
        Shown(picker);
        Assert.That(Shown, Is.EqualTo(["Cleo Online Highlighted *", "Dora *"]));

        // The service tells of the same friends by new entries.
        Service.Friends.UpdateFriends([Friend("Bo"), Friend("Cleo"), Friend("Dora")]);
        Host.RunFrames(1);
        // Cleo's new entry is no longer online, yet she is still recognized as the choice, so
        // whole entries can not be what is compared.
        Assert.That(Shown, Is.EqualTo(["Cleo Highlighted *", "Dora *"]));

        // The choice closes the picker and must still be readable from LastSelected afterwards.
        Assert.That(After(Rows.Last().Event_Select), Is.Empty);
        Assert.That(picker.LastSelected?.AccountID, Is.EqualTo("Dora"));
    }
}
