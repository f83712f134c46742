using zyv.core.match.sequence;
using zyv.core.match.tovarin;

namespace marro.match.tovarin;

/// <summary>Every sequence is played to its end before the next message is taken.</summary>
public class TovarinRules() : ISequenceBlockage
{
    /// <param name="timeline">Plays no part: the rule is the same whatever the table holds.</param>
    public TovarinRules(TrueTimelineMatchData timeline) : this() { }

    public bool IsBlocker(SequenceElement sequence) => true;
}
