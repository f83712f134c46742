using Stage;
using Stage.Animation;
using Tricks.Motion;

namespace Tricks.Skins;

/// <summary>Opens and closes a panel that comes and goes. Once gone it is inactive, so that keys can't reach its controls.</summary>
internal sealed class Presence : Component, IHearsSignals
{
    private Animator Animator => Get<Animator>()!;

    public void Show()
    {
        gameObject.IsActive = true;
        Animator.SetBool(Motions.Visible, true);
    }

    public void Hide() => Animator.SetBool(Motions.Visible, false);

    public void HearSignal(string signal)
    {
        if (signal == Signals.Hidden && !Animator.GetBool(Motions.Visible))
            gameObject.IsActive = false;
    }
}
