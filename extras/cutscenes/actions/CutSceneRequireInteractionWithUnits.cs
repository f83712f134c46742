using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.data;

namespace marro;

/// <summary>
/// Makes the player tap piles of the table, in any order. Each tap plays the pile's cut-scene, which is to send the pile's signal.
/// What shows a pile needs a <see cref="jy.ClickAndDragInputHandler"/>.
/// </summary>
public sealed class CutSceneRequireInteractionWithUnits : CutSceneAction
{
    [Authored]
    public CutSceneUnitData[] interactions = [];

    public override string ToString() => $"Require Interaction With Units: {string.Join(", ", interactions)}";

    public override Command Play() => AwaitTaps().AsCommand();

    private IEnumerator AwaitTaps()
    {
        var (entities, views, manager) = (EntitiesProvider.Find().Entities, Finder.FindOrThrow<ViewManager>(), Manager);
        var (taps, signals) = (new List<ShowCutSceneOnClick>(), new List<string>());
        try
        {
            foreach (var (unitPath, waitForSignal, cutSceneKey) in interactions)
            {
                if (entities.GetPlaymatPileFromPath(unitPath) is not { } pile)
                    continue;
                taps.Add(views.ViewFor(pile).gameObject.Add(new ShowCutSceneOnClick { cutSceneKey = cutSceneKey }));
                signals.Add(waitForSignal);
            }
            foreach (var wait in new WaitForSignals(manager.vv, signals))
                yield return wait;
        }
        finally
        {
            foreach (var tap in taps)
                tap.Destroy();
        }
    }

    /// <param name="unitPath">The pile's name. One that the table lacks isn't waited for.</param>
    public sealed record CutSceneUnitData(string unitPath, string waitForSignal, string cutSceneKey)
    {
        public override string ToString() => $"{unitPath}:{cutSceneKey}";
    }
}
