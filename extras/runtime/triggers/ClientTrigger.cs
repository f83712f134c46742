using Networking.clientevents;
using zyv.core;

namespace Networking.eventtriggers;

/// <summary>Waits for one kind of event, and says whether the one that happened is it. Others may deny it its answer.</summary>
public abstract class ClientTrigger : Request
{
    public bool Matches(ClientEvent? clientEvent) => clientEvent switch
    {
        AnyClientEvent => true,
        NeverClientEvent => false,
        OrClientEvent either => either.subevents.Exists(Matches),
        StateCheckEvent withStates => matches(withStates) && withStates.Allowed(),
        _ => matches(clientEvent),
    };

    public override string ToString() => nameof(ClientTrigger);

    protected abstract bool matches(ClientEvent? clientEvent);
}
