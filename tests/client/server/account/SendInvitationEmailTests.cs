/*
 * Sends an invitation as the player who is logged in, whose token goes into the body as the
 * sender, and checks the status code for whole and broken answers.
 */
using zyv.core.platform.auth;
using zyv.core.platform.providers;

namespace Tests;

public sealed class SendInvitationEmailTests : AccountServiceTest
{
    /// <summary>
    /// A 302 counts as a failure here and keeps its number; without a whole answer the code is -1.
    /// </summary>
    [TestCase(204, 0)]
    [TestCase(302, 302)]
    [TestCase(404, 404)]
    [TestCase(Cut, -1)]
    [TestCase(Silent, -1)]
    public void The_service_writes_in_the_players_name(int status, int code)
    {
        LogIn();
        var server = ServeAnswer(status);

        var invitation = Run(new SendInvitationEmail(server.Url, "tricks", "bob@example.org", "en_US"));

        Assert.That(invitation.Status().Code, Is.EqualTo(code));
        Assert.That((server.Visits[0].Target, server.Visits[0].Body), Is.EqualTo((
            "/account/v2/sendinvitationemail",
            $$"""{"from":{{PlatformProvider.TokenString}},"to":"bob@example.org","locale":"en_US","client":"tricks"}""")));
    }
}
