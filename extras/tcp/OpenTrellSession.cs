using System.Collections;
using localization;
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
    private const float SecondsToOpen = 30;

    /// <summary>Go along with the client's version and platform.</summary>
    public IReadOnlyDictionary<string, string> ClientParameters { get; init; } = new Dictionary<string, string>();

    /// <summary>None before the end, and after a failure.</summary>
    public TrellSession? Session { get; private set; }

    protected override IEnumerator execute()
    {
        var socket = new TrellSocket(hostname, port);
        try
        {
            var opening = new BlockingWork<TrellSession>(() => Open(socket));
            var limited = opening.InterruptAfter(SecondsToOpen);
            yield return limited;
            (Outcome, Session) = (limited.Status(), opening.Result);
        }
        finally
        {
            if (Session is null)
                socket.Close();
        }
    }

    private TrellSession Open(TrellSocket socket)
    {
        socket.Connect(options, closeOnThrow: true);
        socket.Write(Outgoing.RequestSession(TextLocalization.CurrentLocale, ClientVersion.Version, ClientParameters));
        var answer = socket.Read();
        if (answer is not GrantedSession grant)
            throw new InvalidOperationException($"Unexpected response: {answer}");

        socket.Session = grant.Session ?? "";
        socket.SetClientOptions(grant.Options);
        return new TrellSession(socket, grant, validAuthTypes);
    }
}
