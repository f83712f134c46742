using Stage;

namespace ravirorade.utils;

/// <summary>Guards a feature that several may want to switch off at once: it is off while any of them is registered and lives.</summary>
public sealed class Disabler<T> where T : class
{
    private readonly List<T> disablers = [];

    public bool IsDisabled() => disablers.Exists(static disabler => disabler.IsLive());

    public bool ContainsDisabler(T disabler) => disablers.Contains(disabler);

    public void RegisterDisabler(T disabler)
    {
        if (!ContainsDisabler(disabler))
            disablers.Add(disabler);
        ForgetDestroyed();
    }

    public void UnregisterDisabler(T disabler)
    {
        disablers.Remove(disabler);
        ForgetDestroyed();
    }

    private void ForgetDestroyed() => disablers.RemoveAll(static disabler => !disabler.IsLive());
}
