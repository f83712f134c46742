using Stage;
using Vesk.messages;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>The service that knows the scene's cut-scenes by their keys.</summary>
public sealed class CutSceneManager : Component, IOnCreated
{
    /// <summary>On this view all signals of cut-scenes are sent and awaited. One that is sent before the wait begins is missed.</summary>
    [Authored]
    public ObelView vv = null!;

    private readonly LocalDataManager<string, CutScene> cutSceneMap = new();
    private CutSceneSession css = null!;

    void IOnCreated.OnCreated() => css = Finder.TryFind<CutSceneSession>() ?? gameObject.Add<CutSceneSession>();

    /// <summary>Of two with one key, the later counts.</summary>
    public void AddCutScene(CutScene cutScene) => cutSceneMap.Ingest(cutScene);

    public CutScene? CutSceneForKey(string key) => cutSceneMap.Get(key);

    public bool HasCutScene(string key) => CutSceneForKey(key) is not null;

    /// <summary>Without a key, as when the rules take a cut-scene back, nothing plays. For an unknown one, the command fails.</summary>
    public Command PlayCutScene(string? key, CutsceneContext? context)
    {
        if (string.IsNullOrEmpty(key))
            return new Noop();
        return CutSceneForKey(key) is { } cutScene
            ? PlayCutScene(cutScene, context)
            : new AtomicAction(() => throw new KeyNotFoundException($"No cut-scene \"{key}\". Give a {nameof(CutScene)} of this scene that key."));
    }

    public Command PlayCutScene(CutScene cutScene, CutsceneContext? context)
    {
        if (!css.ShouldIgnore(cutScene))
            return cutScene.GetCutScene(context);
        Log.Info($"[CutSceneManager] ignoring cutscene:{cutScene.GetKey()}");
        return new Noop();
    }

    public Command PlayCutScene(ShowCutScene message) => PlayCutScene(message.CutSceneKey, null);
}
