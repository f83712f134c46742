/*
 * Tells the generic effect what depends on the scene: the flavors to ask for, the animator that
 * the scene's farm has for them, and the mirror's component for an entity ID.
 */
using marro;
using marro.match.hud;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.animation.commands;
using zyv.core.match;
using zyv.core.platformdependent;
using zyv.core.prefabs.implementations.byflavor;

namespace vorn.src.match.effects.vornEffects;

/// <summary>Fires the scene's "Projectile" that suits the context from one card of the mirror to another.</summary>
public class TargetedEffect(EntityID source, EntityID target, PrefabFlavorContext flavors)
    : TargetedEffect<PrefabFlavorContext, PrefabFlavorsMetaData>(source, target, flavors)
{
    private const string Projectile = "Projectile";

    /// <summary>
    /// Projectile is asked for on every platform and the phone's flavor only there, so a scene can
    /// have a template of its own for phones.
    /// </summary>
    protected override PrefabFlavorContext ApplyContext(PrefabFlavorContext context) => PlatformUtil.CurrentPlatform == PlatformFlavorProvider.Phone
        ? context.WithFlavors(nameof(PlatformFlavorProvider.Phone), Projectile)
        : context.WithFlavors(Projectile);

    protected override RenderAnimator GetAnimator() => Finder.FindOrThrow<MarroDriskFarm>().Get<RenderAnimator>(context)
        ?? throw new InvalidOperationException($"No template with a {nameof(RenderAnimator)} suits \"{context}\".");

    protected override EntityComponent GetEntity(EntityID entity) =>
        Mirror.Current.Find(entity) ?? throw new KeyNotFoundException($"The mirror has no entity {entity}.");
}
