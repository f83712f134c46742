using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using Stage;
using zyv.core.networking;
using zyv.core.networking.trellServer.exceptions;
using zyv.core.trellServer.raw;

namespace zyv.core.trellServer;

/// <summary>One encrypted connection, from its opening to its end. A <see cref="TrellSocket"/> may outlive several.</summary>
/// <param name="traffic">Outlasts it if another connection is to take its place.</param>
internal sealed class TrellConnection(string? hostname, int port, SocketOptions options, Traffic traffic) : IDisposable
{
    /// <summary>For all that comes before it is of use: connecting, and the server's grant.</summary>
    public static readonly TimeSpan TimeToOpen = TimeSpan.FromSeconds(30);

    private readonly TcpClient client = new();
    private readonly CancellationTokenSource givenUp = new(TimeToOpen, Host.Current.Time);
    private CancellationTokenRegistration timeout;
    private SslStream? stream;

    /// <summary>For the socket alone, which asks and tells under its lock.</summary>
    public bool IsSending { get; set; }

    public async Task Open()
    {
        timeout = givenUp.Token.Register(traffic.GiveUp);
        await Connect();
        client.NoDelay = options.NoDelay;
        Stream bare = client.GetStream();
        stream = new SslStream(Traffic.Tap?.Invoke(bare) ?? bare);

        var validator = new CertificateValidator(options.ServerCertificates, allowSelfSigned: false, allowExpired: false);
        await stream.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
        {
            TargetHost = options.TargetHost ?? hostname,
            ClientCertificates = options.ClientCertificates,
            EnabledSslProtocols = SslProtocols.Tls12 | SslProtocols.Tls13,
            CertificateRevocationCheckMode = X509RevocationMode.Online,
            RemoteCertificateValidationCallback = validator.ValidateRemoteCertificate,
            LocalCertificateSelectionCallback = validator.SelectLocalCertificate!,
        }, givenUp.Token);
        traffic.BecomeOpenSocket();
    }

    /// <summary>From now on it may last for ever.</summary>
    public void LiftTimeLimit() => givenUp.CancelAfter(Timeout.InfiniteTimeSpan);

    public Task<RawMessage> Read() => FrameFormat.Read(stream!, givenUp.Token);

    /// <summary>One at a time.</summary>
    public ValueTask Write(byte[] frame) => stream!.WriteAsync(frame, givenUp.Token);

    /// <summary>Ends it without a word. Whoever opens, reads or writes fails.</summary>
    public void Dispose()
    {
        timeout.Unregister();
        givenUp.CancelAsync();
        stream?.Dispose();
        client.Dispose();
    }

    private async Task Connect()
    {
        if (hostname is null)
            throw new InvalidHostname();
        if (port is < IPEndPoint.MinPort or > IPEndPoint.MaxPort)
            throw new InvalidPort(port);

        var addresses = await Dns.GetHostAddressesAsync(hostname, givenUp.Token);
        try
        {
            await client.ConnectAsync(addresses, port, givenUp.Token);
        }
        catch (SocketException exception) when (exception.SocketErrorCode == SocketError.AddressNotAvailable)
        {
            Log.Error($"Unable to connect to {hostname}:{port}, resolved to: {string.Join("\n\n", addresses.AsEnumerable())}");
            throw;
        }
    }
}
