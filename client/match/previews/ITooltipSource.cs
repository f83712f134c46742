namespace ravirorade.wyl;

/// <summary>Beside a <see cref="ZOVTooltip"/>: gives it words that no fixed key could.</summary>
public interface ITooltipSource
{
    /// <summary>In the player's language; empty if it has nothing to say.</summary>
    string? GetLocalizedTooltip();
}
