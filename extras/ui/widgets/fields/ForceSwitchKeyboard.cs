using Stage;
using Stage.UI;

namespace zyv.core.input;

/// <summary>Beside a text field, for a console whose keyboard must be called up. On every device that we run on, it has nothing to do.</summary>
public sealed class ForceSwitchKeyboard : Component, IOnStarted
{
    internal TextField? text;

    public void OnStarted() => text = Get<TextField>();

    public void OpenKeyboard()
    {
    }
}
