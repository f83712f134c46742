namespace Stage;

/// <summary>For a component that can show developers what players never see: a box, a path, a border.</summary>
public interface IDrawsGizmos
{
    /// <summary>Called only while a <see cref="GizmoView"/> looks. Draw with <see cref="Gizmos"/>.</summary>
    /// <param name="isSelected">Whether the view has singled out this object.</param>
    void DrawGizmos(bool isSelected);
}
