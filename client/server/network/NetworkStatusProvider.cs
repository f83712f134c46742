using Stage;
using Vesk.utils;

namespace zyv.core.networking;

public enum NetworkHealth
{
    Good = 0,
    Warning = 1,
    Error = 2,
    Disconnected = 3,
}

/// <summary>Whoever watches the connection to the server.</summary>
public interface INetworkStatusSource : IVersionedModel
{
    NetworkHealth Health { get; }

    int LantecyAverage { get; }

    bool Initialized { get; }
}

/// <summary>Tells how well the server can be reached, once somebody watches it.</summary>
public sealed class NetworkStatusProvider : Component, IVersionedModel
{
    private INetworkStatusSource? source;

    public bool Initialized => source is { Initialized: true };

    public NetworkHealth Health => Initialized
        ? source!.Health
        : throw new InvalidOperationException("NetworkStatusProvider not initialized!");

    /// <summary>-1 while nobody watches.</summary>
    public int LatencyAverage => Initialized ? source!.LantecyAverage : -1;

    public ulong Version => source!.Version;

    /// <summary>Once.</summary>
    public void SetSource(INetworkStatusSource source)
    {
        ArgumentNullException.ThrowIfNull(source);
        if (this.source is not null)
            throw new InvalidOperationException("Source is already set");
        this.source = source;
    }
}
