/*
 * Checks that FriendInvitationResponder reports through OnReceivedInvitesChanged whether
 * invitations to the local account are waiting, and that it falls silent once disabled.
 */
using ravirorade.menus;
using Stage;
using zyv.core;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;

namespace Tests;

public sealed class FriendInvitationResponderTests : ClientTest
{
    [Test]
    public void A_sign_learns_whether_anybody_waits_for_an_answer_while_it_is_on()
    {
        // Makes ada the local account, against which an invitation counts as received or sent.
        PlatformProvider.SetToken(new PlatformToken { AccountID = "ada" });
        var service = new SceneObject("Service", Finder.TAG).EnterScene().Add<PlatformProvider>();
        var sign = new FriendInvitationResponder();
        sign.OnReceivedInvitesChanged.Add(isAnyWaiting => Happened.Add($"{isAnyWaiting}"));
        new SceneObject("Sign") { sign }.EnterScene();

        service.Invitations.AddInvitation(new InvitationEntry { From = "bea", To = "ada" });
        // Replaces the list with an invitation that ada sent herself, so none is waiting for her
        // and False follows.
        service.Invitations.UpdateInvitations([new InvitationEntry { From = "ada", To = "cleo" }]);
        sign.enabled = false;
        service.Invitations.AddInvitation(new InvitationEntry { From = "bea", To = "ada" });

        Assert.That(TakeHappened(), Is.EqualTo("True, False"));
    }
}
