using zyv.core.account;
using zyv.core.platform.providers;
using zyv.core.session;
using zyv.core.trellServer;

namespace platformCore.session;

/// <summary>A hub for whoever has logged in at the platform service alone: the account is there, but no session with a game server.</summary>
/// <param name="writer">Takes what the client writes. Without one, nothing can be written.</param>
public sealed class PlatformSessionProvider(ISessionWriter? writer = null) : SessionProvider
{
    private ISessionWriter? writer = writer;

    public override bool Initialized
    {
        get => PlatformProvider.Token is not null;
        set => base.Initialized = value;
    }

    public override IAsyncTrellSession Session => throw new InvalidOperationException("Cannot get AsyncTrellSession from Session");

    public override SerializableAccount Account =>
        PlatformProvider.Token?.ToSerializableAccount() ?? throw new InvalidOperationException("Nobody has logged in.");

    public void RegisterWriter(ISessionWriter newWriter) => writer = newWriter;

    public override void Write(object message)
    {
        if (writer is null)
            throw new InvalidOperationException($"PlatformSessionProvider does not support Write for message: {message}");
        writer.Write(message);
    }

    /// <summary>There is no session to end.</summary>
    public override void Terminate(TrellSession.DisconnectReasons reason) { }
}
