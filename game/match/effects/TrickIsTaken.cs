using Stage.Animation;
using Tricks.Motion;
using Tricks.Table;
using zyv.core;

namespace Tricks.Matches;

/// <summary>As the trick comes to rest, its verdict is given. The rest is drawn out where that takes longer to read, and where it ends the round.</summary>
internal sealed class TrickIsTaken : EffectOnCard
{
    protected override void OnLanded()
    {
        var commentary = Finder.FindOrThrow<Commentary>();
        var trick = FinishedTrick.WonBy(Card!.data!);
        var verdict = commentary.Verdict = new Verdict(trick, commentary.Deed);
        Finder.FindOrThrow<HandCover>().TurnDownFor(trick.NextLeader);
        Tint(PlayerFigures.ColoursOf(trick.Taker).Colour());
        if (verdict.TellsOfPower || trick.Taker.IsLastTrick())
            Get<Animator>()!.Speed = Timing.TrickRests / Timing.NotableTrickRests;
    }
}
