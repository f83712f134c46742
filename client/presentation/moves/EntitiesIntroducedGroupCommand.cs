using System.Collections;
using zyv.core.commands;
using zyv.core.match;

namespace marro;

/// <summary>Brings new cards into a pile. Each stays hidden until its flight begins, be that this command's or the next move's.</summary>
public class EntitiesIntroducedGroupCommand(MoveContext c) : ObelMoveCommand(c)
{
    /// <summary>Makes the entity's card, unless it has one.</summary>
    public void CreateView(EntityComponent ec)
    {
        if (Destination.ViewForComponent(ec) is not null || (Destination.register && Destination.vm?.HasViewFor(ec) == true))
            return;

        context.views.Add(Destination.CreateView(ec));
        BookFlights();
        flights[^1].Hide();
    }

    protected override IEnumerator execute()
    {
        validateSlots();
        try
        {
            BeginBoarding(changesOrder: true);

            // Ending the boarding puts them into the pile.
            if (nextMove is not null)
                yield break;

            Destination.AddPathToContext(context);
            foreach (var wait in SendCardsToSlots())
                yield return wait;
        }
        finally
        {
            EndBoarding();
        }

        foreach (var wait in waitForMovesToFinish())
            yield return wait;
    }

    /// <summary>Only the cards that the next move carries stay hidden. Nobody would ever show the others.</summary>
    private protected override bool IsLeftToAnother(Flight flight) => flight.HoldsCard && nextMove?.context.views.Contains(flight.View) == true;
}
