/*
 * Runs the provider against a service that keeps accounts and answers by itself, with Bobby as a
 * second player on it. LogIn makes the friendship before it sets the token and connects, then
 * waits for a roster limit above zero as the sign that the profile is in. What reaches Bobby is
 * read from his Heard, and what reaches the player from the provider's handlers and lists.
 */
using Services;
using vorn.src.preferences;
using zyv.core.platform;
using zyv.core.platform.providers;
using zyv.core.platform.websocket;
using zyv.core.platform.websocket.incoming;

namespace Tests;

/// <summary>Adamine and Bobby are friends, and both are online.</summary>
public sealed class PlatformProviderRequestsTests : ServicesTest
{
    private PlatformProvider provider = null!;
    private Peer bob = null!;

    [SetUp]
    public void LogIn()
    {
        var ada = Services.AddAccount("ada@example.org", "abc123", "Adamine");
        bob = Services.AddPeer("Bobby");
        Services.Befriend(ada, bob.Account);
        provider = Managers.Add(new PlatformProvider());
        PlatformProvider.SetToken(Services.TokenOf(ada));
        provider.Connect(Prefs.SocialService + "Tricks", "tricks");
        Host.RunUntil(() => provider.MaxRosterLimit > 0);
    }

    [Test]
    public void Friends_hear_what_the_player_does_and_writes()
    {
        ChatReceived? chat = null;
        provider.AddHandler<ChatReceived>(message => chat = message);
        provider.SetUserStatus("dealing");
        provider.SendChatMessage(bob.Account.ID, "Your turn");
        Host.RunUntil(() => chat is not null);

        WaitUntil(() => bob.Heard[^1].Contains("Your turn"));
        Assert.That(bob.Heard, Has.Some.Contains("dealing"));
        // The chat heard here is the player's own message coming back, so the other user is its
        // receiver, Bobby, and not its sender.
        Assert.That((chat!.GetOtherUserID(), chat!.GetOtherUsername()), Is.EqualTo((bob.Account.ID, "Bobby+1002")));
    }

    [Test]
    public void A_blocked_player_is_no_friend_any_more_and_invites_in_vain()
    {
        provider.BlockUser("Bobby+1002");
        Host.RunUntil(() => provider.Blocked.All.Count == 1);
        bob.Invite("ada@example.org");
        // The invitation is expected to leave no trace, so there is nothing to wait for and a
        // second is simply let pass.
        Host.RunSeconds(1);
        Assert.That((provider.Friends.All.Count, provider.Invitations.All.Count), Is.EqualTo((0, 0)));

        provider.UnblockUser(bob.Account.ID);
        // The service has kept the invitation that was not shown. Asking for the list again after
        // the unblocking brings it to light.
        provider.UpdateInvitations();
        Host.RunUntil(() => provider.Invitations.All.Count == 1);
        Assert.That(provider.Blocked.All, Is.Empty);
    }

    [Test]
    public void Each_list_can_be_asked_for_again()
    {
        // Empties the lists first, so that the friend found at the end can come only from the new
        // answers. The handlers are attached afterwards and do not count this clearing.
        provider.ClearUserData();
        var announced = 0;
        foreach (var list in new PlatformData[] { provider.Friends, provider.Invitations, provider.Blocked })
            list.OnUpdated += () => announced++;
        provider.UpdateFriends();
        provider.GetFriendRequests();
        provider.UpdateBlocked();
        Host.RunUntil(() => announced == 3);

        Assert.That(provider.Friends.All.Single().ToString(), Is.EqualTo("[RosterEntry(Bobby+1002, online:True, status:tricks: , playsThisGame:True)]"));
    }

    [Test]
    public void The_line_holds_while_nobody_has_anything_to_say()
    {
        provider.AddHandler<SocketDisconnected>(_ => Happened.Add("cut"));
        // A line that has gone silent is replaced after little more than a minute, so 200 seconds
        // without a cut show that the two sides keep it alive.
        Host.RunSeconds(200);
        Assert.That((provider.Connected, TakeHappened()), Is.EqualTo((true, "")));
    }
}
