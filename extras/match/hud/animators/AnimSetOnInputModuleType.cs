using Stage;
using Stage.Animation;
using zyv.core.data;
using zyv.core.input.compositeModule;
using zyv.core.input.context;

namespace marro.match.hud;

/// <summary>Tells an animator whether the player uses a certain kind of device. Without an animator it removes itself.</summary>
public sealed class AnimSetOnInputModuleType : VersionedView<CurrentInputModuleType>
{
    [Authored]
    public string inputModuleType = InputTypes.Gamepad;

    [Authored]
    public string targetAnimParam = "Controller";

    /// <summary>The one beside it, unless given.</summary>
    [Authored]
    public Animator? animator;

    public override void OnStarted()
    {
        base.OnStarted();
        animator ??= Get<Animator>();
        if (animator is null)
        {
            Destroy();
            return;
        }
        Model = CurrentEvents.Require<CurrentInputModuleType>();
        dirtyUpdate();
    }

    /// <summary>An animator forgets its flags while it is inactive.</summary>
    public override void OnActivated()
    {
        if (Model is not null)
            dirtyUpdate();
    }

    protected override void dirtyUpdate() => animator!.SetBool(targetAnimParam, Model!.CurrentType == inputModuleType);
}
