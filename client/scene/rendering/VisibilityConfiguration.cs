using zyv.core.data;

namespace zyv.core;

/// <summary>Whether and where one composition is drawn in this frame.</summary>
public class VisibilityConfiguration : DataComponent
{
    public bool Show { get; set; }

    /// <summary>Has the scale 0 until somebody sets it.</summary>
    public GlobalTransform Transform { get; set; }
}
