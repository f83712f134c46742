using Vesk.json.events;

namespace zyv.core.trellServer.authentication;

/// <summary>Refuses what can't work before anything is sent.</summary>
public abstract class BaseTrellAuthenticator<TCredentials> : ITrellAuthenticator where TCredentials : ICredentials
{
    public virtual bool Authenticate(TrellSession session, ICredentials credentials)
    {
        ArgumentNullException.ThrowIfNull(session);
        ArgumentNullException.ThrowIfNull(credentials);
        if (!session.ValidAuthTypes.Contains(authType))
            throw new ArgumentException($"{authType} is not in ValidAuthTypes");
        if (credentials is not TCredentials fitting)
            throw new ArgumentException($"{credentials} cannot be used, {this} credentials must be {typeof(TCredentials).FullName}");
        return authenticate(session, fitting);
    }

    /// <summary>As the server calls this way to log in.</summary>
    protected abstract string authType { get; }

    protected abstract bool authenticate(TrellSession session, TCredentials credentials);

    /// <summary>Passes over all others, but not over the result of the login: the server may refuse it at any time.</summary>
    protected static NetworkMessageEvent waitForMessage<TMessage>(TrellSession session) where TMessage : NetworkMessageEvent
    {
        while (session.Read() is { } message)
        {
            if (message is TMessage or AuthenticationResultMessage)
                return message;
        }
        throw new IOException($"Disconnected while waiting for message with type: {typeof(TMessage).FullName}");
    }
}
