using Vesk.json;

namespace Networking.clientevents;

/// <summary>Stands for every event.</summary>
public class AnyClientEvent : ClientEvent;

/// <summary>Stands for no event at all.</summary>
public class NeverClientEvent : ClientEvent;

/// <summary>Stands for each of several events.</summary>
public class OrClientEvent : ClientEvent
{
    [JsonName("subevents")]
    public List<ClientEvent> subevents = [];

    public IReadOnlyList<ClientEvent> Subevents => subevents;
}

/// <summary>An event that counts only while certain things hold.</summary>
public abstract class StateCheckEvent : ClientEvent
{
    [JsonName("stateChecks")]
    public List<ConditionalState> StateChecks = [];

    public bool Allowed() => StateChecks.TrueForAll(static state => state.Satisfied);
}

/// <summary>Something about the client that may hold or not.</summary>
[TypeHinting("name")]
public abstract class ConditionalState
{
    public abstract bool Satisfied { get; }
}
