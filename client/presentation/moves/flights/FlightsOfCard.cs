using Stage;

namespace marro;

/// <summary>
/// The flights that one card is booked on. They outlive their commands and know nothing of each other, so here a new one finds those
/// that it replaces, and all hear when the card is gone. A card gets this with its first flight.
/// </summary>
internal sealed class FlightsOfCard : Component, IOnDestroyed
{
    private readonly List<Flight> flights = [];
    private bool hearsOfDespawns;

    public void Add(Flight flight)
    {
        flights.Add(flight);
        if (!hearsOfDespawns)
            flight.View.poolable.OnDespawn.Add(_ => AbandonAll());
        hearsOfDespawns = true;
    }

    public void Remove(Flight flight) => flights.Remove(flight);

    /// <summary>Of those that hold the card on a higher layer, the lowest.</summary>
    public Flight? NextAbove(int layer) => flights.Where(flight => flight.HoldsCard && flight.Layer > layer).MinBy(flight => flight.Layer);

    /// <summary>Of those that hold the card on a lower layer, the highest. It is asked in every frame, and allocates nothing.</summary>
    public Flight? NextBelow(int layer)
    {
        Flight? next = null;
        foreach (var flight in flights)
        {
            if (flight.HoldsCard && flight.Layer < layer && (next is null || flight.Layer > next.Layer))
                next = flight;
        }
        return next;
    }

    /// <summary>One on the same layer would be shown instead of the new flight, one on a lower layer after it. Those that wait for their turn stay.</summary>
    public void EndAllUpTo(int layer, Flight except)
    {
        foreach (var flight in flights.FindAll(flight => flight != except && flight.HoldsCard && flight.Layer <= layer))
            flight.End();
    }

    void IOnDestroyed.OnDestroyed() => AbandonAll();

    private void AbandonAll()
    {
        while (flights.Count > 0)
            flights[^1].Abandon();
    }
}
