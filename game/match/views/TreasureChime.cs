using Stage;
using Stage.UI;
using Tricks.Motion;
using tricks.match;
using tricks.vesk.enums;

namespace Tricks.Matches;

/// <summary>On a player's view: a point that is won in the midst of a round rings and swells on the plate, or nobody would notice it.</summary>
internal sealed class TreasureChime : PlayerObserver
{
    private const float Swell = 0.4f;

    private (PlayerData? Player, int Points) shown;

    [Authored]
    public Label Points { get; init; } = null!;

    public override void DirtyUpdate()
    {
        var before = shown;
        shown = (Player, Player?.Points ?? 0);

        // The summary counts the points of the round's end, and a change of seats wins none.
        if (shown.Player != before.Player || shown.Points <= before.Points || parent!.data!.Moment() == TricksTurnMoments.EndRound)
            return;
        GameSounds.Play(GameSounds.LastPoint);
        this.Tween(Timing.PointSwells, way => Points.transform.LocalScale = Vector3.One * (1 + Swell * 4 * way * (1 - way)));
    }
}
