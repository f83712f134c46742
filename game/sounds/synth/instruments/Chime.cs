namespace Tricks.Sounds;

/// <summary>One of the tones in which a struck thing rings: as a share of its pitch, with strength and seconds.</summary>
public readonly record struct Partial(double Ratio, double Strength, double Seconds);

/// <summary>
/// Whatever rings after a stroke. Its partials make it a tine, a bell, a cup or a piece of wood.
/// </summary>
public sealed class Chime(params Partial[] partials) : IInstrument
{
    // The angle by which each partial starts after the one before. From one point they would add up to a peak that takes all room and isn't heard.
    private const double Spread = 4;

    /// <summary>How much of the contact itself is heard: a scratch far shorter than any tone.</summary>
    public double Contact { get; init; }

    /// <summary>A steel tine: nearly pure, with the high ping of a bar held at one end.</summary>
    public static Chime MusicBox { get; } = new(
        new(1, 1, 1.9), new(2.002, 0.16, 0.9), new(3.01, 0.05, 0.5), new(6.27, 0.1, 0.16), new(9.2, 0.03, 0.06));

    /// <summary>A tower bell, with the minor third that makes it solemn and a low hum that stays.</summary>
    public static Chime Bell { get; } = new(
        new(0.5, 0.45, 3.2), new(1, 0.8, 2.2), new(1.003, 0.3, 2.4), new(1.19, 0.5, 1.5), new(1.5, 0.28, 1),
        new(2, 0.7, 1.1),
        new(2.51, 0.2, 0.5), new(3.01, 0.22, 0.4), new(4.1, 0.12, 0.22), new(5.4, 0.06, 0.12));

    public static Chime MutedBell { get; } = new(
        new(0.5, 0.5, 0.7), new(1, 0.9, 0.42), new(1.19, 0.4, 0.3), new(2, 0.9, 0.36), new(3.01, 0.3, 0.2));

    public static Chime Porcelain { get; } = new(
        new(1, 1, 0.07), new(1.58, 0.7, 0.05), new(2.55, 0.45, 0.035), new(3.7, 0.2, 0.02), new(0.11, 1.1, 0.09))
    {
        Contact = 1.4,
    };

    public static Chime Wood { get; } = new(
        new(1, 1, 0.09), new(2.3, 0.4, 0.045), new(3.9, 0.18, 0.025), new(6.6, 0.07, 0.012))
    {
        Contact = 0.5,
    };

    public static Chime Steel { get; } = new(
        new(1, 1, 0.022), new(1.83, 0.6, 0.016), new(2.9, 0.35, 0.01), new(0.16, 0.7, 0.03))
    {
        Contact = 0.9,
    };

    public float[] Play(double frequency, double seconds, double force)
    {
        var sound = new float[(int)(partials.Max(partial => partial.Seconds) * 1.3 * Tape.Rate)];
        for (var i = 0; i < partials.Length; i++)
            Ring(sound, frequency * partials[i].Ratio, partials[i], force, Spread * i);
        Touch(sound, Contact * force * force);

        // No real stroke begins within one sample.
        var attack = (int)(0.0012 * Tape.Rate);
        for (var i = 0; i < attack; i++)
            sound[i] *= (float)i / attack;
        return Fade.Out(sound, 0.2);
    }

    private static void Touch(float[] sound, double strength)
    {
        var length = (int)(0.004 * Tape.Rate);
        var random = new Random(5);
        var thin = Filter.Band(5200, 0.8);
        for (var i = 0; i < length; i++)
            sound[i] += (float)(thin.Next(random.NextDouble() * 2 - 1) * strength * Math.Pow(1 - (double)i / length, 2));
    }

    private static void Ring(float[] sound, double frequency, Partial partial, double force, double start)
    {
        if (frequency > Tape.Rate * 0.45)
            return;

        // A point that turns round a shrinking circle; its height is the tone.
        var turn = 2 * Math.PI * frequency / Tape.Rate;
        var shrink = Math.Pow(0.001, 1 / (partial.Seconds * 1.3 * Tape.Rate));
        var (cos, sin) = (Math.Cos(turn) * shrink, Math.Sin(turn) * shrink);
        // A soft stroke wakes the high partials less.
        var strength = partial.Strength * force * Math.Pow(force, Math.Max(0, partial.Ratio - 1) * 0.3);
        var (x, y) = (strength * Math.Cos(start), strength * Math.Sin(start));
        for (var i = 0; i < sound.Length; i++)
        {
            sound[i] += (float)y;
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
    }
}
