using System.Collections;
using marro;
using Stage;
using Stage.UI;
using Vesk.utils;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.tutorial;

/// <summary>Keeps what the tutorial has put on the table under the id of the step that showed it, so that a later step can take it back.</summary>
public sealed partial class TutorialEffects : Component, IVersionedModel
{
    private readonly Dictionary<int, IPersistentEffectCommand> persistentHints = [];

    /// <summary>Rises whenever something is shown or hidden.</summary>
    public ulong Version { get; private set; }

    /// <summary>Plays an effect on the entity until its id is hidden. An entity that is not on the table gets none.</summary>
    /// <param name="fxData">What the effect is bound to. It may name a step of a choice, for which the effect then waits.</param>
    public Command ShowVisualHighlight(int tutorialID, EntityID locationID, string fxName, string anchorName, EntityComponent? fxData)
    {
        Version++;
        if (Finder.FindOrThrow<ViewManager>().TryViewFor(locationID) is not { } view)
            return new Noop();

        var effect = new RunVFXDrisk(HighlightOn(view, fxName, anchorName), fxData);
        Keep(tutorialID, effect);
        if (!TryDefer(fxData?.TryGetOne<SelectionStageData>(), tutorialID, effect.AsAsync()))
            CommandUtil.Execute(effect);
        return new Noop();
    }

    /// <summary>The command ends when what the id held is gone, its outro included.</summary>
    public Command Hide(int tutorialID, SelectionStageData? selectionStageData = null)
    {
        Version++;
        var hiding = HideWhatIsKept(tutorialID).AsCommand();
        return TryDefer(selectionStageData, tutorialID, hiding) ? new Noop() : hiding;
    }

    private IEnumerator HideWhatIsKept(int tutorialID)
    {
        if (!persistentHints.Remove(tutorialID, out var effect))
            yield break;
        effect.TriggerOutro();
        while (!effect.Completed)
            yield return null;
    }

    /// <summary>An effect that the id still holds goes, for nobody could hide it any more.</summary>
    private void Keep(int tutorialID, IPersistentEffectCommand effect)
    {
        persistentHints.GetValueOrDefault(tutorialID)?.TriggerOutro();
        persistentHints[tutorialID] = effect;
    }

    private static FlavoredVFXMoveContext HighlightOn(EntityView view, string fxName, string anchorName) =>
        new FlavoredVFXMoveContext
        {
            FXAnchorView = view,
            FXAnchorTransform = view.Get<EntityFXLocator>()?.GetFXTransform(anchorName) ?? view.t,
        }.WithFlavors(["Tutorial", "Persistent", fxName, view.GetAbove<Canvas>() is null ? "Playmat" : "HUD"]);
}
