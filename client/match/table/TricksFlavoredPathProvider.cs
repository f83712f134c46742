/*
 * Adds the suit and opponent tags before the base class finalizes the context, so that its step
 * already works with them.
 */
using marro;
using zyv.core.prefabs.implementations.byflavor;

namespace tricks.match;

/// <summary>Also offers the tags of <see cref="TricksContextExtensions"/>.</summary>
public class TricksFlavoredPathProvider : FlavoredPathProvider
{
    protected override PrefabFlavorContext finalizePrefabContext(PrefabFlavorContext flavors, MoveContext context) =>
        base.finalizePrefabContext(flavors.WithTricksMoveContext(context), context);
}
