/*
 * Holds the constants and connectives from which conditions are built. PropertiesPhrase makes them
 * through its conversion from bool, its ! operator and its And and Or methods; evaluating the
 * outermost one passes the same context down to its parts.
 */
namespace Vesk.context.propertiesphrases;

public sealed class True : PropertiesPhrase
{
    public static readonly True Instance = new();

    private True() { }
    public override bool Evaluate(Context context) => true;
}

public sealed class False : PropertiesPhrase
{
    public static readonly False Instance = new();

    private False() { }
    public override bool Evaluate(Context context) => false;
}

public sealed class Not(PropertiesPhrase condition) : PropertiesPhrase
{
    /// <summary>
    /// Lets the ! operator unwrap a double negation instead of nesting it.
    /// </summary>
    internal readonly PropertiesPhrase condition = condition;

    public override bool Evaluate(Context context) => !condition.Evaluate(context);
}

public sealed class And(PropertiesPhrase fst, PropertiesPhrase snd) : PropertiesPhrase
{
    public PropertiesPhrase Fst => fst;
    public PropertiesPhrase Snd => snd;

    /// <summary>
    /// Stops at a false first part, so a check of the target can stand before a condition that
    /// would throw without it.
    /// </summary>
    public override bool Evaluate(Context context) => fst.Evaluate(context) && snd.Evaluate(context);
}

public sealed class Or(PropertiesPhrase fst, PropertiesPhrase snd) : PropertiesPhrase
{
    public PropertiesPhrase Fst => fst;
    public PropertiesPhrase Snd => snd;

    /// <summary>
    /// The second part is evaluated only if the first is false.
    /// </summary>
    public override bool Evaluate(Context context) => fst.Evaluate(context) || snd.Evaluate(context);
}
