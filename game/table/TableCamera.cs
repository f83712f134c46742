using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Table;

/// <summary>Looks straight down on the table through a long lens: a card that flips shows its depth, one that lies still is not distorted.</summary>
internal static class TableCamera
{
    private const float FieldOfView = 15;

    // From here a unit of the world is a pixel of the design.
    private static readonly float Distance = Design.Size.Y / 2 / MathF.Tan(Angle.ToRadians(FieldOfView / 2));

    public static SceneObject Build() => new("Camera", Camera.MainTag)
    {
        new Transform { LocalPosition = new Vector3(0, 0, -Distance) },
        // The lacquer covers all of the window.
        new Camera { FieldOfView = FieldOfView, Near = Distance / 10, Far = Distance * 2, Clear = CameraClear.Nothing },
        new ColliderRayCaster(),
    };

    /// <summary>Lies in the plane z = 0. Cards below its rectangles keep their place and size on it in every window.</summary>
    public static Canvas Surface()
    {
        var canvas = Design.Canvas(TableLayers.Lacquer);
        (canvas.Mode, canvas.PlaneDistance) = (CanvasMode.Camera, Distance);
        return canvas;
    }
}
