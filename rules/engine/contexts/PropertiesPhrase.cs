namespace Vesk.context.propertiesphrases;

/// <summary>A condition that holds in a context or doesn't.</summary>
public interface IPropertiesPhrase
{
    bool Evaluate(Context context);
}

/// <summary>A condition that the rules can store, combine and test later, in whatever context comes.</summary>
public abstract class PropertiesPhrase : IPropertiesPhrase
{
    public abstract bool Evaluate(Context context);

    public static implicit operator PropertiesPhrase(bool value) => value ? True.Instance : False.Instance;
    public static implicit operator Func<Context, bool>(PropertiesPhrase phrase) => phrase.Evaluate;

    public static PropertiesPhrase operator !(PropertiesPhrase phrase) => phrase switch
    {
        Not not => not.condition,
        True => False.Instance,
        False => True.Instance,
        _ => new Not(phrase),
    };

    public PropertiesPhrase And(PropertiesPhrase other) => new And(this, other);
    public PropertiesPhrase Or(PropertiesPhrase other) => new Or(this, other);

    /// <summary>One of two values, by what <paramref name="phrase"/> says of the context; this condition plays no part.</summary>
    public Func<Context, T> If<T>(PropertiesPhrase phrase, T ifTrue, T ifFalse) =>
        context => phrase.Evaluate(context) ? ifTrue : ifFalse;

    /// <summary>As <see cref="If{T}"/>, with values that depend on the context as well.</summary>
    public Func<Context, T> ContextualIf<T>(PropertiesPhrase phrase, Func<Context, T> ifTrue, Func<Context, T> ifFalse) =>
        context => phrase.Evaluate(context) ? ifTrue(context) : ifFalse(context);
}
