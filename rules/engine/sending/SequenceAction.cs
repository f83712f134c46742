using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace Vesk.actions;

/// <summary>Runs actions whose messages the client plays as one animation. Each run is a sequence of its own.</summary>
public sealed class SequenceAction(string name, Match m, IEnumerable<Action>? actions) : Action(m)
{
    public SequenceAction(string name, Match m, params Action[] actions) : this(name, m, actions.AsEnumerable()) { }
    public SequenceAction(string name, Match m) : this(name, m, (IEnumerable<Action>?)null) { }

    public override IEnumerable<Action> execute()
    {
        var seq = Match.HasAudience ? new SequenceID() : null;
        if (seq is not null)
            yield return new StartSequence { SequenceID = seq, Name = name }.Send(Match);
        foreach (var action in actions ?? [])
            yield return action.InheritContext(this);
        if (seq is not null)
            yield return new StopSequence { SequenceID = seq, Name = name }.Send(Match);
    }
}
