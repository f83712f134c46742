using System.Collections;
using marro;
using Stage;
using vorn.analytics;
using vorn.analytics.messages;
using zyv.core.commands;
using zyv.core.data;

namespace zyv.core;

/// <summary>
/// The one way from scene to scene. It gives memory back on both sides of the load, and while it runs it refuses every other
/// change that isn't forced. A refused change just ends.
/// </summary>
/// <param name="state">The way back, if there is to be one.</param>
/// <param name="forced">Nobody is asked.</param>
public sealed class ChangeScene(string scene, IPreviousSceneState? state, bool forced) : Command, ILeadsElsewhere, IRequestHandler<SceneChangeRequest>
{
    private readonly SceneChangeModel model = DataProvider.Get<SceneChangeModel>();

    /// <summary>Out of a match it leaves a way back.</summary>
    public ChangeScene(string scene, bool forced = false) : this(scene, WayBackIntoMatch(), forced) { }

    public bool WasRefused { get; private set; }

    public IEnumerator Handle(SceneChangeRequest request)
    {
        request.Deny();
        yield break;
    }

    protected override IEnumerator execute()
    {
        var endorser = Finder.FindOrThrow<SceneChangeEndorser>();
        if (!forced)
        {
            var request = new SceneChangeRequest(scene);
            yield return endorser.Endorse(request);
            WasRefused = request.Denied;
            if (WasRefused)
                yield break;
        }

        endorser.Subscribe(this);
        var start = new AnalyticsSceneChangeStart(Guid.NewGuid(), Scenes.ActiveName, scene);
        var metrics = Finder.TryFind<PerformanceMetrics>();
        try
        {
            AnalyticsManager.LogAnalyticsMessage(start);
            metrics?.UpdateScenePreUnloadMemory();
            if (state is not null)
                model.AddPreviousSceneState(state);
            model.LoadingScene = scene;
            model.previousScene = model.CurrentScene;
            Finder.TryFind<PoolManager>()?.DespawnAll();
            yield return FreeMemory();

            if (Finder.TryFind<MemoryWatchdog>()?.isMemoryMinSpecDevice() ?? false)
            {
                yield return Load(SceneNames.Loading);
                yield return FreeMemory();
            }

            metrics?.UpdateScenePostUnloadMemory();
            metrics?.UpdateNextScenePreLoadMemory();
            yield return Load(scene);
            if (model.IsInMatch())
                model.ClearStateHistory();
        }
        finally
        {
            model.LoadingScene = null;
            endorser.Unsubscribe(this);
        }
        yield return FreeMemory();
        metrics?.UpdateScenePostLoadMemory();
        metrics?.SendSceneChangeAnalytics(model.previousScene, scene, start);
    }

    private SceneLoad Load(string name)
    {
        var load = Scenes.Load(name);
        model.LoadingScene = null;
        model.CurrentScene = name;
        return load;
    }

    private static FreeMemoryCommand FreeMemory() => new(FreeMemoryOptions.UnloadUnusedResources);

    private static PreviousSceneState? WayBackIntoMatch() =>
        DataProvider.Get<SceneChangeModel>() is var model && model.IsInMatch() ? new PreviousSceneState(model.CurrentScene!) : null;
}
