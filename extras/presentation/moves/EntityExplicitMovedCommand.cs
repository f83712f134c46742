using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>
/// Flies all its cards at once to one place that the caller names. It takes that request over, and gives it back to the pool after
/// the last flight. Each card flies with a request of its own: on a shared one they would all be in the same place.
/// </summary>
public class EntityExplicitMovedCommand(MoveContext pMoveContext, UnitPosition pUnitPos) : ObelMoveCommand(pMoveContext)
{
    private UnitPosition? uPosition = pUnitPos;

    internal override void OnEnded(Flight flight) => GiveBackAfterLastFlight();

    protected override IEnumerator execute()
    {
        validateSlots();
        try
        {
            var route = new Route(new Spot(uPosition!.Parent, uPosition.Position), uPosition.MoveLayer) { Show = uPosition.Show };
            BeginBoarding(ChangesOrder);
            Start.AddPathToContext(context);
            for (var i = 0; i < flights.Count; i++)
            {
                if (!TakeTurn(i))
                    continue;
                Destination.UpdatePosition(context.views[i], route.To.Pose, context.slots[i]);
                moveItem(i, route);
            }
        }
        finally
        {
            EndBoarding();
            GiveBackAfterLastFlight();
        }

        foreach (var wait in CloseGaps())
            yield return wait;
        foreach (var wait in waitForMovesToFinish())
            yield return wait;
    }

    private void GiveBackAfterLastFlight()
    {
        if (!Started || uPosition is null || flights.Exists(flight => !flight.HasEnded))
            return;
        poolManager.positions.Release(uPosition);
        uPosition = null;
    }
}
