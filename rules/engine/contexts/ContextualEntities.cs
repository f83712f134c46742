using Vesk.context.contextToList;
using Vesk.entities;

namespace Vesk.context.propertiesphrases;

/// <summary>Narrows and widens lists of entities.</summary>
public static class ContextualEntities
{
    public static ContextuallyFiltered With(this ContextToList<Entity> list, PropertiesPhrase props) => new(list, props);
    public static ContextualChildren Children(this ContextToList<Entity> list) => new(list);
}

/// <summary>The source alone.</summary>
public sealed class ContextualSource : ContextToList<Entity>
{
    public static readonly ContextualSource Instance = new();

    private ContextualSource() { }
    public override IEnumerable<Entity> Evaluate(Context context) => [context.Source];
}

/// <summary>The playmat of the source's match alone.</summary>
public sealed class ContextualPlaymat : ContextToList<Entity>
{
    public static readonly ContextualPlaymat Instance = new();

    private ContextualPlaymat() { }
    public override IEnumerable<Entity> Evaluate(Context context) => [context.Source.Match.Playmat];
}

/// <summary>All children of the first parent, then all of the second, and so on.</summary>
public sealed class ContextualChildren(ContextToList<Entity> parentsGen) : ContextToList<Entity>
{
    public override IEnumerable<Entity> Evaluate(Context context) =>
        parentsGen.Evaluate(context).SelectMany(parent => parent.Children);
}

/// <summary>Those for whom the condition holds when the context turns to them as target.</summary>
public sealed class ContextuallyFiltered(ContextToList<Entity> baseList, PropertiesPhrase props) : ContextToList<Entity>
{
    public override IEnumerable<Entity> Evaluate(Context context) =>
        baseList.Evaluate(context).Where(entity => props.Evaluate(new Context(context, entity)));
}
