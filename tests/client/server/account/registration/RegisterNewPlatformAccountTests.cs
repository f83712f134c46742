/*
 * Registers an account with a local service and checks the request, the status, the reason kept
 * for the player and the report to the statistics. Registration builds the command and Run carries
 * it through. A new Collector listens during each test, so its Reports show whether AccountCreated
 * was sent; a failure must leave them empty.
 */
using analytics;
using localization;
using Services;
using Stage;
using zyv.core.account.registration;

namespace Tests;

public sealed class RegisterNewPlatformAccountTests : AccountServiceTest
{
    /// <summary>
    /// Has an error number of its own: sent with a 409, the status keeps 409 while ErrorDetails
    /// takes 303 and "mail".
    /// </summary>
    private const string Refusal = """{"error":303,"txt":"Look at your mail.","loc":"mail","url":"https://example.org"}""";

    private Collector collector = null!;

    [SetUp]
    public void ListenToAnalytics() => collector = new Collector();

    [TearDown]
    public void StopListening() => collector.Dispose();

    [Test]
    public void A_new_account_is_told_to_the_service_and_to_the_statistics()
    {
        var server = ServeAnswer(200, Token);

        var registration = Run(Registration(server));

        Assert.That((registration.Status().Succeeded, registration.ErrorDetails), Is.EqualTo((true, (object?)null)));
        Assert.That((server.Visits[0].Target, server.Visits[0].Headers["Content-Type"], server.Visits[0].Body), Is.EqualTo((
            "/account/v2/createaccount?format=json", "application/json",
            $$"""{"FullName":"","username":"ann@example.org","password":"{{Password}}","ScreenName":"Annie","Language":"en_US"}""")));
        // The account_id comes from the service's answer, as the request holds none.
        Assert.That(collector.Reports.Cast<BaseAnalyticsMessage>().Select(message => (message.eventName, message.data!["account_id"])), Is.EqualTo(new[] { ("AccountCreated", Ann) }));
    }

    /// <summary>
    /// A 200 without an account is a failure with -1 and no reason. A plain JSON string becomes the
    /// key with its quotes still on. The cut answer holds a complete token, but it is shorter than
    /// announced and so counts as no connection.
    /// </summary>
    [TestCase(200, "{}", -1, null)]
    [TestCase(400, "\"error.name.taken\"", 400, "400: \"error.name.taken\"")]
    [TestCase(409, Refusal, 409, "303: mail")]
    [TestCase(500, "Sorry.", 500, null)]
    [TestCase(Cut, Token, 900952, "900952: dialogmessages.registration.noInternet")]
    [TestCase(Silent, "", 900952, "900952: dialogmessages.registration.noInternet")]
    public void Without_an_account_there_is_a_failure_and_mostly_a_reason(int status, string body, int code, string? reason)
    {
        var server = ServeAnswer(status, body);

        var registration = Run(Registration(server));

        var details = registration.ErrorDetails;
        Assert.That((registration.Status().Code, details is null ? null : $"{details.Code}: {details.LocKey}"), Is.EqualTo((code, reason)));
        Assert.That(collector.Reports, Is.Empty);
        Assert.That(Errors.Any(), Is.EqualTo(status == 500), "The player hears of a refusal. Only a broken service is an error.");
    }

    [Test]
    public void Without_a_network_nothing_is_sent()
    {
        // The code is 408 here, unlike the 900952 of a connection that breaks, but the text is the
        // same. The server is ready to accept, so zero visits mean that nothing was tried.
        Host.Network.Pretended = Reachability.None;
        var server = ServeAnswer(200, Token);

        var registration = Run(Registration(server));

        Assert.That((registration.Status().Code, registration.ErrorDetails!.LocKey, server.Visits.Count),
            Is.EqualTo((408, "dialogmessages.registration.noInternet", 0)));
    }

    private static RegisterNewPlatformAccount Registration(LocalServer server) =>
        new(new RegistrationRequest(server.Url, "tricks", "", "ann@example.org", Password, "Annie"), TextLocalization.Locale.en_US, getErrorDetails: true);
}
