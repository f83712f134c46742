using System.Collections;
using marro;
using Stage;
using Stage.UI;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.data;

namespace ravirorade.match.tutorial;

// The two ways to point at an entity until an id is hidden: an effect that plays on it, and a hint that its own view shows.
public sealed partial class TutorialEffects
{
    /// <summary>An entity that is not on the table gets none.</summary>
    /// <param name="fxData">What the effect is bound to. It may name a step of a choice, for which the effect then waits.</param>
    public Command ShowVisualHighlight(int tutorialID, EntityID locationID, string fxName, string? anchorName, EntityComponent? fxData)
    {
        Version++;
        if (Finder.FindOrThrow<ViewManager>().TryViewFor(locationID) is { } view)
            Show(tutorialID, new RunVFXDrisk(HighlightOn(view, fxName, anchorName), fxData), fxData?.TryGetOne<SelectionStageData>());
        return new Noop();
    }

    /// <summary>The entity is looked for only when the command runs, so it may be one that a choice is yet to make.</summary>
    public Command ShowVisualHighlight(int tutorialID, string targetEntityName, string fxName, SelectionStageData? selectionStageData = null)
    {
        var showing = Showing().AsCommand();
        return TryDefer(selectionStageData, tutorialID, showing) ? new Noop() : showing;

        IEnumerator Showing()
        {
            Version++;
            var entity = EntitiesProvider.Find().Entities.All.Values.FirstOrDefault(entity => entity.EntityName == targetEntityName);
            if (entity is not null && Finder.FindOrThrow<ViewManager>().TryViewFor(entity.EntityID) is { } view)
                Show(tutorialID, new RunVFXDrisk(HighlightOn(view, fxName, fxName), null), null);
            else
                Log.Error($"Tried to show visual highlight on a temporary entity but couldn't find it: Target Entity Name {targetEntityName}, FXName: {fxName}");
            yield break;
        }
    }

    /// <param name="vfxTags">The flavours of the hint; "Hinted" if there are none.</param>
    public Command ShowHint(int tutorialID, EntityID entityID, IEnumerable<string>? vfxTags, SelectionStageData? selectionStageData = null)
    {
        Show(tutorialID, new ShowTutorialHint(entityID, vfxTags), selectionStageData);
        return new Noop();
    }

    private void Show<TEffect>(int tutorialID, TEffect effect, SelectionStageData? stage) where TEffect : Command, IPersistentEffectCommand
    {
        Keep(tutorialID, effect);
        if (!TryDefer(stage, tutorialID, effect.AsAsync()))
            CommandUtil.Execute(effect);
    }

    private static FlavoredVFXMoveContext HighlightOn(EntityView view, string fxName, string? anchorName) =>
        new FlavoredVFXMoveContext
        {
            FXAnchorView = view,
            FXAnchorTransform = view.Get<EntityFXLocator>()?.GetFXTransform(anchorName ?? "") ?? view.t,
        }.WithFlavors(["Tutorial", "Persistent", fxName, view.GetAbove<Canvas>() is null ? "Playmat" : "HUD"]);
}
