using tricks.vesk.enums;
using Vesk.actions;
using Vesk.attributes;

namespace tricks.vesk.actions;

/// <summary>
/// Takes the playing of a card to its next step, if it stands at the step before. Control that passes on begins a new
/// turn; the game is saved then, and wherever a player is about to choose.
/// </summary>
public sealed class TransitionPlayCardMoment(
    TricksMatch m, TricksPlayCardMoments fromMoment, TricksPlayCardMoments toMoment, TricksPlayer? playerToPassTo)
    : MomentTransition(m, playerToPassTo)
{
    private readonly TricksPlayer? playerToPassTo = playerToPassTo;

    protected override void Do()
    {
        if (TricksPlaymat.PlayCardMoment() != fromMoment)
            return;

        TricksPlaymat.SetWithNews(TricksAttributes.PlayCardMoment, toMoment);
        var lastPlayer = Match.CurrentPlayer() as TricksPlayer;
        var passed = PassControl();
        if (passed)
            TricksPlaymat.SetWithNews(JYAttributes.OnTurn, TricksPlaymat.RawTurnNumber() + 1);

        if (passed || ((playerToPassTo ?? lastPlayer) is { } choosing && TricksMatch.ShouldSaveAtMoment(toMoment, choosing)))
            SaveTurn(lastPlayer?.AccountID, passed);
    }
}
