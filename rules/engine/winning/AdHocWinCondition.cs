using Vesk.context;
using Vesk.entities;

namespace Vesk.winConditions;

/// <summary>A condition written where it is needed. The player is source and target of the context.</summary>
public sealed class AdHocWinCondition(Func<Context, bool> check) : IWinCondition
{
    public override bool DidWin(PlayerEntity player) => check(new Context(player));
}
