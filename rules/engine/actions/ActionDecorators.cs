using Vesk.context;
using Vesk.entities;
using Vesk.events;
using Vesk.json.events;
using Vesk.messages.effect;

namespace Vesk.actions;

/// <summary>Builds actions out of actions, so that a rule reads as a sentence.</summary>
public static class ActionDecorators
{
    /// <summary>Decides which action sends a message. Replace it to send in another way.</summary>
    public static IMessageActionFactory MessageActionFactory { get; set; } = new DefaultMessageActionFactory();

    public static Action AsAction(this IEnumerable<Action> enumerable, Match m) => enumerable switch
    {
        Action action => action,
        null => throw new ArgumentNullException(nameof(enumerable), "Trying to cast null to Action"),
        _ => new ChainedAction(m, enumerable),
    };

    public static SequenceAction AsSequence(this IEnumerable<Action> sequence, string sequenceName, Match m) =>
        new(sequenceName, m, sequence);

    public static SequenceWrapper<TAct> WrapInSequence<TAct>(this TAct action, string sequenceName) where TAct : Action =>
        new(sequenceName, action, action.Match);

    /// <summary>
    /// Gives the action a copy of the context. Parameters that the action had before win, in the given context as well.
    /// </summary>
    public static TAct WithContext<TAct>(this TAct action, Context newContext) where TAct : Action
    {
        if (newContext is null)
            throw new ArgumentException($"WithContext called on a null context on {action}");

        if (action.CurrentContext is { } old && action is not NoopAction { IsShared: true })
            newContext.CopyParameters(old);
        action.context = new Context(newContext);
        return action;
    }

    public static TAct WithContext<TAct>(this TAct action, Action act) where TAct : Action => action.WithContext(act.context);

    public static TAct WithContext<TAct>(this TAct action, Entity source) where TAct : Action
    {
        action.TakeContext(new Context(source));
        return action;
    }

    /// <summary>
    /// Gives the action the context of the one that yields it, with another target. Spares the picker where the target is
    /// known.
    /// </summary>
    internal static TAct For<TAct>(this TAct action, Action parent, object? target) where TAct : Action
    {
        action.TakeContext(parent.CurrentContext!.WithTarget(target));
        return action;
    }

    public static CostedAction WithCost(this Action action, CostAction cost, Match m) => new(action, cost, m);

    public static FireEvent Fire(this Event evt, Match m) => new(evt, m);

    /// <summary>Runs the action whenever the event fires.</summary>
    public static WhenAction When(this Action action, Event evt) => new(evt, action, action.Match);

    /// <summary>Runs the action now, and takes it back when the event fires.</summary>
    public static UntilAction Until(this Action action, Event evt) => new(evt, action, action.Match);

    /// <summary>Runs the action the next time the event fires.</summary>
    public static WhenAction WhenOnce(this Action action, Event evt)
    {
        var forget = new RemoveAction(evt, action.Match);
        // First, since the action may fire the event itself.
        var chain = new ChainedAction(action.Match, forget, action);
        forget.action = chain;
        return chain.When(evt);
    }

    /// <summary>Sends to every player. See <see cref="MessageAction"/> for what waiting means.</summary>
    public static Action Send(this NetworkMessageEvent message, Match m, bool waitForResponse = true, bool sanitize = false) =>
        MessageActionFactory.Create(prepareMessage(message, sanitize), m, null, waitForResponse);

    public static Action SendTo(
        this NetworkMessageEvent message, Match m, PlayerEntity player, bool waitForResponse = true, bool sanitize = false) =>
        MessageActionFactory.Create(prepareMessage(message, sanitize), m, player, waitForResponse).WithContext(player);

    /// <summary>Sends to the player who owns the context's source.</summary>
    public static Action SendTo(
        this NetworkMessageEvent message, Context context, Match m, bool waitForResponse = true, bool sanitize = false) =>
        MessageActionFactory
            .Create(prepareMessage(message, sanitize), m, context.Source.OwningPlayer, waitForResponse)
            .WithContext(context);

    public static Action Play(this EffectMessage effect, Match m) => new EffectPlayed { EffectMessage = effect }.Send(m);

    /// <summary>Runs the action for each of these entities.</summary>
    public static TargetPicker<Entity> Targeting(this Action action, params Entity[] targets) =>
        new StaticTargetPicker<Entity>(action.Match, targets).PickingFor(action);

    /// <summary>Runs the action for whatever the picker finds.</summary>
    public static TargetPicker<T> Targeting<T>(this Action action, TargetPicker<T> picker) => picker.PickingFor(action);

    private static NetworkMessageEvent prepareMessage(NetworkMessageEvent message, bool sanitize) =>
        sanitize ? MessageCopy.Of(message) : message;
}
