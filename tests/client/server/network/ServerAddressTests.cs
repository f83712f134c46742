/*
 * Checks which addresses may be sent secrets, first by asking ServerAddress directly, then by
 * executing requests that carry a secret to a plain http address.
 */
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.networking.commands;

namespace Tests;

public sealed class ServerAddressTests : ServerTest
{
    // It belongs to nobody, by agreement.
    private const string Elsewhere = "http://192.0.2.1/login";

    /// <summary>
    /// Encrypted schemes and this machine pass without the preference. A name that merely begins
    /// with localhost does not, and an address without a scheme is refused even when plain
    /// connections are allowed.
    /// </summary>
    [TestCase("https://192.0.2.1", false, true)]
    [TestCase("wss://192.0.2.1", false, true)]
    [TestCase("http://127.0.0.1:8080", false, true)]
    [TestCase("ws://localhost", false, true)]
    [TestCase("ws://localhost.example.org", false, false)]
    [TestCase("http://192.0.2.1", false, false)]
    [TestCase("http://192.0.2.1", true, true)]
    [TestCase("nowhere", true, false)]
    public void Secrets_travel_encrypted_or_stay_on_this_machine(string address, bool allowPlain, bool may)
    {
        Prefs.AllowPlainConnections.SetWithoutSave(allowPlain);
        Assert.That(ServerAddress.MayCarrySecrets(address), Is.EqualTo(may));
    }

    [Test]
    public void A_request_that_would_tell_a_secret_fails_before_it_leaves_and_the_log_names_the_switch()
    {
        var token = new Dictionary<string, string> { ["zyv_platform_token"] = "signed" };
        // The secret sits in the body of one request and in a header of the other, so both places
        // have to be noticed.
        ZyvWebRequestCommand[] requests = [new HttpPostRequest(Elsewhere, "password=secret"), new ZyvWebRequestCommand(Elsewhere, requestHeaders: token)];
        foreach (var request in requests)
            CommandUtil.Execute(request);

        Assert.That(requests.Select(request => request.Status().Code), Is.All.EqualTo(ZyvWebRequestCommand.ErrorCodes.NetworkError));
        Assert.That(Logged, Has.Exactly(2).Contains("AllowPlainConnections").And.None.Contains("secret"));
    }
}
