using Vesk.actions;
using Vesk.utils.ids;

namespace Vesk.context.targetpickers;

/// <summary>Asks a player for a number or a button. The action runs once, with the number or the button's place as target.</summary>
/// <remarks>Whoever may decline chooses -1.</remarks>
public abstract class IntQuestion(Match m, bool waitForResponse) : TargetPicker<int>(m, waitForResponse)
{
    /// <summary>Whom the choice is about.</summary>
    protected EntityID source = EntityID.Empty;

    protected override IEnumerable<int> ParseResponse(object? response) => AnswerCheck.ChoiceOf(response) is { } choice ? [choice] : [];
}
