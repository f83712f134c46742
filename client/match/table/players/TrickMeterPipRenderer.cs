using Stage;
using Stage.Animation;

namespace tricks.match;

/// <summary>Shows one pip for each trick that the player has taken in this round.</summary>
public sealed class TrickMeterPipRenderer : PlayerObserver
{
    /// <summary>The flag of each pip.</summary>
    public const string Show = "Show";

    private const int NoPlayer = -1;

    /// <summary>In the order in which they fill.</summary>
    [Authored]
    public Animator[] pipAnimators = [];

    private int cachedTrickCount = NoPlayer;

    public override void DirtyUpdate()
    {
        var tricks = Player?.Tricks ?? NoPlayer;
        if (parent?.data is null || tricks == cachedTrickCount)
            return;

        cachedTrickCount = tricks;
        for (var pip = 0; pip < pipAnimators.Length; pip++)
            pipAnimators[pip].SetBool(Show, pip < tricks);
    }
}
