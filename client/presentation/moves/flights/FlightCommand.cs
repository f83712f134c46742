using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>
/// The steps that all commands share which fly the cards of a <see cref="MoveContext"/>. Such a command ends when its flights have
/// unblocked; they land by themselves. Between two steps any card may have been despawned and any pile cleared.
/// </summary>
public abstract partial class FlightCommand : Command
{
    protected readonly PoolManager poolManager = Finder.FindOrThrow<PoolManager>();

    /// <summary>For each card of the move, where it will lie in the destination.</summary>
    protected LocalTransform[] destinations = [];

    /// <summary>For each card of the move, its flight.</summary>
    private protected readonly List<Flight> flights = [];

    public MoveContext context { get; protected set; } = new();

    /// <summary>How many flights have unblocked or ended.</summary>
    protected int finishedMoves
    {
        get
        {
            var count = 0;
            foreach (var flight in flights)
                count += flight.IsUnblocked ? 1 : 0;
            return count;
        }
    }

    private protected ContainerView Destination =>
        context.dest ?? throw new InvalidOperationException($"The move \"{context.sequenceName}\" has no destination.");

    private protected ContainerView Start =>
        context.start ?? throw new InvalidOperationException($"The move \"{context.sequenceName}\" has no pile to start from.");

    /// <summary>The card lies at its goal, held by the flight until that is ended.</summary>
    internal abstract void OnLanded(Flight flight);

    /// <summary>Once for each flight, in whatever way it has ended.</summary>
    internal virtual void OnEnded(Flight flight) { }

    /// <summary>Asks the destination where the cards will lie.</summary>
    protected void initializePositions()
    {
        if (finalSlots is not null)
            context.slots = finalSlots;
        destinations = new LocalTransform[context.views.Count];
        if (destinations.Length > 0 && !IsDestinationGone)
            Destination.GetPositionsFor(context, destinations);
    }

    protected IEnumerator waitForStagger()
    {
        if (context.HasStagger() && !Clock.SkipsAnimations)
            yield return Wait.Seconds(context.GetStagger());
    }

    protected IEnumerator waitForMovesToFinish()
    {
        while (finishedMoves < flights.Count)
            yield return null;
    }

    /// <summary>Gives a flight to each card of the move that has none yet. From then on the command notices if the card is despawned.</summary>
    private protected void BookFlights()
    {
        while (flights.Count < context.views.Count)
            flights.Add(new Flight(context.views[flights.Count], this, poolManager));
    }

    /// <summary>Tells the destination where a card that it holds is to lie, and gives the way there.</summary>
    private protected Route RouteToSlot(int index)
    {
        var (view, slot) = (context.views[index], context.slots[index]);
        Destination.UpdatePosition(view, destinations[index], slot);
        return new Route(new Spot(Destination.ContainerForViewAndSlot(view, slot), destinations[index]), context.MoveLayer) { Pile = Destination };
    }

    /// <summary>Lets the pile that the cards have left close its gaps.</summary>
    private protected IEnumerator CloseGaps()
    {
        if (!context.start.IsLive())
            yield break;
        foreach (var wait in context.start.OnEntitiesRemoved(context))
            yield return wait;
    }
}
