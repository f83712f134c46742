/*
 * Two target pickers that put a question to a player and turn the answer into targets. For both,
 * pickTargets yields the request with a fresh selection counter, and ParseResponse reads the
 * response that comes back. A response of another type gives an empty list instead of an
 * exception.
 */
using Networking.selection;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk;
using Vesk.actions;
using Vesk.entities;
using zyv.core.match.messages.outgoing;

namespace Tests.SmallGame;

/// <summary>Asks a player for one of the cards below it.</summary>
public sealed class AskForCard(Match m, Entity player) : TargetPicker<Entity>(m, true)
{
    protected override IEnumerable<Action> pickTargets()
    {
        // The valid cards are listed when the question is put, so the hand must be up to date by
        // then.
        var cards = new EntityListTargetInformation
        {
            ValidTargets = [.. player.Children.Select(card => card.EntityID)],
            NumberToSelect = 1,
            MinimumToSelect = -1,
            Forced = true,
        };
        yield return Ask(new SelectionWithTargetsRequired
        {
            Counter = TakeSelectionCounter(),
            IgnoreFirst = true,
            TargetMap = { [player.EntityID] = [cards] },
        });
    }

    /// <summary>
    /// Only the first target response is read, matching the single block in the request. The
    /// identifiers are then looked up among the match's entities.
    /// </summary>
    protected override IEnumerable<Entity> ParseResponse(object? response) =>
        response is SelectionWithTargets { selection.targetResponses: [EntityListTargetResponse chosen, ..] }
            ? chosen.EntityList.Select(id => Entities[id])
            : [];
}

/// <summary>Asks a player for a number.</summary>
public sealed class AskForNumber(Match m, int max, bool waitForResponse = true) : TargetPicker<int>(m, waitForResponse)
{
    protected override IEnumerable<Action> pickTargets()
    {
        // The flag goes both to the base class and to Ask, so the two agree on whether the rules
        // wait here.
        yield return Ask(new IntChoiceRequired { Counter = TakeSelectionCounter(), min = 1, amount = max }, waitForResponse);
    }

    protected override IEnumerable<int> ParseResponse(object? response) =>
        response is GameCustomChoice choice ? [choice.Selection] : [];
}
