using Stage;

namespace zyv.core;

/// <summary>Lets its object live on when the scene changes.</summary>
public sealed class PersistOnLoad : Component, IOnCreated
{
    public void OnCreated() => gameObject.SurviveSceneChanges();
}
