using Stage;
using zyv.core.match;

namespace marro;

// Which pile holds a card. The mirror has changed before the command runs, so the piles must follow however the command ends.
public abstract partial class FlightCommand
{
    /// <summary>Where each card is put in at its turn. None if the cards only shift and keep their order.</summary>
    private List<int>? arrivalSlots;

    /// <summary>Where each card lies once all have been put in.</summary>
    private List<int>? finalSlots;

    private EntityComponent? destinationEntity;
    private bool isBoarding;
    private int turnsTaken;

    /// <summary>Destroyed, cleared or bound to another entity since the command began.</summary>
    private protected bool IsDestinationGone => !context.dest.IsLive() || context.dest.data != destinationEntity;

    /// <summary>Follow it with <see cref="EndBoarding"/> in a <c>finally</c>.</summary>
    /// <param name="changesOrder">
    /// Whether the cards are put into the destination, one after another, each at its slot. The move's size is then worked out here.
    /// </param>
    private protected void BeginBoarding(bool changesOrder)
    {
        BookFlights();
        DropCardsThatAreGone();
        destinationEntity = Destination.data;
        if (changesOrder)
            PlanSlots();
        Destination.MovesBoarding++;
        isBoarding = true;
    }

    /// <summary>The turn of the next card: the destination takes it from whichever pile holds it.</summary>
    /// <returns>Whether it is to fly.</returns>
    private protected bool TakeTurn(int index)
    {
        var flight = flights[index];
        var view = flight.View;
        turnsTaken = index + 1;
        if (flight.HasEnded)
            return false;

        if (!view.IsLive() || (arrivalSlots is null && !Destination.Holds(view)))
            flight.End();
        else if (IsDestinationGone || (view.data is { } entity && (Destination.ViewForComponent(entity) ?? view) != view))
            Discard(view);
        else if (arrivalSlots is not null)
            PutIntoDestination(view, arrivalSlots[index]);
        return !flight.HasEnded;
    }

    /// <summary>After an error or a stop, the cards that have not taken off are put into their places without a flight.</summary>
    private protected void EndBoarding()
    {
        if (!isBoarding)
            return;
        isBoarding = false;
        Destination.MovesBoarding--;
        if (flights.TrueForAll(flight => flight.HasTakenOff || flight.HasEnded))
            return;

        while (turnsTaken < flights.Count)
            TakeTurn(turnsTaken);
        foreach (var flight in flights.Where(flight => !flight.HasTakenOff && !IsLeftToAnother(flight)))
            flight.End();
        LayOutDestination();
    }

    /// <summary>Whether another command will end this flight, although it never takes off.</summary>
    private protected virtual bool IsLeftToAnother(Flight flight) => false;

    /// <summary>Not while it is half filled: its cards have made room for all that come, and would jump to and fro.</summary>
    private protected void LayOutDestination()
    {
        if (!IsDestinationGone && Destination.MovesBoarding == 0)
            Destination.LayoutViews();
    }

    /// <summary>For a card that has nowhere to go.</summary>
    private protected static void Discard(UnitView view)
    {
        LeavePile(view);
        if (view.EntityId() is { } id && view.vm?.TryViewFor(id) == view)
            view.vm.RemoveView(id);
        view.poolable.Despawn();
    }

    private static void LeavePile(UnitView view)
    {
        if (view.parent is ContainerView pile && pile.IsLive() && pile.Holds(view))
            pile.RemoveView(view);
    }

    private void PutIntoDestination(UnitView view, int slot)
    {
        var left = view.parent as ContainerView;
        LeavePile(view);
        Destination.AddView(view, slot);

        // A card that moves twice in a sequence doesn't leave the pile that its second move names, and only that one closes its gaps.
        if (left.IsLive() && left != context.start && left != Destination)
            left.LayoutViews();
    }

    private void DropCardsThatAreGone()
    {
        for (var i = flights.Count - 1; i >= 0; i--)
        {
            if (flights[i] is { HasEnded: false, View.data: not null } && flights[i].View.IsLive())
                continue;
            flights[i].End();
            flights.RemoveAt(i);
            context.views.RemoveAt(i);
            context.slots.RemoveAt(i);
        }
    }

    /// <summary>A card's slot is its place just after its own move. Those that follow may push it along, and it must aim at where it ends up.</summary>
    private void PlanSlots()
    {
        List<UnitView> order = [.. Destination.views];
        arrivalSlots = [];
        foreach (var (view, wanted) in context.views.Zip(context.slots))
        {
            order.Remove(view);
            var slot = Destination.SlotOfArrival(view, order, wanted);
            arrivalSlots.Add(slot < 0 ? order.Count : Math.Min(slot, order.Count));
            order.Insert(arrivalSlots[^1], view);
        }

        finalSlots = context.views.ConvertAll(order.IndexOf);
        (context.slots, context.newSize) = (arrivalSlots, order.Count);
    }
}
