/*
 * Checks that the friend commands ask the service for the right thing and end with its answer.
 * LogInWithFriends returns a line that has heard two messages, so a command's own is the third.
 * The commands mostly run under InterruptAfter, which ends an unanswered one with 408, while an
 * account that the service does not know gives 404.
 */
using platformCore.friend;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.websocket.incoming;

namespace Tests;

public sealed class FriendRequestTests : SocialTest
{
    private const string Change = """{"c":"InvitationEntry","v":{"from":"bea","to":"ada"}}""";
    private const string Unknown = """{"c":"AccountNotFound","v":{"username":"Nobody+0000"}}""";

    /// <summary>
    /// Each row holds a maker, the message expected from it, the service's answer and the final
    /// code, 0 for success. RemoveFriend asks for different things: cleo is a friend, so the
    /// relationship is removed, while dora is merely invited, so the invitation is withdrawn.
    /// </summary>
    private static readonly TestCaseData[] requests =
    [
        new(() => new AcceptFriendInvitation("bea"), """{"c":"AcceptInvitation","v":{"accountId":"bea"}}""", Change, 0),
        new(() => new DeclineFriendInvitation("bea"), """{"c":"DeclineInvitation","v":{"accountId":"bea"}}""", Change, 0),
        new(() => new RemoveFriend("cleo"), """{"c":"RemoveRelationship","v":{"accountId":"cleo"}}""", """{"c":"RosterRemoval","v":{"accountId":"cleo"}}""", 0),
        new(() => new RemoveFriend("dora"), """{"c":"RemoveInvitation","v":{"username":"Dora+0004","account_id":"dora"}}""", """{"c":"InvitationRemoval","v":{"from":"ada","to":"dora"}}""", 0),
        new(() => new SendFriendInvitation("Bea+0002"), """{"c":"CreateInvitation","v":{"username":"Bea+0002"}}""", Change, 0),
        new(() => new SendFriendInvitation(AccountID.Empty), """{"c":"CreateInvitationByAccountID","v":{"acctID":"00000000-0000-0000-0000-000000000000"}}""", Change, 0),
        new(() => new SendFriendInvitation("Nobody+0000"), """{"c":"CreateInvitation","v":{"username":"Nobody+0000"}}""", Unknown, 404),
    ];

    [TestCaseSource(nameof(requests))]
    public void A_request_ends_with_the_services_answer(Func<FriendRequest> make, string asked, string answered, int code)
    {
        var line = LogInWithFriends();
        var request = make();
        CommandUtil.Execute(request.InterruptAfter(10));
        Host.RunUntil(() => line.Heard.Count == 3);
        // Nine seconds stay just inside the limit of ten, so a request that ended without its
        // answer would be caught here.
        Host.RunSeconds(9);
        Assert.That((line.Heard[2], request.Completed), Is.EqualTo((asked, false)));

        line.Say(answered);
        Host.RunUntil(() => request.Completed);
        Assert.That(request.Status().Code, Is.EqualTo(code));
    }

    [Test]
    public void Without_an_answer_it_is_a_timeout_and_nothing_that_comes_later_changes_that()
    {
        var line = LogInWithFriends();
        FriendRequest[] open = [new SendFriendInvitation("Bea+0002"), new RemoveFriend("stranger")];
        foreach (var request in open)
            CommandUtil.Execute(request.InterruptAfter(10));
        Host.RunSeconds(11);

        line.Say(Unknown, Change);
        // Dora's invitation was there before and bea's comes with Change, the later of the two
        // frames, so by now both late answers have been read.
        Host.RunUntil(() => Provider.Invitations.All.Count == 2);
        Assert.That(open.Select(request => request.Status().Code), Is.EqualTo([408, 408]));
        // The login accounts for two messages and the invitation for the third. The stranger is in
        // neither list, so that command sends nothing and still ends as a timeout.
        Assert.That(line.Heard, Has.Count.EqualTo(3), "There was nothing to ask of the stranger.");
    }

    [Test]
    public void Nobody_is_invited_before_there_is_a_connection()
    {
        var invitation = new SendFriendInvitation("Bea+0002");
        // There is no time limit here: the command must see for itself, within one frame, that
        // nothing is connected.
        CommandUtil.Execute(invitation);
        Host.RunFrames(1);

        Assert.That((invitation.Completed, invitation.Status().Code), Is.EqualTo((true, CoreErrors.GENERIC_DISCONNECTED)));
    }

    /// <summary>
    /// Values makes NUnit run this for both true and false, with the invitation made after the cut
    /// or just before it.
    /// </summary>
    [Test]
    public void What_was_asked_during_an_outage_or_just_before_is_not_answered_by_the_lists_that_end_it([Values] bool isOut)
    {
        // A watched provider tries again within a few seconds, so the new line opens well before
        // the invitation's limit of ten seconds.
        Provider.IsWatched = true;
        var line = LogIn();
        var invitation = new SendFriendInvitation("Bea+0002");
        if (isOut)
            Cut();
        CommandUtil.Execute(invitation.InterruptAfter(10));
        if (!isOut)
            Cut();

        Host.RunUntil(() => Lines is [_, { Heard.Count: 1 }]);
        Lines[1].Say(Accepted, """{"c":"Profile","v":{"maxRosterLimit":50}}""");
        Host.RunUntil(() => Provider.MaxRosterLimit == 50);
        // The new profile fills the lists but must not pass for an answer, so the invitation ends
        // with NoAnswer.
        Host.RunUntil(() => invitation.Completed);
        Assert.That(invitation.Status().Code, Is.EqualTo(FriendRequest.NoAnswer));

        void Cut()
        {
            line.Cut();
            Host.RunUntil(() => !Provider.Connected);
        }
    }

    /// <summary>Cleo is a friend, and Dora is invited.</summary>
    private ServiceLine LogInWithFriends()
    {
        var line = LogIn();
        // Both entries go straight into the provider's lists. The service hears nothing of them,
        // so the count of messages on the line stays at two.
        Provider.Friends.AddFriend(new RosterEntry { AccountID = "cleo" });
        Provider.Invitations.AddInvitation(new InvitationEntry { From = "ada", To = "dora", ToUsername = "Dora+0004" });
        return line;
    }
}
