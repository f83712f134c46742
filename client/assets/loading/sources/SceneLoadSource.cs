using Stage;

namespace zyv.core.loader;

/// <summary>Where the scenes of a <see cref="LoaderStrategy"/> come from.</summary>
public abstract class SceneLoadSource : Asset
{
    public abstract Task LoadSceneSync(string scene, SceneLoadMode mode, bool preserveInMemory);

    public abstract Task<SceneLoad> LoadSceneAsync(string scene, SceneLoadMode mode, bool preserveInMemory);
}

public enum SceneLoadMode
{
    /// <summary>In the place of all scenes that are there.</summary>
    Single,

    /// <summary>Beside them.</summary>
    Additive,
}
