using Stage;

namespace Tricks.Diagnostics;

/// <summary>For what helps while a scene is built and must never reach players: the object goes as soon as it wakes.</summary>
internal sealed class DestroyInRelease : Component, IOnCreated
{
    public void OnCreated() => gameObject.Destroy();
}
