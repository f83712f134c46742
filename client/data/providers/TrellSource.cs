using zyv.core.session;

namespace zyv.core.data;

/// <summary>Keeps some of the client's data in step with what the game server says.</summary>
public abstract class TrellSource(SessionProvider sessionProvider)
{
    protected readonly SessionProvider sessionProvider = sessionProvider;

    /// <summary>Starts to listen.</summary>
    public abstract void Initialize();
}
