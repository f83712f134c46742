namespace zyv.core;

/// <summary>Asks its subscribers before the scene is changed, unless the change is forced.</summary>
public sealed class SceneChangeEndorser : SubscribableEndorser<SceneChangeRequest>;

/// <summary>The wish to go to a scene.</summary>
public sealed class SceneChangeRequest(string scene) : Request
{
    public string Scene => scene;
}
