using System.Collections;
using zyv.core.commands;

namespace marro;

/// <summary>Flies cards from one pile to another, or to other places within their own, along the paths of the pile that they leave.</summary>
public class EntitiesMovedGroupCommand(MoveContext c) : ObelMoveCommand(c)
{
    public override string ToString() => $"[EntitiesMovedGroupCommand  {context.sequenceName} {context.views.Count}]";

    protected override IEnumerator execute()
    {
        validateSlots();
        try
        {
            BeginBoarding(ChangesOrder);
            Start.AddPathToContext(context);
            foreach (var wait in Start.OnPrepareToRemoveEntities(context))
                yield return wait;
            foreach (var wait in SendCardsToSlots())
                yield return wait;
        }
        finally
        {
            EndBoarding();
        }

        // A pile makes no room for its own cards, so those that were only pushed along have yet to get their places.
        if (ChangesOrder && context.start == context.dest)
            LayOutDestination();

        foreach (var wait in CloseGaps())
            yield return wait;
        foreach (var wait in waitForMovesToFinish())
            yield return wait;
    }
}
