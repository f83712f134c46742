using Stage;

namespace zyv.core;

/// <summary>Lets an interface say that it is implemented by components, so that its users can reach the object.</summary>
public interface IGameObject
{
    SceneObject gameObject { get; }
    Transform transform { get; }
}
