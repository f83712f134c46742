using Stage;

namespace zyv.core.loader;

// Scenes. Whichever way one is asked for, it appears between two frames, and the task doesn't wait for that.
public sealed partial class Loader
{
    public static Task LoadScene(string scene, SceneLoadMode mode, bool preserveInMemory = false) =>
        LoadSceneWith(scene, DefaultLoadStrategyName, mode, preserveInMemory);

    public static Task LoadSceneWith(string scene, string strategyName, SceneLoadMode mode, bool preserveInMemory = false) =>
        SceneSourceFor(scene, strategyName)?.LoadSceneSync(scene, mode, preserveInMemory) ?? Task.CompletedTask;

    /// <summary>Gives the load, by which the scene can be awaited or held back.</summary>
    public static Task<SceneLoad?> LoadSceneAsync(string scene, SceneLoadMode mode, bool preserveInMemory = false) =>
        LoadSceneAsyncWith(scene, DefaultLoadStrategyName, mode, preserveInMemory);

    /// <inheritdoc cref="LoadSceneAsync"/>
    public static async Task<SceneLoad?> LoadSceneAsyncWith(string scene, string strategyName, SceneLoadMode mode, bool preserveInMemory = false) =>
        SceneSourceFor(scene, strategyName) is { } source ? await source.LoadSceneAsync(scene, mode, preserveInMemory) : null;

    private static SceneLoadSource? SceneSourceFor(string scene, string strategyName) => StrategyToLoad($"scene {scene}", strategyName)?.sceneLoadSource;
}
