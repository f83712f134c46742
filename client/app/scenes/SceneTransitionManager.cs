using System.Collections;
using marro;
using Stage;

namespace zyv.core;

/// <summary>A curtain that is no prompt, for <see cref="MarroCameraFade"/>. To hide a change of scene, it must survive that.</summary>
public sealed class SceneTransitionManager : Component
{
    /// <summary>Its animator has the flag "Visible", and answers every setting of it with "Unblock".</summary>
    [Authored]
    public ObelView curtain = null!;

    public IEnumerator Transition(bool visible)
    {
        curtain.SetBool(ObelView.Visible, visible);
        return curtain.WaitForSignal(ObelView.Unblock);
    }

    public bool IsInTransition() => curtain.GetBool(ObelView.Visible);
}
