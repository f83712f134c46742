using Stage.Animation;
using zyv.core.data;
using zyv.core.match;

namespace marro.match.hud;

/// <summary>Its object is active only while the pile is empty.</summary>
public sealed class PileEmptyRenderer : VersionedSubscriber<EntityComponent>
{
    /// <summary>Also while it is inactive, or it would never see the pile run empty.</summary>
    public override void ManagedUpdate() => update();

    protected override void dirtyUpdate() => gameObject.IsActive = Model.Children.Count == 0;
}

/// <summary>Beside an animator: its flag "Empty" tells whether the pile is.</summary>
public sealed class KinetraPileEmptyRenderer : VersionedSubscriber<EntityComponent>
{
    private Animator animator => field ??= Get<Animator>()!;

    protected override void dirtyUpdate() => animator.SetBool("Empty", Model.Children.Count == 0);
}
