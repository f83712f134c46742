/*
 * Drives one visit to a node that asks for entities, from marking what may be picked to clearing
 * the marks. autoAdvance settles a choice that leaves no freedom; otherwise enterNode sets the
 * hints and prompt, idle waits for the limit and advances the root, and submitSelection makes
 * picks or takes them back. exitNode relies on hintedEntities and hintedPreviousSelections to know
 * what was marked. A shown entity may stand for another, so submitted entities are translated
 * before they reach the node.
 */
using System.Collections;
using marro;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;
using zyv.core.match.selection;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.match.selection;

/// <summary>Serves a choice among entities: marks those on offer, shows the prompt, and goes on as soon as no more may be picked.</summary>
public class ZOVBasicEntityListSelectionCommand : ZOVSelectionCommand<IEntityListSelection>
{
    private const int NoLimit = -1;
    private const string CardName = "Playable";

    /// <summary>Every entity that is marked as selectable, with the one that it stands for.</summary>
    protected readonly Dictionary<EntityID, EntityID> hintedEntities = [];

    protected readonly UpdateManager updateManager = Finder.FindOrThrow<UpdateManager>();

    private readonly List<EntityID> hintedPreviousSelections = [];
    private readonly List<SelectionPromptRenderer> selectionPromptRenderers = [.. Scenes.FindAll<SelectionPromptRenderer>()];
    private EntityID? filteredHint;

    public ZOVBasicEntityListSelectionCommand(ISelectionNode node, bool fromCancel) : base(node, fromCancel)
    {
        IEnumerable<EntityID> advised = Node is IHintedEntitySelection hinted ? hinted.AllHintStrengths().Keys : [];
        foreach (var entity in advised.Concat(Node.AvailableSelections))
            hintedEntities[entity] = entity;
    }

    protected virtual bool ShowSelectionPrompt => true;

    private bool MayPickMore => Node.MaxToSelect == NoLimit || Node.PreviousSelections.Count < Node.MaxToSelect;

    protected override bool autoAdvance()
    {
        // Only a single option that cannot be cancelled is taken unasked; a lone target in a
        // MultipleTargetInformationNode still waits for the player, as that node may be cancelled.
        if (Node is not { MayCancel: false, AvailableSelections: [var only] })
            return false;
        Node.Select(only);
        Node.Root.Advance();
        return true;
    }

    protected override void enterNode(bool fromCancel)
    {
        hinter.SetHints(hintedEntities.Keys, ZOVHintFlavors.Selectable, true);
        if (ShowSelectionPrompt)
            selectionPromptRenderers.ForEach(renderer => renderer.SetSelectionPromptText(Node));

        // In a step below a root, the card chosen there is marked too, so the player sees whose
        // step this is. MarkAsPicked also records it, which resetHints needs because the card may
        // be absent from hintedEntities.
        if (Node.Root != Node && Node.Root is IEntityListSelection { PreviousSelections: [var chosen, ..] } && IsCard(chosen))
        {
            hinter.SetHint(chosen, ZOVHintFlavors.Selectable, true);
            MarkAsPicked(chosen);
        }
    }

    protected override IEnumerator idle()
    {
        Harmlessly(showFilteredSelectionHint);
        while (MayPickMore)
            yield return null;
        // The node may have been left while this routine waited, and advancing then would move a
        // different node on.
        if (IsNodeCurrent)
            Node.Root.Advance();
    }

    protected override bool submitSelection(EntityID entityID)
    {
        if (!Idling)
            return false;

        // An entity outside the map stands for itself. The node gets the meant entity, while the
        // hints stay on the submitted one.
        var meant = hintedEntities.GetValueOrDefault(entityID, entityID);
        if (Node.AvailableSelections.Contains(meant))
        {
            Node.Select(meant);
            hintOnSelection(entityID);
            return true;
        }
        if (Node.PreviousSelections.Contains(meant))
        {
            Node.Unselect(meant);
            hintOnUnselection(entityID);
            return true;
        }
        return false;
    }

    protected override void exitNode()
    {
        if (ShowSelectionPrompt)
            selectionPromptRenderers.ForEach(renderer => renderer.OrNone()?.ResetSelectionPromptText());
        resetHints();

        if (filteredHint is null)
            return;
        hinter.SetHints(hintedEntities.Keys, ZOVHintFlavors.Filtered, false);
        tutorialEffects.HideSelectionHint();
    }

    protected virtual void hintOnSelection(EntityID entityId)
    {
        // Runs after Select, so the new pick is counted. With a limit of 2 the first card gets the
        // Discard mark, but at the second 2 < 2 is false, so it only loses its Selectable mark
        // once it is off offer.
        if (MayPickMore && IsCard(entityId))
            MarkAsPicked(entityId);
        else if (!Node.AvailableSelections.Contains(entityId))
            hinter.SetHint(entityId, ZOVHintFlavors.Selectable, false);
    }

    protected virtual void hintOnUnselection(EntityID entityId)
    {
        // It is on offer again, whichever way its pick was shown.
        hinter.SetHint(entityId, ZOVHintFlavors.Selectable, true);
        if (hintedPreviousSelections.Remove(entityId))
            hinter.SetHint(entityId, ZOVHintFlavors.Discard, false);
    }

    /// <summary>Points at the one entity that the script allows, and rules out the others.</summary>
    protected virtual void showFilteredSelectionHint()
    {
        if (filters?.FilteredEntity(Node) is not { } allowed)
            return;
        // Searches by value, since the filter names the meant entity and the hint belongs on the
        // shown one. Without a match the default pair has a null key, which the next check
        // catches.
        filteredHint = hintedEntities.FirstOrDefault(pair => pair.Value == allowed).Key;
        if (filteredHint is null)
            return;

        tutorialEffects.ShowSelectionHint(filteredHint, null);
        hinter.SetHints(hintedEntities.Keys.Where(entity => entity != filteredHint), ZOVHintFlavors.Filtered, true);
    }

    protected virtual void resetHints()
    {
        hinter.SetHints(hintedEntities.Keys.Concat(hintedPreviousSelections), ZOVHintFlavors.Selectable, false);
        hinter.SetHints(hintedPreviousSelections, ZOVHintFlavors.Discard, false);
    }

    private void MarkAsPicked(EntityID card)
    {
        hinter.SetHint(card, ZOVHintFlavors.Discard, true);
        hintedPreviousSelections.Add(card);
    }

    private bool IsCard(EntityID id) => entities.TryGetValue(id, out var entity) && SeatedEntities.isEntityNamed(entity, CardName);
}
