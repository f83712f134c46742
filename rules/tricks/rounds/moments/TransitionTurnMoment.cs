using tricks.vesk.enums;
using Vesk.actions;

namespace tricks.vesk.actions;

/// <summary>Takes the round to its next step, if it stands at the step before. Control that passes on is saved.</summary>
public sealed class TransitionTurnMoment(
    TricksMatch m, TricksTurnMoments fromMoment, TricksTurnMoments toMoment, TricksPlayer? playerToPassTo)
    : MomentTransition(m, playerToPassTo)
{
    protected override void Do()
    {
        if (TricksPlaymat.TurnMoment() != fromMoment)
            return;

        TricksPlaymat.SetWithNews(TricksAttributes.TurnMoment, toMoment);
        var lastPlayer = TricksMatch.ActiveAccountID;
        if (PassControl())
            SaveTurn(lastPlayer, passed: true);
    }
}
