using Vesk.context;

namespace Vesk.actions;

/// <summary>An action written where it is needed, without a class of its own.</summary>
public sealed class AnonymousAction : Action
{
    private readonly Func<Context, IEnumerable<Action>> action;

    public AnonymousAction(Func<Context, IEnumerable<Action>> action, Match m) : base(m) => this.action = action;

    public AnonymousAction(Action<Context> procedure, Match m) : base(m) => action = context =>
    {
        procedure(context);
        return m.Nothing;
    };

    public override IEnumerable<Action> execute()
    {
        yield return action(context).AsAction(Match);
    }
}
