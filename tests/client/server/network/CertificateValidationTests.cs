/*
 * Serves with a certificate made by TestCertificate and checks that a password request ends with
 * NetworkError, that the visit handler never runs, and that the log names failed certificate
 * validation exactly once.
 */
using Services;
using zyv.core.networking.commands;

namespace Tests;

public sealed class CertificateValidationTests : ServerTest
{
    [Test]
    public void A_server_that_vouches_for_itself_hears_nothing_and_the_log_says_why()
    {
        var server = Serve(visit => visit.Answer(200), TestCertificate.Make());
        var request = new HttpPostRequest(server.Url, "password");

        Run(request);

        Assert.That(request.Status().Code, Is.EqualTo(ZyvWebRequestCommand.ErrorCodes.NetworkError));
        Assert.That((server.Visits.Count, Logged.Count(entry => entry.Contains("Failing certificate validation due to"))), Is.EqualTo((0, 1)));
    }
}
