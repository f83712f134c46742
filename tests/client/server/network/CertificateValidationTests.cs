using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace Tests;

public sealed class CertificateValidationTests : ServerTest
{
    [Test]
    public void A_server_that_vouches_for_itself_hears_nothing_and_the_log_says_why()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var heard = Task.Run(() => Listen(listener));
        var request = new HttpPostRequest($"https://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/", "password");

        CommandUtil.Execute(request);
        Host.RunUntil(() => request.Completed);
        WaitUntil(() => heard.IsCompleted);

        Assert.That(request.Status().Code, Is.EqualTo(ZyvWebRequestCommand.ErrorCodes.NetworkError));
        Assert.That((heard.Result, Logged.Count(entry => entry.Contains("Failing certificate validation due to"))), Is.EqualTo((0, 1)));
    }

    /// <returns>How many bytes the client has sent.</returns>
    private static async Task<int> Listen(TcpListener listener)
    {
        using var key = RSA.Create();
        var request = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        using var client = await listener.AcceptTcpClientAsync();
        try
        {
            await using var stream = new SslStream(client.GetStream());
            await stream.AuthenticateAsServerAsync(certificate);
            return await stream.ReadAsync(new byte[100]);
        }
        catch (Exception exception) when (exception is IOException or System.Security.Authentication.AuthenticationException)
        {
            return 0;
        }
    }
}
