using Stage;
using Stage.Animation;

namespace marro.match.hud;

/// <summary>Beside an animator: turns one of its flags on at the start.</summary>
public sealed class SetAnimatorBool : Component, IOnStarted
{
    [Authored]
    public string parameter = "";

    public void OnStarted() => Get<Animator>()!.SetBool(parameter, true);
}
