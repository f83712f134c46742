namespace Stage;

/// <summary>Add it beside a camera while you look for a fault: it paints the gizmos of the scene over everything else.</summary>
public sealed class GizmoView : Component, IOverlay, IEveryFrame, IOnDeactivated
{
    private static readonly PanelLook Stroke = PanelLook.Plain(Colour.White);

    /// <summary>Its components show more than the others.</summary>
    [Authored]
    public SceneObject? Selected { get; set; }

    int IOverlay.SortingOrder => int.MaxValue;

    // Gizmos don't say when they change.
    void IEveryFrame.EveryFrame() => Redraw.Request();

    void IOnDeactivated.OnDeactivated() => Redraw.Request();

    void IOverlay.Paint(Painter painter)
    {
        var camera = Get<Camera>() ?? throw new InvalidOperationException($"A {nameof(GizmoView)} needs a camera beside it.");
        foreach (var line in Gizmos.Collect(AskScene))
        {
            var (from, to) = (camera.WorldToScreenPoint(line.From), camera.WorldToScreenPoint(line.To));
            if (from.Z <= 0 || to.Z <= 0)
                continue;

            var way = (to - from).XY;
            var turn = Quaternion.FromEuler(0, 0, Vector2.SignedAngle(Vector2.Right, way));
            painter.Transform = Matrix.Pose(new Vector3(from.XY), turn, Vector3.One);
            painter.Panel(new Rect(0, -1, way.Length, 2), Stroke, line.Colour);
        }
    }

    private void AskScene()
    {
        foreach (var component in Scenes.FindAll<IDrawsGizmos>())
            component.DrawGizmos(isSelected: ((Component)component).gameObject == Selected);
    }
}
