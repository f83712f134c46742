using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.actions;
using Vesk.entities;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>
/// Asks a player for one of several abilities and for the targets that it needs. <see cref="RunAbility"/> takes the answer.
/// </summary>
/// <param name="fromAbilities">No two of them may have the same source.</param>
/// <param name="sourceEntity">On whose behalf the rules ask; on that of the context's source, unless given.</param>
public sealed class SelectedAbility(IEnumerable<AbilityDefinition> fromAbilities, Match m, bool forced, EntityID? sourceEntity)
    : TargetPicker<EntityIDTargetResponses>(m, true)
{
    private readonly List<AbilityDefinition> fromAbilities = [.. fromAbilities];
    private readonly Dictionary<string, object?> parameters = [];

    /// <summary>Sends a parameter that only the asking rule and the view that shows it understand.</summary>
    public SelectedAbility WithParam(string key, object? val)
    {
        parameters[key] = val;
        return this;
    }

    protected override IEnumerable<Action> pickTargets()
    {
        yield return Ask(new SelectionWithTargetsRequired
        {
            Counter = TakeSelectionCounter(),
            TargetMap = fromAbilities.ToDictionary(
                ability => ability.GetSourceEntityID(), ability => ability.Targets(Match, context).ToArray()),
            SourceID = sourceEntity ?? context.Source.EntityID,
            TargetType = Kind,
            Prompt = Prompt,
            Forced = forced,
            SelectionParams = parameters,
            Attributes = attributes,
        });
    }

    protected override IEnumerable<EntityIDTargetResponses> ParseResponse(object? response) => SelectTargetsFrom.ChoiceOf(response);
}
