using Stage;
using Stage.Animation;

namespace marro;

/// <summary>
/// Gives a persistent effect an outro. It stands beside an animator of the rig or of its unit, whose trigger "Hide" leads to a clip
/// that ends with <see cref="Event_HideComplete"/>.
/// </summary>
public class HideVFXDrisk : Component
{
    private static readonly int Hide = Animator.Hash("Hide");

    private RunVFXDrisk? command;
    private ObelRenderAnimator? rig;

    public void Setup(RunVFXDrisk command, ObelRenderAnimator rig) => (this.command, this.rig) = (command, rig);

    /// <returns>Whether the outro has begun.</returns>
    public bool PlayHideAnimation()
    {
        if (Get<Animator>() is { } animator && animator.Parameters.Any(parameter => parameter.Hash == Hide))
        {
            animator.SetTrigger(Hide);
            return true;
        }

        Log.Error($"Trying to play hide animation on VFX Drisk {Name}, but that animation doesn't have a trigger named 'Hide'.", this);
        return false;
    }

    public void Event_HideComplete() => command?.Complete(rig);
}
