using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk.utils.ids;

namespace Vesk.entities.ai;

/// <summary>
/// What the computer players of all games share: answers that a script dictates, and answers that rank the targets by a
/// score. It only builds them; the game's own profile gives the scores and writes the answer to the match.
/// </summary>
public abstract partial class AIProfileAbs
{
    public abstract Match Match { get; }

    /// <summary>Whether anybody reads <see cref="AILog"/>. Its lines cost more than the decision they describe.</summary>
    protected virtual bool IsLogRead => true;

    /// <summary>One line of what the player thinks.</summary>
    public abstract void AILog(string text);

    /// <summary>The answer that chooses nothing.</summary>
    public static SelectionWithTargets PassSelectionWithTargets(SelectionWithTargetsRequired request) => new(request, null, null);

    /// <summary>None for a step that asks for something else, such as a number.</summary>
    public static IReadOnlyCollection<EntityID> EntityTargetsInTargetInfo(TargetInformation? block) => block switch
    {
        EntityListTargetInformation { ValidTargets: { } targets } => targets,
        KnapsackEntityListTargetInformation { ValidTargets: { } weights } => weights.Keys,
        _ => [],
    };

    /// <summary>How many targets the request takes at most.</summary>
    public static int GetMax(SelectionWithTargetsRequired request) => FirstBlock(request) switch
    {
        EntityListTargetInformation list => list.NumberToSelect,
        KnapsackEntityListTargetInformation knapsack => knapsack.TargetWeight,
        _ => 1,
    };

    public static int GetMin(SelectionWithTargetsRequired request) => FirstBlock(request) switch
    {
        EntityListTargetInformation list => list.MinimumToSelect,
        KnapsackEntityListTargetInformation knapsack => knapsack.TargetWeight,
        _ => 1,
    };

    private static EntityID FirstSource(SelectionWithTargetsRequired request)
    {
        foreach (var (source, _) in request.TargetMap)
            return source;
        throw new ArgumentException($"{request} offers nothing to choose.");
    }

    private static TargetInformation? FirstBlock(SelectionWithTargetsRequired request)
    {
        foreach (var (_, blocks) in request.TargetMap)
            return blocks is [var first, ..] ? first : null;
        return null;
    }

    private static SelectionWithTargets Choose(SelectionWithTargetsRequired request, EntityID? source, params EntityID[] targets) =>
        new(request, source, new TargetResponse[] { new EntityListTargetResponse(targets) });
}
