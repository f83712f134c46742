using Stage;

namespace zyv.core;

/// <summary>Something that takes up a box around the origin of its object.</summary>
public interface IZYVElement : IGameObject
{
    /// <summary>In the object's own space.</summary>
    Vector3 Size { get; }
}
