using ravirorade.camera;
using Stage;

namespace ravirorade.match.input;

/// <summary>A pan over the plane y = 0 that dies away.</summary>
internal sealed class Fling
{
    public static readonly Plane dragPlane = new(Vector3.Up, Vector3.Zero);

    private const float Standstill = 1e-10f;

    private Vector2 damp;

    /// <summary>Screen pixels in a frame.</summary>
    public Vector2 Velocity { get; set; }

    public void Restart(Vector2 velocity) => (Velocity, damp) = (velocity, Vector2.Zero);

    /// <param name="from">The screen point at which the way is measured.</param>
    public void Step(CameraControlProvider camera, Vector2 from, float smoothTime)
    {
        if (Velocity.SquaredLength < Standstill)
            return;
        Velocity = Smoothing.Towards(Velocity, Vector2.Zero, ref damp, smoothTime, Clock.FrameTime);
        camera.TranslateScreenDelta(new Vector3(from), new Vector3(from + Velocity), dragPlane);
    }
}
