/*
 * Drives the game's friends and invitation lists against the social service, while a second
 * player, Bob, acts from outside. Each test starts with Ada logged in and connected. Then one side
 * acts, and Expect runs frames until the lists, joined into one string, read as they should.
 * Faults set on the services show how the client recovers and how long a request waits.
 */
using platformCore.friend;
using Services;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>The game's own friends lists against the services, and another player who acts on them.</summary>
public sealed class StandInSocialTests : ServicesTest
{
    private PlatformProvider provider = null!;
    private Account ada = null!;
    private Peer bob = null!;

    /// <summary>
    /// Friends come first, then invitations. The last five characters of a name, such as "+1002",
    /// are cut off; without friends or invitations the string is empty.
    /// </summary>
    private string Lists => string.Join(", ",
    [
        .. provider.Friends.All.Select(friend => $"{friend.ScreenName} {(friend.Online ? "online" : "offline")}"),
        .. provider.Invitations.All.Select(invitation => $"{invitation.FromUsername![..^5]} invites {invitation.ToUsername![..^5]}"),
    ]);

    [SetUp]
    public void LogIn()
    {
        provider = Managers.Add(new PlatformProvider());
        // Accounts are numbered in the order they are added, so Ada has to come before Bob: the
        // tests rely on "Adamine+1001" and "Bobby+1002".
        ada = Services.AddAccount("ada@example.org", "abc123", "Adamine");
        bob = Services.AddPeer("Bobby");
        PlatformProvider.SetToken(Services.TokenOf(ada));
        provider.Connect(Prefs.SocialService + "Tricks", "tricks");
        // Connecting goes on over several frames, so a test may start only when the roster limit
        // has arrived.
        Host.RunUntil(() => provider.MaxRosterLimit > 0);
    }

    [Test]
    public void Two_players_become_friends_see_each_other_come_and_go_and_part()
    {
        bob.Invite("Adamine+1001");
        Expect("Bobby invites Adamine");
        Run(new AcceptFriendInvitation(bob.Account.ID));
        Expect("Bobby online");
        bob.Quit();
        Expect("Bobby offline");
        bob.ComeOnline();
        Expect("Bobby online");
        Run(new RemoveFriend(bob.Account.ID));
        Expect("");
        // Bob's side is no part of Lists, so the last message he heard has to show that the
        // removal reached him too.
        WaitUntil(() => bob.Heard[^1].Contains("RosterRemoval"));
    }

    [Test]
    public void Invitations_go_by_address_and_name_and_end_on_both_sides()
    {
        foreach (var name in new[] { "bobby@example.org", "bobby+1002" })
        {
            Run(new SendFriendInvitation(name));
            Expect("Adamine invites Bobby");
            // The refusal empties the lists again, so that the second round, by name, starts like
            // the first.
            bob.Decline(ada);
            Expect("");
        }
        Assert.That(Run(new SendFriendInvitation("Nobody+1000")).Status().Code, Is.EqualTo(404));

        bob.Invite("ada@example.org");
        Expect("Bobby invites Adamine");
        bob.Withdraw(ada);
        Expect("");
    }

    [Test]
    public void After_a_cut_the_lists_are_right_again()
    {
        Services.Befriend(ada, bob.Account);
        Services.Break(Fault.Cut, "social");
        Host.RunUntil(() => !provider.Connected);
        // The fault lasts until Mend, so 15 seconds bring no connection. Afterwards the client has
        // 11 seconds to reconnect by itself, as the test never calls Connect again.
        Host.RunSeconds(15);
        Assert.That(provider.Connected, Is.False);

        Services.Mend();
        Host.RunUntil(() => Lists == "Bobby online", seconds: 11);
    }

    /// <summary>
    /// A disturbed invitation gets no usable reply and runs into the interruption after 10 seconds,
    /// even when the service refuses at once. Undisturbed, it takes no game time.
    /// </summary>
    [TestCase(Fault.Slow, 10)]
    [TestCase(Fault.Refusing, 10)]
    [TestCase(Fault.Garbled, 10)]
    [TestCase(null, 0)]
    public void Only_a_fault_makes_a_request_wait_in_vain(Fault? fault, int seconds)
    {
        if (fault is { } broken)
            Services.Break(broken);
        var begin = Stage.Clock.Time;
        Run(new SendFriendInvitation("Bobby+1002").InterruptAfter(10).AsCommand());
        Assert.That(Stage.Clock.Time - begin, Is.EqualTo(seconds).Within(0.2));
    }

    private void Expect(string lists)
    {
        try
        {
            Host.RunUntil(() => Lists == lists, seconds: 1);
        }
        catch (TimeoutException)
        {
            // Reached when a second of game time wasn't enough. The assertion fails with both
            // strings, which tells more than the timeout would.
            Assert.That(Lists, Is.EqualTo(lists));
        }
    }
}
