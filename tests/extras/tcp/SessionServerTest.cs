using Services;
using zyv.core;
using zyv.core.commands;
using zyv.core.session;
using zyv.core.trellServer;
using zyv.core.trellServer.authentication.digest;

namespace Tests;

/// <summary>For tests of whole sessions, and of what lives on them.</summary>
public abstract class SessionServerTest : SocketTest
{
    protected const string Password = "moon river 7";

    private readonly List<TrellSession> sessions = [];

    /// <summary>Has an account at the server.</summary>
    protected Account Ada { get; private set; } = null!;

    protected SessionProvider Hub { get; private set; } = null!;

    [SetUp]
    public void MakeHub()
    {
        Ada = Server.AddAccount("ada@example.org", Password, "Ada");
        Hub = Managers.Add(new SessionProvider());
    }

    [TearDown]
    public void CloseSessions()
    {
        sessions.ForEach(session => session.Close(TrellSession.DisconnectReasons.Logout));
        sessions.Clear();
        Assert.That(Logged, Has.None.Contains(Password));
    }

    /// <summary>Runs frames in which no time passes.</summary>
    protected void Await(Func<bool> condition)
    {
        var frameLength = Host.FrameLength;
        Host.FrameLength = 0;
        WaitUntil(() =>
        {
            Host.RunFrames(1);
            return condition();
        });
        Host.FrameLength = frameLength;
    }

    protected override T Run<T>(T command)
    {
        // What was read last counts as on its way until somebody reads on, and after a command that may be nobody.
        var standsStill = Host.StandsStill;
        Host.StandsStill = null;
        CommandUtil.Execute(command);
        Await(() => command.Completed);
        Host.StandsStill = standsStill;
        return command;
    }

    protected TrellSession OpenSession(params string[] authTypes)
    {
        var opening = Run(new OpenTrellSession("127.0.0.1", Server.Port, authTypes, Pinned()));
        Assert.That(opening.Status(), Is.EqualTo(ErrorInfo.NONE));
        sessions.Add(opening.Session!);
        return opening.Session!;
    }

    /// <summary>Logs Ada in, and lets the hub hear what the server says to her.</summary>
    protected ServedSession FeedHub()
    {
        var session = OpenSession(DigestAuthenticator.AuthType);
        Assert.That(Run(new platformCore.authentication.AuthenticateDigest(session, Ada.Email, Password)).Status(), Is.EqualTo(ErrorInfo.NONE));
        Hub.Initialize(session);
        return Server.Sessions[^1];
    }
}
