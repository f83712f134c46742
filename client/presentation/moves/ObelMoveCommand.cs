using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>
/// The base of the commands that fly views which their caller has chosen, such as a pile that makes room. Unlike an
/// <see cref="ObelGroupCommand"/> they take their path from a pile's provider.
/// </summary>
public class ObelMoveCommand : FlightCommand
{
    /// <summary>The move that will carry on cards which this one brings in.</summary>
    public ObelMoveCommand? nextMove;

    /// <summary>The move from which this one takes cards over.</summary>
    public ObelMoveCommand? prevMove;

    private bool followsMessages;

    public ObelMoveCommand(MoveContext context) => this.context = context;

    /// <summary>Within one pile, a context that came ready-made only shifts cards to slots that they have or will have.</summary>
    private protected bool ChangesOrder => followsMessages || context.start != context.dest;

    /// <summary>Adds a card as a message moves it: it is put in at that slot, after those that were added before.</summary>
    public void AddView(int positionInParent, UnitView ev)
    {
        context.AddView(positionInParent, ev);
        context.newSize++;
        followsMessages = true;
        BookFlights();
    }

    /// <summary>Lets go of a card that it hides or carries.</summary>
    public virtual void Release(UnitView view)
    {
        foreach (var flight in flights)
        {
            if (flight.View == view && flight.HoldsCard)
                flight.End();
        }
    }

    internal override void OnLanded(Flight flight) => Release(flight.View);

    protected override IEnumerator execute()
    {
        yield break;
    }

    /// <summary>Cards without slots go to the end of the destination.</summary>
    protected void validateSlots()
    {
        if (context.slots.Count == 0)
            context.slots.AddRange(Enumerable.Range(Destination.views.Count, context.views.Count));
    }

    /// <summary>Takes the card over from the move before, and lets it take off.</summary>
    private protected void moveItem(int index, Route route)
    {
        prevMove?.Release(context.views[index]);
        flights[index].TakeOff(route);
    }

    /// <summary>Asks the destination to make room, then lets each card fly to its slot in turn.</summary>
    private protected IEnumerator SendCardsToSlots()
    {
        if (flights.Count == 0 || IsDestinationGone)
            yield break;

        foreach (var wait in Destination.OnPrepareToReceiveEntities(context))
            yield return wait;
        initializePositions();

        for (var i = 0; i < flights.Count; i++)
        {
            if (!TakeTurn(i))
                continue;
            moveItem(i, RouteToSlot(i));
            foreach (var wait in waitForStagger())
                yield return wait;
        }
    }
}
