namespace zyv.core;

/// <summary>Beside the <see cref="RendererManager"/>: hands out configurations, which it may use again in the next pass.</summary>
public interface IConfigurationFactory
{
    /// <summary>A pass begins.</summary>
    void PrimeConfigurations();

    /// <summary>It must be attached to a composition of its own.</summary>
    VisibilityConfiguration GetConfiguration();
}
