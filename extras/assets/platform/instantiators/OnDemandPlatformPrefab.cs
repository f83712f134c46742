using Stage;
using zyv.core.platformdependent;

namespace core.src.platform;

/// <summary>A template for each kind of device, for a component that makes the copy itself.</summary>
public readonly struct OnDemandPlatformPrefab(params OnDemandPlatformPrefab.Pair[] entries)
{
    private readonly Pair[]? entries = entries;

    /// <summary>The first that is set for the current platform; else whatever the last entry of the default platform has.</summary>
    public SceneObject? GetPrefab()
    {
        var prefab = entries?.FirstOrDefault(entry => entry.Platform == PlatformUtil.CurrentPlatform && entry.Prefab.IsLive()).Prefab
            ?? entries?.LastOrDefault(entry => entry.Platform == PlatformUtil.DefaultPlatform).Prefab.OrNone();
        if (prefab is null)
            Log.Error("No prefab found for current or default platform");
        return prefab;
    }

    /// <summary>The component at the top of that template, by class or interface.</summary>
    public T? GetPrefab<T>() where T : class => GetPrefab()?.Get<T>();

    public readonly record struct Pair([property: PlatformProperty] uint Platform, SceneObject? Prefab);
}
