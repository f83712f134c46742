/*
 * Turns a target request and a scoring function into an answer. The one-step methods score the
 * targets of the first block through Weigh; ChooseBest then ranks them, keeps the front of the
 * list through BestOf and builds the answer. The two-step method scores pairs of source and target
 * across the whole offer and answers with a single pair. Ranking draws from Match.AIRandom, so an
 * additional or omitted call shifts the random numbers of later decisions. The weight map methods
 * stop after scoring and choose nothing.
 */
using System.Runtime.InteropServices;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Vesk.utils.ids;

namespace Vesk.entities.ai;

// Answers that choose the best targets by a score. Each target is scored once, in the order of the offer: a score may draw
// random numbers. "Ascending" means that the lowest score is best.
public abstract partial class AIProfileAbs
{
    public SelectionWithTargets SelectionWithTargetsFunctionSorted(
        SelectionWithTargetsRequired request, Func<Entity, int> score, bool ascending) =>
        ChooseBest(request, Weigh(request, target => score(target)), ascending, " weight.Value: ");

    /// <summary>Only targets with a score are candidates. None when there is no candidate.</summary>
    public SelectionWithTargets? SelectionWithTargetsFunctionSortedOption(
        SelectionWithTargetsRequired request, Func<Entity, int?> score, bool ascending) =>
        Weigh(request, score) is { Count: > 0 } weights ? ChooseBest(request, weights, ascending, "weight.Value") : null;

    /// <summary>Chooses the best pair of a source and one of its targets.</summary>
    public SelectionWithTargets SelectionWithTargetsTwoStepFunctionSorted(
        SelectionWithTargetsRequired request, Func<Entity, Entity, int> score, bool ascending)
    {
        // Rank sorts a list in place, which a dictionary can't offer, so the pairs are copied out
        // first.
        var weights = GetTwoStepWeightMap(request, score).ToList();
        // With no pair, weights[0] below would throw, so an empty offer is logged and answered
        // with a pass.
        if (weights.Count == 0)
        {
            Logging.Debug.LogError("SelectionWithTargetsTwoStepFunctionSorted used with no targets!");
            return PassSelectionWithTargets(request);
        }

        Rank(weights, ascending);
        var best = weights[0].Key;
        if (IsLogRead)
        {
            LogRequest(request);
            foreach (var (pair, weight) in weights)
                AILog($"After sorting (${Match.Entities[pair.Source]}, ${Match.Entities[pair.Target]}) weight.Value ${weight}");
            AILog($"We have chosen these entities as the best (${Match.Entities[best.Source]}, ${Match.Entities[best.Target]})");
        }
        return Choose(request, best.Source, best.Target);
    }

    public Dictionary<EntityID, int> GetWeightMap(SelectionWithTargetsRequired request, Func<Entity, int> score) =>
        GetWeightMapOption(request, target => score(target));

    /// <summary>
    /// The targets must be distinct, since this Dictionary constructor throws on a repeated key.
    /// </summary>
    public Dictionary<EntityID, int> GetWeightMapOption(SelectionWithTargetsRequired request, Func<Entity, int?> score) =>
        new(Weigh(request, score));

    public Dictionary<(EntityID Source, EntityID Target), int> GetTwoStepWeightMap(
        SelectionWithTargetsRequired request, Func<Entity, Entity, int> score)
    {
        var weights = new Dictionary<(EntityID, EntityID), int>();
        foreach (var (source, blocks) in request.TargetMap)
        {
            // The indexer overwrites, so a pair that occurs in two blocks of one source keeps the
            // score computed last.
            foreach (var target in blocks.SelectMany(EntityTargetsInTargetInfo))
                weights[(source, target)] = score(Match.Entities[source], Match.Entities[target]);
        }
        return weights;
    }

    private List<KeyValuePair<EntityID, int>> Weigh(SelectionWithTargetsRequired request, Func<Entity, int?> score)
    {
        var targets = EntityTargetsInTargetInfo(FirstBlock(request));
        var weights = new List<KeyValuePair<EntityID, int>>(targets.Count);
        foreach (var target in targets)
        {
            // Only null drops a target; a score of 0 or below keeps it as a candidate.
            if (score(Match.Entities[target]) is { } weight)
                weights.Add(new(target, weight));
        }
        return weights;
    }

    private SelectionWithTargets ChooseBest(
        SelectionWithTargetsRequired request, List<KeyValuePair<EntityID, int>> weights, bool ascending, string weightLabel)
    {
        // BestOf reads from the front of the list, so the ranking has to come first.
        Rank(weights, ascending);
        var chosen = BestOf(weights, request);

        if (IsLogRead)
        {
            LogRequest(request);
            foreach (var (target, weight) in weights)
                AILog($"After sorting {Match.Entities[target]}{weightLabel}{weight}");
            foreach (var target in chosen)
                AILog($"We have chosen these entities as the best {Match.Entities[target]}");
        }
        // FirstSource throws when the request has no source at all; the Option variant returns
        // null before it gets here.
        return Choose(request, FirstSource(request), chosen);
    }

    private static EntityID[] BestOf(List<KeyValuePair<EntityID, int>> ranked, SelectionWithTargetsRequired request)
    {
        // For a knapsack GetMax gives a weight, not a number of targets, so Fill picks from the
        // ranked targets, which it receives best first.
        if (FirstBlock(request) is KnapsackEntityListTargetInformation knapsack)
            return [.. TargetCheck.Fill(knapsack, ranked.Select(entry => entry.Key))];

        // Math.Max keeps a negative limit from becoming an array size, which would throw. The loop
        // relies on the length not exceeding ranked.Count.
        var best = new EntityID[Math.Max(0, TargetCheck.Most(GetMax(request), ranked.Count))];
        for (var place = 0; place < best.Length; place++)
            best[place] = ranked[place].Key;
        return best;
    }

    /// <summary>The best first, and equals in a random order that the match's seed repeats.</summary>
    private void Rank<T>(List<KeyValuePair<T, int>> weights, bool ascending)
    {
        // The span is a view of the list's own storage, so shuffling and sorting it reorders the
        // caller's list. The list must not grow or shrink meanwhile.
        var entries = CollectionsMarshal.AsSpan(weights);
        Match.AIRandom.Shuffle(entries);

        // The place after the shuffle is part of the key, since this sort doesn't keep equals in their order.
        Span<long> keys = entries.Length <= 64 ? stackalloc long[entries.Length] : new long[entries.Length];
        // The score fills the upper 32 bits and the place the lower ones, so places decide only
        // between equal scores. Ascending, score 5 at place 2 gives 5 * 4294967296 + 2 =
        // 21474836482. Descending, ~7 = -8 sorts before ~5 = -6, so 7 comes first; unlike a minus
        // sign, ~ can't overflow on int.MinValue.
        for (var place = 0; place < entries.Length; place++)
            keys[place] = ((long)(ascending ? entries[place].Value : ~entries[place].Value) << 32) + place;
        keys.Sort(entries);
    }

    private void LogRequest(SelectionWithTargetsRequired request) =>
        AILog($"Looking at SelectionWithTargetsFunctionSorted with {request.Prompt?.ID}");
}
