using ravirorade.match.hints;
using zyv.core;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Matches;

/// <summary>Beside a pile of taken tricks, whose cards can't be seen: a hint on it lights the sockets that count them.</summary>
internal sealed class SocketsHinter : ZOVHinter
{
    public override void SetHint(string flavor, bool value)
    {
        base.SetHint(flavor, value);
        if (flavor != ZOVHintFlavors.Hinted)
            return;
        if (value)
            Finder.FindOrThrow<LessonNight>().Fall(this, Lit.Sockets);
        else
            Finder.TryFind<LessonNight>()?.Release(this);
    }
}
