using Stage.Animation;
using zyv.core.data;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Beside an animator: lets a flow drive it through the <see cref="AnimationSignalData"/> among the prompt's data.</summary>
public class AnimationSignalReceiver : VersionedSubscriber<AnimationSignalData>
{
    private readonly HashSet<string> currentBools = [];
    private Animator animator = null!;

    protected override void start() => animator = this.GetComponentOrThrow<Animator>();

    protected override void dirtyUpdate()
    {
        foreach (var raised in Model.SetBools.Except(currentBools))
            animator.SetBool(raised, true);
        foreach (var cleared in currentBools.Except(Model.SetBools))
            animator.SetBool(cleared, false);
        currentBools.Clear();
        currentBools.UnionWith(Model.SetBools);

        // Consuming counts as a change, so consuming nothing would bring it back here in every frame.
        if (Model.PendingTriggers.Count == 0)
            return;
        foreach (var trigger in Model.PendingTriggers)
            animator.SetTrigger(trigger);
        Model.ConsumeTriggers();
    }
}
