using Stage;

namespace jy;

/// <summary>Lets an animation make all that lies on and below its object unclickable, by one flag.</summary>
public sealed class ChildColliderDisabler : Component, IEveryFrame
{
    /// <summary>Reaches the colliders that are there, and active, when it changes.</summary>
    [Authored]
    public bool enableColliders = true;

    private bool lastEnabled = true;

    public void EveryFrame()
    {
        if (enableColliders == lastEnabled)
            return;
        lastEnabled = enableColliders;
        foreach (var collider in gameObject.GetAllBelow<BoxCollider>())
            collider.enabled = enableColliders;
    }
}
