using Stage;
using Stage.Animation;

namespace ravirorade.ui;

/// <summary>Warns during an online match that the network is gone.</summary>
public sealed class DisconnectWarningDisplay : Component
{
    [Authored] internal Animator? warningAnim;
    [Authored] internal string warningParam = "Warn";

    public void ToggleDisconnectWarning(bool showWarning) => warningAnim.OrNone()?.SetBool(warningParam, showWarning);
}
