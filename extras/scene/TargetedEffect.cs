using System.Collections;
using Stage;
using Stage.Animation;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match;

namespace zyv.core.animation.commands;

/// <summary>
/// An effect that travels from one entity to another. It ends with its animation's signal <see cref="Signals.Unblock"/>, or at
/// once if either entity is not drawn.
/// </summary>
/// <typeparam name="TMetadataMatcher">What chooses the effect's template.</typeparam>
/// <typeparam name="TMetadata">What templates say about themselves for that choice.</typeparam>
public abstract class TargetedEffect<TMetadataMatcher, TMetadata> : Command
{
    protected readonly EntityID source;
    protected readonly EntityID target;
    protected readonly TMetadataMatcher context;

    protected TargetedEffect(EntityID source, EntityID target, TMetadataMatcher context)
    {
        (this.source, this.target) = (source, target);
        this.context = ApplyContext(context);
    }

    protected override IEnumerator execute()
    {
        var cards = Finder.FindOrThrow<RendererManager>().GetCards(int.MaxValue);
        var (from, to) = (GetEntity(source), GetEntity(target));
        if (!cards.TryGetValue(from, out var start))
        {
            Log.Error("Trying to fire a projectile from nowhere.");
            yield break;
        }
        if (!cards.TryGetValue(to, out var moved))
        {
            Log.Error("Trying to fire a projectile to nowhere.");
            yield break;
        }

        var animator = GetAnimator();
        moved.Transform = start.Transform;
        animator.Initialize(cards, [to]);
        yield return animator.GetComponentForced<AnimationSignal>().WaitForSignal(Signals.Unblock);
    }

    /// <summary>The context to keep. Runs before the constructor of the derived class; source and target are set.</summary>
    protected abstract TMetadataMatcher ApplyContext(TMetadataMatcher context);

    protected abstract RenderAnimator GetAnimator();

    protected abstract EntityComponent GetEntity(EntityID entity);
}
