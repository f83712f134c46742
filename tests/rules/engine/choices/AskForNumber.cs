using Networking.selection.messages;
using Vesk;
using Vesk.context.targetpickers;

namespace Tests.Choices;

/// <summary>Asks a player for a number. Unlike <see cref="IntTarget"/> it keeps a given counter and needn't wait.</summary>
public sealed class AskForNumber(Match m, int max, bool waitForResponse = true) : IntQuestion(m, waitForResponse)
{
    protected override IEnumerable<Action> pickTargets() =>
        [Ask(new IntChoiceRequired { Counter = TakeSelectionCounter(), min = 1, amount = max }, waitForResponse)];
}
