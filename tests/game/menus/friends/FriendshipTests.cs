/*
 * Follows friendships from both sides: Mirabelle acts through the screens, while Bobby acts
 * directly at the services. After a step, Expect waits until the open list reads as given, so what
 * is tested is also that news reaches the list without reopening it. The three constants are the
 * states between which most stories move.
 */
using ravirorade.menus;
using ravirorade.menus.prompts;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using static Tests.FriendsOnScreen;

namespace Tests;

/// <summary>Players become friends and part, through the screens alone, while the open list follows.</summary>
public sealed class FriendshipTests : FriendshipTest
{
    private const string Empty = "Invitations 0, Online 0, Offline 0";
    private const string Invitation = "Invitations 1: Bobby, Online 0, Offline 0";
    private const string Friendship = "Invitations 0, Online 1: Bobby, Offline 0";

    /// <summary>
    /// Read from the animator of the menu's badge, which exists only while the menu is in the
    /// scene.
    /// </summary>
    private static bool IsMarked => Scenes.Find<PendingFriendRequestRenderer>()!.animator.GetBool(PendingFriendRequestRenderer.PendingRequests);

    /// <summary>
    /// Bobby can be found by address or by name and number, here in lower case and with a space
    /// instead of the plus sign.
    /// </summary>
    [TestCase("bobby@example.org")]
    [TestCase("bobby 1002")]
    public void Whoever_accepts_is_a_friend_comes_and_goes_and_can_be_removed(string name)
    {
        OpenList();
        Invite(name);
        Read("on its way");
        Expect(Invitation);
        Bobby.Accept(Mirabelle);
        Expect(Friendship);
        Bobby.Quit();
        Expect("Invitations 0, Online 0, Offline 1: Bobby");

        Press("Bobby");
        Press("Remove from friends");
        Press("Remove");
        Expect(Empty);
    }

    /// <summary>
    /// The mark must appear before the list is ever opened, and be gone once the invitation is
    /// accepted or declined.
    /// </summary>
    [TestCase("Accept", Friendship)]
    [TestCase("Decline", Empty)]
    public void An_invitation_is_marked_in_the_menu_until_it_is_answered(string answer, string list)
    {
        LogIn();
        Bobby.Invite("Mirabelle+1001");
        Game.RunUntil(() => IsMarked);
        Press("Friends");
        Press(answer);
        Expect(list);
        Assert.That(IsMarked, Is.False);
    }

    /// <summary>
    /// Two rows offer the same "Accept", so the press has to go by the row; the other invitation
    /// must stay untouched.
    /// </summary>
    [Test]
    public void Of_two_who_want_to_be_friends_only_the_one_who_is_accepted_becomes_one()
    {
        OpenList();
        Bobby.Invite(Email);
        Services.AddPeer("Corvin").Invite(Email);
        Expect("Invitations 2: Bobby Corvin, Online 0, Offline 0");
        PressBeside("Corvin", "Accept");
        Expect("Invitations 1: Bobby, Online 1: Corvin, Offline 0");
    }

    [Test]
    public void Either_can_take_an_invitation_back_and_end_the_friendship()
    {
        OpenList();
        Bobby.Invite(Email);
        Expect(Invitation);
        Bobby.Withdraw(Mirabelle);
        Expect(Empty);

        // The same two players go on from the empty list, so a withdrawn invitation must not stand
        // in the way of a new one.
        Invite("Bobby+1002");
        Read("on its way");
        Press("Take back");
        Expect(Empty);

        Bobby.Invite(Email);
        Press("Accept");
        Expect(Friendship);
        Bobby.Remove(Mirabelle);
        Expect(Empty);
    }

    [Test]
    public void Who_has_left_before_the_yes_is_removed_already()
    {
        OpenList(() => Services.Befriend(Mirabelle, Bobby.Account));
        Press("Bobby");
        Press("Remove from friends");
        // The question must be open before Bobby leaves, and the game must know that he has left
        // before the yes. Then the yes has nobody to remove, and still ends in an empty list.
        Control("Remove");
        Bobby.Remove(Mirabelle);
        Game.RunUntil(static () => Mira.Service.Friends.All.Count == 0);
        Press("Remove");
        Expect(Empty);
    }

    [Test]
    public void A_name_that_nobody_has_is_there_again_to_be_corrected()
    {
        OpenList();
        Invite("Bobby+1000");
        Read("Nobody has this");
        Press("Add a friend");
        Await<AddFriendPrompt>();
        // The refused name is still in the field: End and Backspace take off the last 0, and the 2
        // makes it Bobby+1002.
        Host.Press(Key.End);
        Host.Press(Key.Backspace);
        Host.Type("2\n");
        Read("on its way");
    }

    /// <summary>
    /// Her own address and name are recognised regardless of case or separator, and unlike a
    /// mistyped name they aren't kept as a draft.
    /// </summary>
    [TestCase("MIRA@example.org")]
    [TestCase("Mirabelle 1001")]
    public void Whoever_types_the_own_address_or_name_reads_so(string own)
    {
        OpenList();
        Invite(own);
        Read("That's your own");
        Press("Add a friend");
        Assert.That(Await<AddFriendPrompt>().Draft, Is.Empty);
    }

    /// <summary>
    /// Waits up to 60 frames for the list to read as expected; the assertion afterwards then shows
    /// the text that it had instead.
    /// </summary>
    private void Expect(string groups)
    {
        Await<FriendsListPrompt>();
        for (var frames = 0; frames < 60 && Groups != groups; frames++)
            Host.RunFrames(1);
        Assert.That(Groups, Is.EqualTo(groups));
    }
}
