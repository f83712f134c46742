using System.Net;
using System.Net.Security;
using System.Text;
using Stage;
using zyv.core.platform.auth;

namespace zyv.core.networking;

/// <summary>
/// The one client through which all requests and sockets connect. Making it takes several frames' time and some megabytes:
/// so it is made at its first use, and that is never on the main thread.
/// </summary>
internal static class SharedHttpClient
{
    private static Lazy<HttpClient> client = new(Make);

    static SharedHttpClient() => Host.Made += Forget;

    public static HttpClient Instance => client.Value;

    public static bool IsMade => client.IsValueCreated;

    /// <summary>What went wrong, in a line: the outer exceptions only say that something did.</summary>
    public static string Describe(Exception failure) => failure.GetBaseException().Message;

    /// <summary>For a client of its own, whose servers the system doesn't judge.</summary>
    /// <param name="isTrusted">Called from any thread, for each encrypted connection.</param>
    public static SocketsHttpHandler MakeHandler(RemoteCertificateValidationCallback isTrusted) => new()
    {
        // Left to itself it would take the player's token along to any host.
        AllowAutoRedirect = false,
        UseCookies = false,
        Proxy = new SystemProxy(),
        ConnectCallback = static (connection, cancelled) => new(ServerConnection.Open(connection.DnsEndPoint, Host.Current.Time, cancelled)),
        SslOptions = { RemoteCertificateValidationCallback = isTrusted },
        // An answer that nobody wants any more is not read to its end: its connection is closed.
        MaxResponseDrainSize = 0,
        // A server may move to another machine while the game runs.
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        // The token holds the player's name.
        RequestHeaderEncodingSelector = static (_, _) => Encoding.UTF8,
        ResponseHeaderEncodingSelector = static (_, _) => Encoding.UTF8,
        PlaintextStreamFilter = Traffic.Tap is { } tap ? (connection, _) => ValueTask.FromResult(tap(connection.PlaintextStream)) : null,
    };

    private static HttpClient Make() => new(MakeHandler(CertificateValidation.RemoteCertificateValidationCallback))
    {
        // Time limits run on the host's clock.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private static void Forget()
    {
        if (IsMade)
            Interlocked.Exchange(ref client, new(Make)).Value.Dispose();
    }

    /// <summary>The machine's own setting, except for servers on this machine, which no proxy could reach.</summary>
    private sealed class SystemProxy : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => HttpClient.DefaultProxy.Credentials;
            set => HttpClient.DefaultProxy.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
