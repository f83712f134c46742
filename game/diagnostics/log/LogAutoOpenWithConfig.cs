using Stage;
using vorn.src.preferences;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>Lets errors open the console, if the configuration says so: <c>DisableBugManager = false</c>.</summary>
internal sealed class LogAutoOpenWithConfig : LogAutoOpen, IOnStarted
{
    private bool disabled = true;

    protected override bool shouldOpen => !disabled;

    public void OnStarted() => disabled = Prefs.DisableBugManager;
}
