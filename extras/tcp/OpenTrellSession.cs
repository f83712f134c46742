using System.Collections;
using localization;
using Stage;
using zyv.core.commands;
using zyv.core.trellServer.messages;

namespace zyv.core.trellServer;

/// <summary>
/// Connects to a game server and asks it for a session. Log in to that, and then hand it to the <see cref="session.SessionProvider"/>:
/// until then it is the caller's to close.
/// </summary>
/// <param name="validAuthTypes">The ways to log in that this server accepts, since it doesn't say so itself.</param>
public sealed class OpenTrellSession(string hostname, int port, IList<string> validAuthTypes, SocketOptions? options = null) : FailableCommand
{
    private static readonly TimeSpan timeToGrant = TimeSpan.FromSeconds(30);

    /// <summary>Go along with the client's version and platform.</summary>
    public IReadOnlyDictionary<string, string> ClientParameters { get; init; } = new Dictionary<string, string>();

    /// <summary>None before the end, and after a failure.</summary>
    public TrellSession? Session { get; private set; }

    protected override IEnumerator execute()
    {
        var socket = new TrellSocket(hostname, port);
        var opening = new BlockingWork<TrellSession>(() => Open(socket), giveUp: socket.Close);
        yield return opening;
        (Outcome, Session) = (opening.Status(), opening.Result);
    }

    private TrellSession Open(TrellSocket socket)
    {
        socket.Connect(options, closeOnThrow: true);
        using var limit = Host.Current.Time.CreateTimer(_ => socket.Close(), null, timeToGrant, Timeout.InfiniteTimeSpan);
        socket.Write(Outgoing.RequestSession(TextLocalization.CurrentLocale, ClientVersion.Version, ClientParameters));
        var answer = socket.Read();
        if (answer is not GrantedSession grant)
        {
            socket.Close();
            throw new InvalidOperationException($"The server has granted no session. Its answer: {answer?.ToString() ?? "none"}");
        }

        socket.Session = grant.Session ?? "";
        socket.SetClientOptions(grant.Options);
        return new TrellSession(socket, grant, validAuthTypes);
    }
}
