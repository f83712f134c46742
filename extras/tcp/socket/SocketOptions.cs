using System.Security.Cryptography.X509Certificates;
using Stage;

namespace zyv.core.trellServer;

/// <summary>How a socket connects, also when it does so again by itself.</summary>
public sealed class SocketOptions
{
    private const int HastyPing = 100;

    /// <summary>Carried for other kinds of sockets: a <see cref="TrellSocket"/> writes each frame at once.</summary>
    public int WriteBufferSize
    {
        get;
        set => field = AtLeastOne(value);
    } = 1024;

    /// <summary>In milliseconds. Carried like <see cref="WriteBufferSize"/>: a <see cref="TrellSocket"/> has a pace of its own.</summary>
    public int PingFrequency
    {
        get;
        set
        {
            field = AtLeastOne(value);
            if (value <= HastyPing)
                Log.Warning("Pinging too fast can cause problems");
        }
    } = 3000;

    /// <summary>Carried like the others: a <see cref="TrellSocket"/> is always encrypted.</summary>
    public bool UseSSL { get; set; } = true;

    /// <summary>Sends small frames at once, instead of several in one packet.</summary>
    public bool NoDelay { get; set; }

    /// <summary>The name that the server's certificate must bear, if not that of the host.</summary>
    public string? TargetHost { get; set; }

    /// <summary>Only a server with one of these is trusted. Without any, the system decides.</summary>
    public X509CertificateCollection? ServerCertificates { get; set; }

    /// <summary>What we may show to a server that asks who we are.</summary>
    public X509CertificateCollection? ClientCertificates { get; set; }

    private static int AtLeastOne(int value) =>
        value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), "value must be > 0");
}
