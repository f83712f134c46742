using System.Collections;
using marro;
using ravirorade.match.hints;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.match.tutorial;

/// <summary>A hint that can be kept and ended like an effect: it marks its entity until it is told to go.</summary>
/// <param name="hintFlavors">"Hinted" if there are none.</param>
public sealed class ShowTutorialHint(EntityID entityID, IEnumerable<string>? hintFlavors) : Command, IPersistentEffectCommand
{
    private readonly ZOVHintManager hintManager = Finder.FindOrThrow<ZOVHintManager>();
    private readonly List<string> flavors = [.. (hintFlavors ?? []).DefaultIfEmpty(ZOVHintFlavors.Hinted)];

    public bool Interrupted { get; private set; }

    public void TriggerOutro()
    {
        SetHints(false);
        MarkCompleted();
    }

    public void Interrupt()
    {
        Interrupted = true;
        TriggerOutro();
    }

    protected override IEnumerator execute()
    {
        SetHints(true);

        // It runs on the executor, which outlives the table.
        while (!Completed && hintManager.IsLive())
            yield return null;
    }

    private void SetHints(bool value) => flavors.ForEach(flavor => hintManager.SetHint(entityID, flavor, value));
}
