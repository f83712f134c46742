using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using zyv.core.match.messages.outgoing;

namespace Vesk;

/// <summary>
/// Holds an answer against its request before the rules see it: the rules take whatever an answer names.
/// </summary>
internal static class AnswerCheck
{
    private const int NoChoice = -1;

    public static bool Allows(SelectionMessage? request, object answer) => request switch
    {
        SelectionWithTargetsRequired targets => AllowsTargets(targets, (answer as SelectionWithTargets)?.selection),
        CustomChoiceRequired buttons => AllowsChoice(answer, 0, LastOf(buttons.Buttons?.Length), forced: false),
        ArchetypeCustomChoiceRequired buttons =>
            AllowsChoice(answer, 0, LastOf(buttons.Buttons?.Count), buttons.forced ?? false),
        IntChoiceRequired number => AllowsChoice(answer, number.min, Math.Max(number.min, number.amount), number.forced),
        _ => true,
    };

    /// <summary>The number or button that an answer names, also in the form of a plain map; none for any other answer.</summary>
    public static int? ChoiceOf(object? answer) => answer switch
    {
        GameCustomChoice choice => choice.Selection,
        IReadOnlyDictionary<string, object?> map
            when map.GetValueOrDefault("value") is IReadOnlyDictionary<string, object?> value
                && value.GetValueOrDefault("selection") is int selection => selection,
        _ => null,
    };

    private static bool AllowsChoice(object answer, int min, int max, bool forced)
    {
        var choice = ChoiceOf(answer) ?? NoChoice;
        return (choice >= min && choice <= max) || (choice == NoChoice && !forced);
    }

    // An offer without buttons still takes the 0 that its random answer gives.
    private static int LastOf(int? count) => Math.Max(0, (count ?? 0) - 1);

    private static bool AllowsTargets(SelectionWithTargetsRequired request, EntityIDTargetResponses? chosen)
    {
        if (chosen is null)
            return MayDecline(request);
        if (chosen.targetResponses is not { } responses || Array.Exists(responses, IsGap))
            return false;

        // The pickers read the responses whether or not a source is named.
        var isEmpty = Array.TrueForAll(responses, TargetCheck.IsEmpty);
        if (chosen.entityID is null)
            return isEmpty && MayDecline(request);

        return request.TargetMap.TryGetValue(chosen.entityID, out var blocks)
            && (isEmpty ? MayStayEmpty(blocks) : AllowsResponses(blocks, responses));
    }

    /// <summary>No constructor leaves one, but a text can, and the rules would trip over it.</summary>
    private static bool IsGap(TargetResponse? response) => response is null or EntityListTargetResponse { EntityList: null };

    private static bool MayDecline(SelectionWithTargetsRequired request)
    {
        foreach (var blocks in request.TargetMap.Values)
        {
            if (MayStayEmpty(blocks))
                return true;
        }
        return request.TargetMap.Count == 0;
    }

    /// <summary>Whoever leaves the first question open isn't asked the others.</summary>
    private static bool MayStayEmpty(TargetInformation[] blocks)
    {
        foreach (var block in blocks)
        {
            if (block.Selected)
                return TargetCheck.MayStayEmpty(block);
        }
        return true;
    }

    private static bool AllowsResponses(TargetInformation[] blocks, TargetResponse[] responses)
    {
        var next = 0;
        foreach (var block in blocks)
        {
            var response = next < responses.Length ? responses[next] : null;
            if (!block.Selected)
            {
                // It isn't asked. Some answer it all the same, with nothing.
                if (response is not null && TargetCheck.IsEmpty(response))
                    next++;
                continue;
            }

            next++;
            var isAllowed = response is null || TargetCheck.IsEmpty(response)
                ? TargetCheck.MayStayEmpty(block)
                : TargetCheck.Allows(block, response);
            if (!isAllowed)
                return false;
        }
        return next >= responses.Length;
    }
}
