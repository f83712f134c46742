using System.Runtime.InteropServices;

namespace Stage.Effects;

/// <summary>
/// The living particles of one style. Where each is follows from its age alone, so they fly alike at any frame rate.
/// </summary>
internal sealed class Swarm(ParticleStyle style, Transform emitter, Random random)
{
    private const int MostParticles = 400;
    private const float GoldenTurn = 0.618034f;

    private readonly List<Particle> particles = [];
    private float turn = random.NextSingle();
    private float dueByTime;
    private float dueByWay;

    public int Count => particles.Count;

    public Spark this[int index] => SparkOf(particles[index]);

    public void Age(float seconds)
    {
        foreach (ref var particle in CollectionsMarshal.AsSpan(particles))
            particle.Age += seconds;
        particles.RemoveAll(static particle => particle.Age >= particle.Seconds);
    }

    public void Burst()
    {
        for (var i = 0; i < style.Burst; i++)
            Add(emitter.Position, age: 0);
    }

    /// <summary>Spreads what is due over the frame and over the way that the emitter took in it, or a fast one would leave clumps.</summary>
    public void Emit(float seconds, Vector3 cameFrom)
    {
        Emit(ref dueByTime, style.PerSecond * seconds, seconds, cameFrom);
        if (style.TrailGap > 0 && cameFrom != emitter.Position)
            Emit(ref dueByWay, emitter.PointToLocal(cameFrom).XY.Length / style.TrailGap, seconds, cameFrom);
    }

    private void Emit(ref float due, float more, float seconds, Vector3 cameFrom)
    {
        if (!float.IsFinite(more))
            return;
        for (due += Math.Min(more, MostParticles); due >= 1; due--)
        {
            var shareOfFrameAgo = (due - 1) / more;
            Add(Vector3.Lerp(emitter.Position, cameFrom, shareOfFrameAgo), seconds * shareOfFrameAgo);
        }
    }

    private void Add(Vector3 origin, float age)
    {
        var life = style.Seconds.Draw(random);
        if (particles.Count == MostParticles || age >= life)
            return;

        // As the seeds of a sunflower: any number of them lie evenly, where chance would leave clumps and gaps.
        turn = (turn + GoldenTurn) % 1;
        var (sin, cos) = float.SinCosPi(style.Direction.At(turn) / 180);
        var heading = new Vector2(cos, sin);
        particles.Add(new Particle(
            origin, heading * style.Radius.Draw(random), heading * style.Speed.Draw(random), life, style.Size.Draw(random), style.Spin.Draw(random), age));
    }

    private Spark SparkOf(in Particle particle)
    {
        var (age, life) = (particle.Age, particle.Age / particle.Seconds);
        var origin = style.TrailGap > 0 ? emitter.PointToLocal(particle.Origin).XY : Vector2.Zero;
        var coasting = style.Drag > 0 ? (1 - MathF.Exp(-style.Drag * age)) / style.Drag : age;
        var colour = Colour.Lerp(style.Colour, style.LastColour ?? style.Colour, life);
        return new Spark(
            style.Shape,
            origin + particle.Start + particle.Velocity * coasting + style.Pull * (age * age / 2),
            particle.Size * style.Growth.At(life),
            colour with { A = colour.A * style.Strength.At(life) })
        {
            Degrees = particle.Spin * age,
            Shines = style.Shines,
        };
    }

    private record struct Particle(Vector3 Origin, Vector2 Start, Vector2 Velocity, float Seconds, float Size, float Spin, float Age);
}
