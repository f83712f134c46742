using System.Net.NetworkInformation;

namespace Stage;

public enum Reachability
{
    None = 0,
    CarrierData = 1,
    LocalNetwork = 2,
}

/// <summary>
/// Whether the machine has a network. Cheap enough to be asked every frame: the system is asked every two seconds at most.
/// </summary>
public sealed class Network(Func<bool> isAvailable)
{
    private const long MillisecondsBetweenLooks = 2000;

    private long lookAgainAt;
    private bool wasAvailable;
    private bool serverIsOnThisMachine;

    public Network() : this(NetworkInterface.GetIsNetworkAvailable)
    {
    }

    /// <summary>Says so whatever the system says; none to ask the system.</summary>
    public Reachability? Pretended { get; set; }

    public Reachability Reachability => Pretended ?? (serverIsOnThisMachine || IsAvailable() ? Reachability.LocalNetwork : Reachability.None);

    public bool IsReachable => Reachability != Reachability.None;

    /// <summary>Tells where the game's servers are. One on this very machine is reachable without any network.</summary>
    public void ServersAt(Uri address) => serverIsOnThisMachine = address.IsLoopback;

    private bool IsAvailable()
    {
        if (Environment.TickCount64 >= lookAgainAt)
        {
            wasAvailable = isAvailable();
            lookAgainAt = Environment.TickCount64 + MillisecondsBetweenLooks;
        }
        return wasAvailable;
    }
}
