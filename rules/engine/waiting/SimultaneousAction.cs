/*
 * Steps through the players' iterators in passes, handing on whatever action each brings, and
 * yields one shared wait when a pass brings none.
 */
namespace Vesk.actions;

/// <summary>Lets several players act at once: whoever has answered goes on while the others still think.</summary>
public sealed class SimultaneousAction(List<IEnumerator<Action?>> actions, Match match) : Action(match)
{
    private readonly List<IEnumerator<Action?>> actionList = actions;

    public override IEnumerable<Action> execute()
    {
        while (actionList.Count > 0)
        {
            var everybodyWaits = true;
            // Backwards, so that RemoveAt shifts only entries already visited in this pass.
            for (var index = actionList.Count - 1; index >= 0; index--)
            {
                var steps = actionList[index];
                if (!steps.MoveNext())
                {
                    actionList.RemoveAt(index);
                    continue;
                }
                // A player's own wait is swallowed, and the iterator is tried again next pass.
                if (steps.Current is null or WaitForParallelResponse)
                    continue;

                everybodyWaits = false;
                yield return steps.Current;
            }

            if (everybodyWaits && actionList.Count > 0)
                yield return new WaitForParallelResponse(Match);
        }
    }
}
