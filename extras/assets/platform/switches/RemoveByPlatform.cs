using Stage;

namespace zyv.core.platformdependent;

/// <summary>Takes its object out of the scene on some operating systems, before it is ever seen.</summary>
public sealed class RemoveByPlatform : Component, IOnCreated
{
    [Authored]
    public List<RuntimePlatform> removeFrom = [];

    void IOnCreated.OnCreated()
    {
        if (!removeFrom.Contains(ZYVApplication.platform))
            return;
        gameObject.IsActive = false;
        gameObject.Destroy();
    }
}
