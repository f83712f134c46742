namespace Stage;

/// <summary>
/// Lets a value glide to its target like on a critically damped spring: as fast as possible without swinging past it.
/// The caller keeps the velocity between frames and may change the target at any time.
/// </summary>
public static class Smoothing
{
    private const float ShortestTime = 0.0001f;

    /// <param name="smoothTime">Roughly the seconds that the way takes.</param>
    public static float Towards(float current, float target, ref float velocity, float smoothTime, float frameTime)
    {
        var glide = new Vector3(velocity, 0, 0);
        var next = Towards(new Vector3(current, 0, 0), new Vector3(target, 0, 0), ref glide, smoothTime, frameTime);
        velocity = glide.X;
        return next.X;
    }

    /// <inheritdoc cref="Towards(float, float, ref float, float, float)"/>
    public static Vector2 Towards(
        Vector2 current, Vector2 target, ref Vector2 velocity, float smoothTime, float frameTime)
    {
        var glide = new Vector3(velocity);
        var next = Towards(new Vector3(current), new Vector3(target), ref glide, smoothTime, frameTime);
        velocity = glide.XY;
        return next.XY;
    }

    /// <inheritdoc cref="Towards(float, float, ref float, float, float)"/>
    public static Vector3 Towards(
        Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime, float frameTime)
    {
        // The exact motion of the spring, so that the path doesn't depend on the frame rate.
        var stiffness = 2 / MathF.Max(smoothTime, ShortestTime);
        var decay = MathF.Exp(-stiffness * frameTime);
        var offset = current - target;
        var pull = velocity + offset * stiffness;
        var nextOffset = (offset + pull * frameTime) * decay;

        // A velocity from before the target changed can still carry the value across it.
        if (Vector3.Dot(offset, nextOffset) < 0)
        {
            velocity = Vector3.Zero;
            return target;
        }

        velocity = (velocity - pull * (stiffness * frameTime)) * decay;
        return target + nextOffset;
    }
}
