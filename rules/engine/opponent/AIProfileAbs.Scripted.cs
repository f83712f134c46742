/*
 * Takes the player's first valid selection filter, reads its attributes and turns them into the
 * kind of answer that the request needs: targets, or a number. Null means that the script settles
 * nothing, which differs from a pass, a real answer that chooses nothing. Where a step or a number
 * is set both as a Filter and as a Force attribute, the Filter one wins.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.attributes;
using Vesk.selectionfilters;
using Vesk.utils.ids;
using zyv.core.match.messages.outgoing;

namespace Vesk.entities.ai;

// Answers that a tutorial or a challenge dictates.
public abstract partial class AIProfileAbs
{
    /// <summary>
    /// Marks an unset attribute, so a script can't demand the number -1 itself.
    /// </summary>
    private const int NoChoice = -1;

    /// <summary>What the player's first valid filter demands. None leaves the decision to the player.</summary>
    public static object? PredeterminedSelection(SelectionMessage? selection, PlayerSelectionFiltering filtering)
    {
        if (selection is null || filtering.GetValidAISelectionFilter(selection).FirstOrDefault() is not { } filter)
            return null;

        var script = new ReadOnlyAttributes([.. filter.GetAttributes(selection)]);
        return selection switch
        {
            SelectionWithTargetsRequired request => ScriptedTargets(request, script),
            IntChoiceRequired request => ScriptedChoice(request, script, request.amount),
            ArchetypeCustomChoiceRequired request => ScriptedChoice(request, script, int.MaxValue),
            _ => null,
        };
    }

    private static SelectionWithTargets? ScriptedTargets(SelectionWithTargetsRequired request, ReadOnlyAttributes script)
    {
        // Either flag ends the selection, even if the script also names a source or target.
        if (script.GetAttributeValue(CoreAttributes.FilterDone, false) || script.GetAttributeValue(CoreAttributes.ForceDone, false))
            return PassSelectionWithTargets(request);

        var source = EntityIn(script, CoreAttributes.FilterSelectionStepOne) ?? EntityIn(script, CoreAttributes.ForceSelectionStepOne);
        var target = EntityIn(script, CoreAttributes.FilterSelectionStepTwo) ?? EntityIn(script, CoreAttributes.ForceSelectionStepTwo);
        // A target is enough for an answer: a missing source becomes EntityID.Empty, or the
        // offer's first source if the request ignores the first step.
        if (target is not null)
            return Choose(request, request.IgnoreFirst ? FirstSource(request) : source ?? EntityID.Empty, target);

        if (source is null || !request.TargetMap.TryGetValue(source, out var blocks))
            return null;
        // A source without blocks has nothing further to choose, so it is a complete answer by
        // itself.
        if (blocks.Length == 0)
            return new SelectionWithTargets(request, source, null);
        return EntityTargetsInTargetInfo(blocks[0]).FirstOrDefault() is { } first ? Choose(request, source, first) : null;
    }

    /// <summary>
    /// An empty ID counts as unset, so that the ?? in ScriptedTargets falls through to the Force
    /// attribute.
    /// </summary>
    private static EntityID? EntityIn(ReadOnlyAttributes script, AttributeDefinition<EntityID> attribute) =>
        script.GetAttributeValue(attribute, null) is { } id && id != EntityID.Empty ? id : null;

    /// <summary>
    /// The cap works only downwards: with highest 5, a scripted 9 becomes 5 and a 3 stays 3. With
    /// int.MaxValue the number stays as scripted.
    /// </summary>
    private static GameCustomChoice? ScriptedChoice(SelectionMessage request, ReadOnlyAttributes script, int highest)
    {
        var choice = script.GetAttributeValue(CoreAttributes.FilterIntChoice, NoChoice);
        if (choice == NoChoice)
            choice = script.GetAttributeValue(CoreAttributes.ForceIntChoice, NoChoice);
        return choice == NoChoice ? null : new GameCustomChoice(request.GameID, Math.Min(choice, highest), request.Counter);
    }
}
