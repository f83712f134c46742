using Vesk.entities;

namespace Vesk.winConditions;

/// <summary>Lets conditions read as a chain: the usual one, <c>And</c> another.</summary>
public static class WinConditionUtils
{
    public static IWinCondition And(this IWinCondition self, IWinCondition other) => new AndWinCondition(self, other);
    public static IWinCondition Or(this IWinCondition self, IWinCondition other) => new OrWinCondition(self, other);
    public static IWinCondition XOr(this IWinCondition self, IWinCondition other) => new XOrWinCondition(self, other);

    /// <summary>Those of the first condition that is met. Nobody is asked before the first action is.</summary>
    internal static IEnumerable<Action> ActionsOfFirstMet(PlayerEntity player, IWinCondition fst, IWinCondition snd)
    {
        var met = fst.DidWin(player) ? fst : snd.DidWin(player) ? snd : null;
        foreach (var action in met?.ExtraActions(player) ?? [])
            yield return action;
    }
}

public sealed class AndWinCondition(IWinCondition fst, IWinCondition snd) : IWinCondition
{
    public override bool DidWin(PlayerEntity player) => fst.DidWin(player) && snd.DidWin(player);

    /// <summary>Those of both, whether they are met or not.</summary>
    public override IEnumerable<Action> ExtraActions(PlayerEntity player) => fst.ExtraActions(player).Concat(snd.ExtraActions(player));
}

public sealed class OrWinCondition(IWinCondition fst, IWinCondition snd) : IWinCondition
{
    public override bool DidWin(PlayerEntity player) => fst.DidWin(player) || snd.DidWin(player);
    public override IEnumerable<Action> ExtraActions(PlayerEntity player) => WinConditionUtils.ActionsOfFirstMet(player, fst, snd);
}

/// <summary>Met when exactly one of the two is.</summary>
public sealed class XOrWinCondition(IWinCondition fst, IWinCondition snd) : IWinCondition
{
    public override bool DidWin(PlayerEntity player) => fst.DidWin(player) ^ snd.DidWin(player);
    public override IEnumerable<Action> ExtraActions(PlayerEntity player) => WinConditionUtils.ActionsOfFirstMet(player, fst, snd);
}
