using marro.drisk;
using Stage;
using Stage.Animation;

namespace marro;

/// <summary>Tells, by an effect's name, where on a view it plays and which of the view's animators join in. Of equal names the last counts.</summary>
public class EntityFXLocator : Component, IEntityFXLocator
{
    [Authored]
    public DriskAnchorInfo[] driskAnchors = [];

    [Authored]
    public FXAnimatorInfo[] fxAnimators = [];

    // Made at the first question, which may come while the view has never been active.
    private LocalDataManager<string, DriskAnchorInfo> driskLocations => field ??= new(driskAnchors);

    private LocalDataManager<string, FXAnimatorInfo> fxLocations => field ??= new(fxAnimators);

    public Transform? GetFXTransform(string fxName) => driskLocations.Get(fxName).driskAnchor.OrNone();

    /// <summary>Sets the triggers of that name, if there are any.</summary>
    public void TryPlayFX(string fxName)
    {
        foreach (var trigger in fxLocations.Get(fxName).fxAnimators ?? [])
        {
            if (!string.IsNullOrEmpty(trigger.triggerName))
                trigger.fxAnimator.OrNone()?.SetTrigger(trigger.triggerName);
        }
    }

    public struct DriskAnchorInfo : LocalData<string>
    {
        [Authored] public string fxName;
        [Authored] public Transform? driskAnchor;

        public readonly string GetKey() => fxName;
    }

    public struct FXAnimatorInfo : LocalData<string>
    {
        [Authored] public string fxName;
        [Authored] public AnimatorTrigger[]? fxAnimators;

        public readonly string GetKey() => fxName;
    }

    public struct AnimatorTrigger
    {
        [Authored] public string? triggerName;
        [Authored] public Animator? fxAnimator;
    }
}
