/*
 * Turns a player's decision into an object ready to send, but sends nothing and keeps no state.
 * SelectionWithTargets returns a typed message, while the other methods go through Answer, which
 * nests the choice in a map. Game and counter come from the request, except in
 * MultipleSimultaneousSelections, where the caller supplies them.
 */
using Networking.selection.targetresponse;
using Vesk.utils.ids;
using zyv.core.match.messages.outgoing;

namespace Networking.selection.messages.outgoing;

/// <summary>
/// Builds the answers to selection requests. Those without a class of their own are maps in the shape of a message, which
/// travel just like one.
/// </summary>
public static class Outgoing
{
    public static object SelectionWithTargets(
        SelectionMessage message, EntityID? entityID, IEnumerable<TargetResponse>? targetResponses) =>
        new SelectionWithTargets(message, entityID, targetResponses);

    public static object SelectionWithTargetsAndActions(
        SelectionMessage message, EntityID? entityID, AbilityID? abilityID, IEnumerable<TargetResponse>? targets)
    {
        // Null passes. Otherwise the array has two parts, the pair of ids and the list of
        // responses: entity E with ability A and null targets gives [[E, A], []].
        object?[]? selection = entityID is null
            ? null
            : [new[] { (string?)entityID, (string?)abilityID }, targets?.ToList() ?? []];
        return Answer("SelectionWithTargetsAndActions", message, "selection", selection);
    }

    public static object GameMulliganChoice(SelectionMessage message, bool mulligan) =>
        Answer("GameMulliganChoice", message, "mulligan", mulligan);

    /// <summary>
    /// The map goes in uncopied, so changes the caller makes before sending show up in the answer.
    /// </summary>
    public static object MultipleSelectionWithTargets(
        SelectionMessage message, Dictionary<EntityID, List<EntityID>> targets) =>
        Answer("MultipleSelectionWithTargets", message, "selection", targets);

    public static object MultipleSimultaneousSelections(GameID gameID, IEnumerable<EntityID> selection, int counter) =>
        Answer("MultipleSimultaneousSelections", gameID, "selection", selection.Select(static entity => (string?)entity).ToArray(), counter);

    [Obsolete($"Use class {nameof(GameCustomChoice)} instead")]
    public static object CustomChoice(SelectionMessage message, int choice) =>
        Answer(nameof(GameCustomChoice), message, "selection", choice);

    private static Dictionary<string, object?> Answer(string name, SelectionMessage message, string key, object? choice) =>
        Answer(name, message.GameID, key, choice, message.Counter);

    /// <summary>
    /// The key must be neither "gameID" nor "counter": entries are assigned in order, so one would
    /// overwrite the other.
    /// </summary>
    private static Dictionary<string, object?> Answer(string name, GameID? gameID, string key, object? choice, int counter) => new()
    {
        ["name"] = name,
        ["value"] = new Dictionary<string, object?>
        {
            ["gameID"] = (string?)gameID,
            [key] = choice,
            ["counter"] = counter,
        },
    };
}
