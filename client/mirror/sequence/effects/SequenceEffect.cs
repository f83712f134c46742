using Vesk.messages.effect;
using zyv.core.commands;

namespace marro;

/// <summary>The command of one kind of effect. Made of an effect of another kind, it fails at once.</summary>
public abstract class SequenceEffect<T>(EffectMessage effect) : Command where T : EffectMessage
{
    public T Effect { get; } = (T)effect;
}
