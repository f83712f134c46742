/*
 * Turns a request into an answer by drawing from what the request itself offers. To chooses by the
 * kind of request: buttons and numbers become a GameCustomChoice, while targets and permutations
 * become a SelectionWithTargets. For targets, a source is drawn from the map and Respond then
 * answers each of its blocks in turn. Both generators are advanced by the draws, so changing the
 * number or order of draws changes later results for the same seed.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.entities;
using Vesk.utils.ids;
using zyv.core.match.messages.outgoing;

namespace Vesk;

/// <summary>Draws an answer that a request allows, whatever the game.</summary>
/// <param name="random">Decides among sources, buttons and numbers.</param>
/// <param name="order">Decides among the targets, so that their number doesn't shift the draws of the rules.</param>
internal readonly struct RandomAnswer(PlayerEntity player, Random random, Random order)
{
    /// <summary>None for a request of a kind that nobody answers at random.</summary>
    public object? To(SelectionMessage? request)
    {
        switch (request)
        {
            case SelectionWithTargetsRequired targets:
                return Targets(targets);
            case CustomChoiceRequired buttons:
                // Next(0) returns 0, so a request without buttons is answered with 0, which
                // AnswerCheck accepts.
                return Choice(buttons, random.Next(buttons.Buttons?.Length ?? 0));
            case IntChoiceRequired number:
                // Both ends can be drawn: min 2 and amount 5 give 2 + Next(4), so 2 to 5. An
                // amount below min gives min.
                return Choice(number, number.min + random.Next(Math.Max(0, number.amount - number.min) + 1));
            case ArchetypeCustomChoiceRequired buttons:
                return Choice(buttons, random.Next(buttons.Buttons?.Count ?? 0));
            // Without any permutation the pattern fails, and the request is logged and gets no
            // answer.
            case EntityPermutationRequired { permutations: { Length: > 0 } permutations }:
                return Answer(request, null, [new EntityListTargetResponse(permutations[random.Next(permutations.Length)])]);
            default:
                Logging.Debug.LogError($"DetermineDefaultRandomChoice found no handling for selection message: {request}");
                return null;
        }
    }

    private static GameCustomChoice Choice(SelectionMessage request, int choice) => new(request.GameID, choice, request.Counter);

    private SelectionWithTargets Targets(SelectionWithTargetsRequired request)
    {
        if (request.TargetMap.Count == 0)
            return new SelectionWithTargets(request, null, null);

        // The index counts in the map's enumeration order, so the same seed finds the same source
        // only if that order is the same.
        var (source, blocks) = EntryAt(request.TargetMap, random.Next(request.TargetMap.Count));
        if (blocks.Length == 0)
            return new SelectionWithTargets(request, source, player.MakeEmptyResponse(source));

        // One response for each block, at the same index, even for blocks that aren't asked.
        var responses = new TargetResponse[blocks.Length];
        for (var index = 0; index < blocks.Length; index++)
            responses[index] = Respond(blocks[index]);
        return Answer(request, source, responses);
    }

    private static KeyValuePair<EntityID, TargetInformation[]> EntryAt(Dictionary<EntityID, TargetInformation[]> map, int index)
    {
        foreach (var entry in map)
        {
            if (index-- == 0)
                return entry;
        }
        // Reached only if index is not below the map's count, which Next rules out for the call
        // above.
        throw new ArgumentOutOfRangeException(nameof(index));
    }

    private static SelectionWithTargets Answer(SelectionMessage request, EntityID? source, TargetResponse[] responses) => new()
    {
        gameID = request.GameID,
        counter = request.Counter,
        selection = new EntityIDTargetResponses(source, null) { targetResponses = responses },
    };

    /// <summary>
    /// The unselected case must stay first, or such a block would be answered by its type and use
    /// up draws. A knapsack has all its keys drawn, which only shuffles them before Fill gets them.
    /// </summary>
    private TargetResponse Respond(TargetInformation block) => block switch
    {
        { Selected: false } => new EntityListTargetResponse(),
        EntityListTargetInformation { ValidTargets: { } valid } list =>
            new EntityListTargetResponse(Draw(valid, TargetCheck.Most(list.NumberToSelect, valid.Length))),
        KnapsackEntityListTargetInformation { ValidTargets: { } valid } knapsack =>
            new EntityListTargetResponse(TargetCheck.Fill(knapsack, Draw([.. valid.Keys], valid.Count))),
        EntityGroupingTargetInformation { ValidTargets: { } valid } groups =>
            new EntityListTargetResponse(Draw(valid, TargetCheck.Most(groups.NumberToSelect, valid.Length)).SelectMany(group => group.Items ?? [])),
        CustomChoiceTargetInformation custom => new IntTargetResponse(random.Next(custom.Choices?.Length ?? 0)),
        XTargetInformation number => new IntTargetResponse(number.Min + random.Next(Math.Max(0, number.Max - number.Min) + 1)),
        _ => new EntityListTargetResponse(),
    };

    /// <summary>So many different ones out of all, each as likely as the others.</summary>
    private T[] Draw<T>(T[] all, int number)
    {
        // Zero or less costs no draw. Otherwise number must not exceed all.Length, or the indexing
        // or Next below throws.
        if (number <= 0)
            return [];
        if (number == 1)
            return [all[order.Next(all.Length)]];

        // The swaps reorder the array, and all may be the request's own list of valid targets.
        var drawn = (T[])all.Clone();
        for (var index = 0; index < number; index++)
        {
            // Swaps only with places not yet settled. For 2 out of 5, index 0 swaps with one of 0
            // to 4 and index 1 with one of 1 to 4; the first two are the result.
            var other = index + order.Next(drawn.Length - index);
            (drawn[index], drawn[other]) = (drawn[other], drawn[index]);
        }
        return drawn[..number];
    }
}
