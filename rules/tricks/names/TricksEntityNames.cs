using Vesk.data;
using Vesk.entities;

namespace tricks.vesk;

/// <summary>
/// What the entities of a match are called. By its name a saved entity is rebuilt, and its parent takes it back into the
/// field where it belongs.
/// </summary>
public static class TricksEntityNames
{
    public static readonly EntityNameForParent<TricksPlaymat> Deck = Pile<TricksPlaymat>("Deck", (pile, playmat) => playmat.Deck = pile);
    public static readonly EntityNameForParent<TricksPlaymat> Decree = Pile<TricksPlaymat>("Decree", (pile, playmat) => playmat.Decree = pile);
    public static readonly EntityNameForParent<TricksPlaymat> LogHolder = Pile<TricksPlaymat>("LogHolder", (pile, playmat) => playmat.LogHolder = pile);
    public static readonly EntityNameForParent<TricksPlaymat> UndoStack = Pile<TricksPlaymat>("UndoStack", (pile, playmat) => playmat.UndoStack = pile);

    public static readonly EntityName Card = new("Card", (se, match, parent) => new TricksEntity(se, match, parent));
    public static readonly EntityName TricksPlayer = new("TricksPlayer", (se, match, parent) => new TricksPlayer(se, match, parent));

    public static readonly EntityNameForParent<TricksPlayer> SelectionFilter =
        Pile<TricksPlayer>(ZOVEntityNameStrings.SelectionFilter, (entity, player) => player.selectionAttrsEnt = entity);
    public static readonly EntityNameForParent<TricksPlayer> Hand = Pile<TricksPlayer>("Hand", (pile, player) => player.Hand = pile);
    public static readonly EntityNameForParent<TricksPlayer> PlayArea = Pile<TricksPlayer>("PlayArea", (pile, player) => player.PlayArea = pile);
    public static readonly EntityNameForParent<TricksPlayer> TakenTricks = Pile<TricksPlayer>("TakenTricks", (pile, player) => player.TakenTricks = pile);

    // Without it a call of Get alone would find the names above not registered yet.
    static TricksEntityNames() { }

    /// <summary>Also finds the names that every game has.</summary>
    public static IEntityName? Get(string name) => ZOVEntityNames.Get(name);

    /// <summary>Lets a rebuilt entity take its named children into its fields.</summary>
    internal static void TakeChildrenBack(Entity parent)
    {
        foreach (var child in parent.Children)
            Get(child.Name)?.ParentEntity(child);
    }

    private static EntityNameForParent<TParent> Pile<TParent>(string name, Action<Entity, TParent> keep) where TParent : Entity =>
        new(name, EntityNameUtils.PlainEntityDeser, (entity, parent) =>
        {
            if (parent is not null)
                keep(entity, parent);
        });
}
