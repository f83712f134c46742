using Stage;

namespace zyv.core.loader;

/// <summary>The scenes that come with the game: those registered with <see cref="Scenes"/>. Both ways are the same to them.</summary>
public sealed class BuildSettingsSceneLoadSource : SceneLoadSource
{
    public override Task LoadSceneSync(string scene, SceneLoadMode mode, bool preserveInMemory) => LoadSceneAsync(scene, mode, preserveInMemory);

    public override Task<SceneLoad> LoadSceneAsync(string scene, SceneLoadMode mode, bool preserveInMemory) =>
        Task.FromResult(mode == SceneLoadMode.Single ? Scenes.Load(scene) : Scenes.LoadBeside(scene));
}
