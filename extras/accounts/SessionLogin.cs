using zyv.core.trellServer;
using zyv.core.trellServer.authentication;

namespace zyv.platformCore.authentication;

/// <summary>Logs in without making a frame wait. A login that is stopped closes its session, where its thread would go on reading.</summary>
internal static class SessionLogin
{
    public static BlockingWork<bool> LogIn(this TrellSession session, ITrellAuthenticator authenticator, ICredentials credentials) =>
        new(() => authenticator.Authenticate(session, credentials), giveUp: () => session.Close(TrellSession.DisconnectReasons.Timeout));
}
