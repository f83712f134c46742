using Networking.selection.messages.outgoing;
using tricks.vesk.actions.round;
using tricks.vesk.enums;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;

namespace tricks.vesk.cheats;

/// <summary>For developers' cheats that rearrange a running game.</summary>
public static class TricksCheatUtils
{
    /// <summary>
    /// Withdraws every open question, makes the cheat's changes and lets the round go on from where the playmat says that it
    /// stands. Run it on the executor for cheats: that of the rules is emptied.
    /// </summary>
    public static IEnumerable<Action> ResettingSelections(Context context, TricksMatch tm, Func<TricksMatch, IEnumerable<Action>> actions)
    {
        var rules = tm.GetThread(MatchThread.MAIN_THREAD);
        foreach (var player in tm.Players)
        {
            if (rules.GetCounterForPlayerEntity(player) >= 0)
                yield return new SelectionFinished().SendTo(tm, player, waitForResponse: false);
        }

        // An answer to a withdrawn question may be on its way. It must not fit the next one.
        tm.Playmat.SetAttribute(JYAttributes.SelectionCounter, tm.GetNextSelectionCounter());
        rules.Clear();

        foreach (var action in actions(tm))
            yield return action;
        tm.Run(MatchThread.MAIN_THREAD, new AnonymousAction(_ => FromTheTop(tm), tm).WithContext(context));
    }

    /// <summary>The rest of the game: rounds until it is over, then the results.</summary>
    public static IEnumerable<Action> FromTheTop(TricksMatch tm)
    {
        while (!tm.IsGameOver())
            yield return new RoundAction(tm);
        yield return tm.GetGameResults();
    }

    /// <summary>By its name, in capitals or not.</summary>
    public static bool TryGetSuit(string? suitStr, out TricksSuits suit)
    {
        suit = Array.Find(Enum.GetValues<TricksSuits>(), IsNamed);
        return IsNamed(suit);

        bool IsNamed(TricksSuits candidate) => candidate.ToString().Equals(suitStr, StringComparison.OrdinalIgnoreCase);
    }
}
