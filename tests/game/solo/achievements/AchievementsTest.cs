using Stage;
using vorn.src.challenges;
using zyv.core;

namespace Tests;

/// <summary>The whole game, and the way to its achievements.</summary>
public abstract class AchievementsTest : WholeGameTest
{
    protected static Challenges Store => Finder.FindOrThrow<Challenges>();

    protected static GameChallengeDialogRenderer? Dialog => Scenes.Find<GameChallengeDialogRenderer>();

    /// <summary>The first so many, checked as the results of a game leave them.</summary>
    protected static void Complete(int count)
    {
        Store.CheatChallengeProgress(int.MaxValue, 1, count);
        Store.MarkAllProgressAsChecked();
    }

    /// <summary>From the local play menu, until any count-up is over.</summary>
    protected void Open(With device = With.Mouse)
    {
        Press("Achievements", device);
        Game.RunUntil(() => Dialog is { Visible: true, Closable: true });
        Host.RunSeconds(0.5f);
    }
}
