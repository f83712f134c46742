namespace zyv.core.trellServer.authentication;

/// <summary>One way to log in to a session. Each needs credentials of its own kind.</summary>
public interface ITrellAuthenticator
{
    /// <summary>
    /// Waits for the server, so it belongs on a thread of its own, and nothing else may read from the session meanwhile. What the
    /// server said is in <see cref="TrellSession.Authentication"/> afterwards.
    /// </summary>
    /// <returns>Whether the server has accepted the login.</returns>
    bool Authenticate(TrellSession session, ICredentials credentials);
}

/// <summary>What proves who the player is. Its text form must not tell, since it gets into errors: so it can be no record.</summary>
public interface ICredentials;
