namespace Stage.Events;

/// <summary>Something under a pointer. The default value stands for nothing.</summary>
/// <param name="Camera">Through which it is seen; none on an overlay canvas.</param>
/// <param name="Point">In the world.</param>
/// <param name="Distance">Along the camera's ray.</param>
public readonly record struct PointerHit(SceneObject? Target, Camera? Camera, Vector3 Point, float Distance, int SortingOrder)
{
    /// <summary>What is painted as one piece with it: the canvas of a graphic.</summary>
    internal Component? Sheet { get; init; }
}
