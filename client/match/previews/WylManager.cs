using ravirorade.utils;
using Stage;

namespace ravirorade.wyl;

/// <summary>Something that keeps the previews closed for a while, such as a card that is being dragged.</summary>
public interface IWylDisabler;

/// <summary>Knows whether previews may open: only while nobody keeps them closed.</summary>
public sealed class WylManager : Component
{
    private readonly Disabler<IWylDisabler> wylDisabledSources = new();

    public bool IsWylEnabled => !wylDisabledSources.IsDisabled();

    public void DisableWyl(IWylDisabler source) => wylDisabledSources.RegisterDisabler(source);

    public void EnableWyl(IWylDisabler source) => wylDisabledSources.UnregisterDisabler(source);
}
