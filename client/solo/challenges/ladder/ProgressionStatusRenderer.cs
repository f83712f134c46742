using ravirorade.data;
using Stage;
using Stage.UI;
using zyv.core.data;

namespace ravirorade.dataRenderers;

/// <summary>Shows a lock on what can't be tried yet, and a tick on what has been won.</summary>
public class ProgressionStatusRenderer : VersionedSubscriber<ProgressionData>
{
    [Authored] public SceneObject lockedObject = null!;
    [Authored] public SceneObject completedObject = null!;

    protected override void dirtyUpdate() => (lockedObject.IsActive, completedObject.IsActive) = (Model.Locked, Model.Complete);
}

/// <summary>Also keeps pointers and keys off a locked challenge. Nothing else stops one from being played.</summary>
public sealed class ChallengeProgressionStatusRenderer : ProgressionStatusRenderer
{
    [Authored] public Button button = null!;

    protected override void dirtyUpdate()
    {
        base.dirtyUpdate();
        button.Interactable = !Model.Locked;
    }
}
