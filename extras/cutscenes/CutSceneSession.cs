using Stage;

namespace marro;

/// <summary>Remembers which cut-scenes must not play. One that outlives the scene is found by the managers of all later scenes.</summary>
public sealed class CutSceneSession : Component
{
    private readonly HashSet<string> ignoredScenes = [];

    public void Add(CutScene cutScene) => ignoredScenes.Add(cutScene.GetKey());

    public bool ShouldIgnore(CutScene cutScene) => ignoredScenes.Contains(cutScene.GetKey());
}
