using tricks.vesk.enums;

namespace tricks.vesk.actions;

/// <summary>A step of the round as an action, for rules that are put together out of actions.</summary>
public sealed class TransitionTurnMoment(
    TricksMatch m, TricksTurnMoments fromMoment, TricksTurnMoments toMoment, TricksPlayer? playerToPassTo) : InstantTricksAction(m)
{
    protected override void Do() => TricksMatch.Advance(fromMoment, toMoment, playerToPassTo);
}

/// <summary>The same for a step in the playing of a card.</summary>
public sealed class TransitionPlayCardMoment(
    TricksMatch m, TricksPlayCardMoments fromMoment, TricksPlayCardMoments toMoment, TricksPlayer? playerToPassTo) : InstantTricksAction(m)
{
    protected override void Do() => TricksMatch.Advance(fromMoment, toMoment, playerToPassTo);
}
