/*
 * Exercises the lists of friends and invitations by themselves, without a connection. BeAda makes
 * ada the player before each test, so invitations to her count as received and those from her as
 * sent. Watch ties a list's OnUpdated to the updates counter, which lets a test check how often a
 * change was announced as well as what the list holds.
 */
using zyv.core;
using zyv.core.platform.authentication;
using zyv.core.platform.data;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

namespace Tests;

public sealed class PlatformListsTests : ClientTest
{
    private int updates;

    [SetUp]
    public void BeAda()
    {
        // NUnit by default runs all tests of a class on one instance, so the count would otherwise
        // carry over from the test before.
        updates = 0;
        PlatformProvider.SetToken(new PlatformToken { AccountID = "ada" });
    }

    [Test]
    public void Friends_who_are_online_come_first_and_each_group_by_name()
    {
        var friends = Watch(new PlatformFriends());
        friends.UpdateFriends([Friend("dora", isOnline: false), Friend("cleo", isOnline: true), Friend("Bea", isOnline: false)]);
        Assert.That(Names(), Is.EqualTo("cleo, Bea, dora"));

        friends.AddFriend(Friend("dora", isOnline: true));
        friends.AddFriend(Friend("abe", isOnline: false));
        // An entry with a known AccountID replaces the old one, which moves dora up to those
        // online. Names are ordered without regard to case: by character code Bea would come
        // before abe.
        Assert.That((Names(), friends.OnlineFriends), Is.EqualTo(("cleo, dora, abe, Bea", 2)));

        friends.RemoveFriend(new RosterRemoval { AccountID = "cleo" });
        friends.RemoveFriend(new RosterRemoval { AccountID = "nobody" });
        // The four updates are the first filling, two additions and the removal of cleo. Removing
        // somebody who is not in the list announces nothing.
        Assert.That((Names(), friends.OnlineFriends, updates), Is.EqualTo(("dora, abe, Bea", 1, 4)));

        string Names() => string.Join(", ", friends.All.Select(friend => friend.Username));
    }

    /// <summary>
    /// Either sign is enough: the flag itself, or a status whose Client equals
    /// ClientVersion.Client. A status from another game is none.
    /// </summary>
    [TestCase(true, "", true)]
    [TestCase(false, "tricks", true)]
    [TestCase(false, "other", false)]
    public void A_friend_who_is_seen_in_this_game_has_it_from_then_on(bool isToldSo, string online, bool hasGame)
    {
        ClientVersion.Client = "tricks";
        var friends = new PlatformFriends();
        friends.UpdateFriends([Friend("cleo", isOnline: false)]);

        friends.AddFriend(new RosterEntry { AccountID = "cleo", PlaysThisGame = isToldSo, Status = [new UserStatus { Client = online }] });
        // This entry has neither the flag nor a status, so a true value can only have been carried
        // over from the entry it replaces.
        friends.AddFriend(Friend("cleo", isOnline: false));
        Assert.That(friends.All.Single().PlaysThisGame, Is.EqualTo(hasGame));
    }

    [Test]
    public void Neither_blocked_players_nor_repetitions_get_into_the_invitations()
    {
        var invitations = Watch(new PlatformInvitations());
        // The check is set before the list is filled, so that it already applies to the first
        // invitations.
        invitations.SetIsBlocked(account => account == "eve");
        invitations.UpdateInvitations(new Invitations { ReceivedInvites = [Invitation("bea", "ada"), Invitation("eve", "ada")], SentInvites = [Invitation("ada", "cleo")] });
        invitations.AddInvitation(Invitation("bea", "ada"));
        invitations.AddInvitation(Invitation("eve", "ada"));

        Assert.That(invitations.ReceivedInvitations.Select(invitation => invitation.From), Is.EqualTo(["bea"]));
        Assert.That(invitations.SentInvitations.Select(invitation => invitation.To), Is.EqualTo(["cleo"]));
        // One filling and two additions make three. The repeated and the blocked invitation leave
        // the list as it was and are announced all the same.
        Assert.That(updates, Is.EqualTo(3), "Whoever waits for an answer hears of one.");
    }

    [TestCase("bea", "ada")]
    [TestCase("ada", "bea")]
    public void A_new_friend_needs_no_invitation_any_more(string from, string to)
    {
        var invitations = Watch(new PlatformInvitations());
        // The second invitation names bea too, but not the player, and must stay. What goes is the
        // one between the player and the new friend, whichever of them sent it.
        invitations.UpdateInvitations([Invitation(from, to), Invitation("bea", "cleo")]);
        invitations.RemoveInvitation(Friend("bea", isOnline: true));
        invitations.RemoveInvitation(Friend("bea", isOnline: true));

        // The filling and the first removal make two updates; the second removal finds nothing and
        // is silent.
        Assert.That((invitations.All.Single().To, updates), Is.EqualTo(("cleo", 2)));
    }

    private static RosterEntry Friend(string name, bool isOnline) => new() { AccountID = name, Username = name, Online = isOnline };

    private static InvitationEntry Invitation(string from, string to) => new() { From = from, To = to };

    private T Watch<T>(T list) where T : PlatformData
    {
        list.OnUpdated += () => updates++;
        return list;
    }
}
