using Stage;
using zyv.core.util.instantiation;

namespace zyv.core.platformdependent;

/// <summary>Holds the place of something that is built from another template on each kind of device.</summary>
public abstract class PlatformDependentInstantiator : SingleInstantiator, IOnLoaded, IOnCreated
{
    /// <summary>Makes the copy as soon as it is created itself, without being asked.</summary>
    [Authored]
    public bool createInAwake;

    /// <summary>Made from the authored list; a copy doesn't see what is changed here.</summary>
    public Dictionary<uint, PlatformDependentPrefab> Prefabs { get; } = [];

    protected abstract IEnumerable<(uint Platform, PlatformDependentPrefab Prefab)> AuthoredPrefabs { get; }

    /// <exception cref="KeyNotFoundException">Neither this platform nor the default one has an entry.</exception>
    public override SceneObject? Instantiate()
    {
        var chosen = Prefabs.ForThisDevice()
            ?? throw new KeyNotFoundException($"No prefab in {Scenes.ActiveName} for {PlatformUtil.CurrentPlatformAsString} defined! GameObject: {Name}");
        return instance ??= chosen.Instantiate(transform);
    }

    public void Event_Instantiate() => Instantiate();

    /// <summary>Destroys the copy without <see cref="SingleInstantiator.cleanupInstance"/>.</summary>
    public void ClearInstance()
    {
        instance?.Destroy();
        instance = null;
    }

    void IOnLoaded.OnLoaded() => Prefabs.Refill(AuthoredPrefabs);

    void IOnCreated.OnCreated()
    {
        if (createInAwake)
            Instantiate();
    }
}
