using Stage;
using zyv.core.match;
using zyv.core.prefabs.implementations.byflavor;

namespace marro;

/// <summary>The words by which templates are chosen for an entity, a pile and a move. Each call makes a new context.</summary>
public static class ContextExtensions
{
    private const string Hidden = "Hidden";

    /// <summary>Those of its <see cref="PrefabLookupData"/>, and its name.</summary>
    public static PrefabFlavorContext WithEntityContext(this PrefabFlavorContext context, EntityComponent? entity)
    {
        IEnumerable<string> words = entity?.Composition?.TryGetOne<PrefabLookupData>()?.Flavors ?? Enumerable.Empty<string>();
        return context.WithFlavors(entity?.EntityName is { } name ? words.Append(name) : words);
    }

    /// <summary>Those of the <see cref="IPileFlavors"/> that the component is, or has beside it.</summary>
    public static PrefabFlavorContext WithPileContext(this PrefabFlavorContext context, Component? component) =>
        (component as IPileFlavors ?? component?.Get<IPileFlavors>()) is { } pile ? context.WithFlavors(pile.Metadata.Flavors) : context.WithFlavors();

    /// <summary>Such as "Draw", "Move", "FromDeck" and "ToHand".</summary>
    public static PrefabFlavorContext WithMoveContext(this PrefabFlavorContext context, MoveContext moveContext) =>
        context.WithFlavors(WordsOf(moveContext));

    private static List<string> WordsOf(MoveContext move)
    {
        List<string> words = (move.start.OrNone(), move.dest.OrNone()) switch
        {
            ({ } start, { } dest) => ["Move", $"From{NameOf(start)}", $"To{NameOf(dest)}"],
            (null, { } dest) => ["Introduce", $"To{NameOf(dest)}"],
            _ => [],
        };
        if (!string.IsNullOrEmpty(move.sequenceName))
            words.Insert(0, move.sequenceName);
        if (IsHidden(move.start) && IsHidden(move.dest))
            words.Add(Hidden);
        if (move is FlavoredVFXMoveContext effect)
            words.AddRange(effect.VFXFlavors);
        return words;
    }

    private static string? NameOf(ContainerView pile) => string.IsNullOrEmpty(pile.destinationID) ? pile.data?.EntityName : pile.destinationID;

    /// <summary>A pile without flavours never is, whatever its class.</summary>
    private static bool IsHidden(ContainerView? pile) =>
        pile.OrNone()?.Get<PileFlavors>() is { } flavors && (pile is HiddenPile || flavors.Metadata.Flavors.Contains(Hidden));
}
