using offlineChallenges;
using Stage.Animation;
using Tricks.Motion;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using zyv.core;

namespace Tricks.Matches;

/// <summary>As the trick comes to rest, its verdict is given. The rest is drawn out where that takes longer to read, and where it ends the round.</summary>
internal sealed class TrickIsTaken : EffectOnCard
{
    /// <summary>The narrator may still be speaking of its cards.</summary>
    protected override bool IsHeldBack => Finder.TryFind<LessonNight>() is { HasFallen: true };

    /// <summary>Hardly a game goes by without an achievement, so this is mostly the first.</summary>
    private static bool IsNewcomer => Finder.TryFind<OfflineChallenges>() is { CompletedChallenges: 0 };

    /// <summary>However long the trick has lain, its light goes as fast as its cards.</summary>
    public void EndRest() => Get<Animator>()!.Speed = 1;

    protected override void OnLanded()
    {
        var commentary = Finder.FindOrThrow<Commentary>();
        var trick = FinishedTrick.WonBy(Card!.data!);
        var verdict = commentary.Verdict = new Verdict(trick, commentary.Deed);
        Finder.FindOrThrow<HandCover>().TurnDownFor(trick.NextLeader);
        Tint(PlayerFigures.ColoursOf(trick.Taker).Colour());
        Get<Animator>()!.Speed = Timing.TrickRests / SecondsToRead(verdict);
    }

    private static float SecondsToRead(Verdict verdict)
    {
        // The last trick leaves no note behind: the round's results come instead.
        var extras = verdict.Extras + (verdict.Trick.Taker.IsLastTrick() ? 1 : 0);
        var seconds = extras == 0 ? Timing.TrickRests : Timing.NotableTrickRests + (extras - 1) * Timing.ExtraRest;

        var isTutorial = MatchOptions.TryFind() is { IsTutorial: true };
        if (isTutorial && TricksEntities.Find().Playmat!.GetAttribute(TricksAttributes.RoundNumber).Value == 1)
            return Timing.LearnersTrickRests;
        return isTutorial || IsNewcomer ? seconds + Timing.ExtraRest : seconds;
    }
}
