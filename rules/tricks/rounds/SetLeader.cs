/*
 * Stores the target's entity ID as the playmat's leader, but only if somebody else leads, so an
 * unchanged leader makes no news.
 */
using Vesk.actions;

namespace tricks.vesk.actions;

/// <summary>Names who leads the next trick.</summary>
public sealed class SetLeader(TricksPlayer targetPlayer, TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        if (TricksPlaymat.CurrentLeader() != targetPlayer)
            TricksPlaymat.SetWithNews(TricksAttributes.Leader, targetPlayer.EntityID);
    }
}
