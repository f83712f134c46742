using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.data;

namespace marro;

/// <summary>Lights hints one after another, or puts them out. A kind says on what.</summary>
public abstract class CutSceneSetHints : CutSceneAction
{
    [Authored]
    public string hintFlavor = HintManager.Default;

    [Authored]
    public string hintStrength = HintManager.Hinted;

    [Authored]
    public bool hintValue;

    /// <summary>Seconds between two hints.</summary>
    [Authored]
    public float stagger = 0.3f;

    /// <summary>Puts out what was lit, and lights no more. Without one, the hints stay until another action clears them.</summary>
    [Authored]
    public string EndSignal = "";

    public override Command Play() => SetHints().AsCommand();

    protected abstract IEnumerator setUnitHints(bool value);

    protected virtual void setHint(EntityComponent entity, bool value) =>
        Finder.FindOrThrow<HintManager>().SetHint(entity.EntityID, hintFlavor, hintStrength, value);

    private IEnumerator SetHints()
    {
        var hinting = setUnitHints(hintValue).WithInterrupt();
        if (hintValue && EndSignal.Length > 0)
            StartRoutine(ClearAtEnd(hinting));

        // Beside this one: interrupted within a pause, it would otherwise end only after that.
        StartRoutine(hinting);
        while (!hinting.Completed)
            yield return null;
    }

    private IEnumerator ClearAtEnd(InterruptableCommand hinting)
    {
        yield return Manager.vv.WaitForSignal(EndSignal);
        hinting.Interrupt();
        yield return Wait.Seconds(stagger);
        yield return null;
        yield return setUnitHints(false);
    }
}

/// <summary>Puts the hints on piles of the table.</summary>
public sealed class CutSceneSetHintsOnUnits : CutSceneSetHints
{
    /// <summary>The piles' names. Those that the table lacks are skipped.</summary>
    [Authored]
    public string[] unitPaths = [];

    public override string ToString() => $"Set Hint on units: {string.Join(", ", unitPaths)} : {hintFlavor} : {hintValue}";

    protected override IEnumerator setUnitHints(bool value)
    {
        Finder.FindOrThrow<HintManager>();
        var entities = EntitiesProvider.Find().Entities;
        foreach (var path in unitPaths)
        {
            if (entities.GetPlaymatPileFromPath(path) is not { } pile)
                continue;
            yield return null;
            setHint(pile, value);
            if (stagger > 0)
                yield return Wait.Seconds(stagger);
        }
    }
}
