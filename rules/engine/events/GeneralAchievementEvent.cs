using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.utils.ids;

namespace lib.Vesk.actions;

/// <summary>
/// Tells the clients that a player did something worth counting. On a shared device nobody's achievements count.
/// </summary>
/// <remarks>The player's entity keeps the praise of the whole game, so that a saved game still knows it.</remarks>
public sealed class GeneralAchievementEvent(Match m, AccountID id, List<string> strs) : Action(m)
{
    public GeneralAchievementEvent(Match m, AccountID id, string str) : this(m, id, [str]) { }

    public override IEnumerable<Action> execute()
    {
        if (Match.IsPassAndPlay || !Match.HasAudience)
            yield break;

        if (Match.GetPlayerEntity(id) is { } player)
            player.SetWithNews(JYAttributes.GeneralEvents, [.. player.GetAttributeValue(JYAttributes.GeneralEvents, null) ?? [], .. strs]);

        var sequence = new SequenceHelper("GeneralEvent", Match);
        sequence.Has(JYAttributes.GeneralEvents, strs);
        sequence.Has(JYAttributes.CurrentTurnPlayer, id);
        yield return sequence.Start();
        yield return sequence.Stop();
    }
}
