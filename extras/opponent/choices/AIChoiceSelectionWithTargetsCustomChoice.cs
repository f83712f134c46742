/*
 * Answers with a number that picks one of the texts offered in the first step. The number comes
 * from a rule that raises the rank, or from chance.
 */
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;

namespace Vesk.entities.ai;

/// <summary>Uses an ability in one of several ways, each described by a text.</summary>
public class AIChoiceSelectionWithTargetsCustomChoice(AbilityDefinition ability, AIChoiceContext context, int rank)
    : AIChoiceOfTargets(ability, context, rank)
{
    public CustomChoiceTargetInformation? GetTargetInfo() => FirstStep as CustomChoiceTargetInformation;

    public void UpdateChoice(int newRank, int target)
    {
        if (Raise(newRank))
            SetTarget(target);
    }

    public void SetTarget(int target) => response = [new IntTargetResponse(target)];

    /// <summary>
    /// With three choices the number is 0, 1 or 2; a step of another kind counts as having no
    /// choices.
    /// </summary>
    public void DefaultTarget() => SetTarget(context.match.AIRandom.Next(GetTargetInfo()?.Choices?.Length ?? 0));

    public override string ToString() => $"{Summary} {Remark}";
}
