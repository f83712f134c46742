using Stage;
using zyv.core;

namespace ravirorade.wyl;

/// <summary>Keeps all previews closed from its start until it is first disabled. That is once: it suits what is made anew each time.</summary>
public sealed class DisableWyl : Component, IWylDisabler, IOnStarted, IOnDeactivated
{
    private WylManager? wylManager;

    void IOnStarted.OnStarted()
    {
        wylManager = Finder.FindOrThrow<WylManager>();
        wylManager.DisableWyl(this);
    }

    void IOnDeactivated.OnDeactivated() => wylManager.OrNone()?.EnableWyl(this);
}
