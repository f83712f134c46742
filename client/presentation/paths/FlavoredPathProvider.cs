using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace marro;

/// <summary>
/// Chooses paths by tags: the sequence's name, "Move" or "Introduce", and "From" and "To" with the piles' names. Effects are looked up
/// in the same table, so tag every card path "Move".
/// </summary>
public class FlavoredPathProvider : PathProvider
{
    /// <summary>That on its own object, unless set.</summary>
    [Authored]
    public PrefabByFlavorLoader? loader;

    private readonly Dictionary<MoveContext, List<string>> preparedMoveContextFlavors = [];

    public override void Init() { }

    /// <summary>More tags for the next look-up of this move, and for that alone. A second call before it fails.</summary>
    public void PrepareMoveContextFlavors(MoveContext context, List<string> flavors) => preparedMoveContextFlavors.Add(context, flavors);

    public override void AddPathToContext(MoveContext context)
    {
        preparedMoveContextFlavors.Remove(context, out var prepared);
        var flavors = finalizePrefabContext(new PrefabFlavorContext(prepared ?? []), context);

        loader ??= Get<PrefabByFlavorLoader>() ?? throw new InvalidOperationException($"{this} has no paths to choose from. Set its {nameof(loader)}.");
        var path = loader.GetPrefab(flavors, this)?.Get<PathAnimator>();
        if (path?.Get<MultiMoveData>() is { } staggers)
            context.SetPath(path, staggers);
        else
            context.SetPath(path, stagger: 0);
    }

    /// <summary>The tags to look up. An override adds its own and calls the base.</summary>
    protected virtual PrefabFlavorContext finalizePrefabContext(PrefabFlavorContext flavors, MoveContext context) => flavors.WithMoveContext(context);
}
