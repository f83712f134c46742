/*
 * Changes and recovers passwords through PlatformProvider against a local server that answers,
 * refuses or falls silent. The result comes by callback into answer, and each test runs the host
 * until it is there, then checks what was sent.
 */
using zyv.core.platform.providers;

namespace Tests;

public sealed class PlatformProviderPasswordsTests : AccountServiceTest
{
    private PlatformProvider provider = null!;
    private (bool Succeeded, string? Text)? answer;

    [SetUp]
    public void MakeProvider()
    {
        provider = Managers.Add(new PlatformProvider());
        // An answer left from an earlier case would end the next wait at once.
        answer = null;
        LogIn();
    }

    /// <summary>
    /// Just the 400 hands its body to the caller. A 500, a cut answer and silence give null, which
    /// is how the caller tells them from a refusal.
    /// </summary>
    [TestCase(204, "", true, null)]
    [TestCase(400, """{"message":"Invalid username/password"}""", false, """{"message":"Invalid username/password"}""")]
    [TestCase(500, "The database is busy.", false, null)]
    [TestCase(Cut, "{", false, null)]
    [TestCase(Silent, "", false, null)]
    public void A_refusal_can_be_told_from_a_service_out_of_reach(int status, string body, bool succeeded, string? text)
    {
        var server = ServeAnswer(status, body);

        provider.ChangePassword(server.Url, Password, "moon river 8", (succeeded, text) => answer = (succeeded, text));
        // The silent case ends when the request's own time is up, so the wait has to be longer
        // than that.
        Host.RunUntil(() => answer is not null, seconds: 31);

        Assert.That(answer, Is.EqualTo((succeeded, text)));
        Assert.That(Errors.Any(), Is.EqualTo(status is 500 or Cut or Silent));
        Assert.That(server.Visits[0].Headers["Content-Type"], Is.EqualTo("application/json"));
        Assert.That(server.Visits[0].Body, Is.EqualTo(
            $$"""{"token":{{PlatformProvider.TokenString}},"old_password":"{{Password}}","new_password":"moon river 8"}"""));
    }

    [TestCase(200, true)]
    [TestCase(404, false)]
    [TestCase(Silent, false)]
    [TestCase(HungUp, false)]
    public void A_forgotten_password_is_asked_for_once_and_by_address_alone(int status, bool succeeded)
    {
        var server = ServeAnswer(status);

        provider.ForgotPassword($"{server.Url}/recover?username=ann", (succeeded, text) => answer = (succeeded, text));
        Host.RunUntil(() => answer is not null, seconds: 31);

        // One visit in each case: even after a lost connection the request isn't repeated.
        Assert.That(server.Visits.Select(visit => $"{visit.Method} {visit.Target}"), Is.EqualTo(["GET /recover?username=ann"]));
        Assert.That(answer?.Succeeded, Is.EqualTo(succeeded));
    }
}
