using Stage;

namespace zyv.core.util.instantiation;

/// <summary>Keeps at most one copy of a template below its object, from the moment it is asked for until it is sent away.</summary>
public interface ITriggeredInstantiator : IGameObject
{
    bool Instantiated { get; }

    /// <summary>The copy, which is made unless it is there. None without a template.</summary>
    SceneObject? Instantiate();

    /// <summary>The component at the top of that copy, by class or interface.</summary>
    T? Instantiate<T>() where T : class;

    void Instantiate<T>(out T? component) where T : class;

    void DestroyInstance();
}
