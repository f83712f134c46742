/*
 * Builds a note from four slightly detuned readings of one stored wave. Bow adds each reading to
 * the same array; Play then softens the sum, shapes its rise and fall and divides it by the number
 * of players. The wave is drawn once and only read afterwards, so notes rendered in parallel can
 * share it.
 */
namespace Tricks.Sounds;

/// <summary>A few cellos that swell and fade so slowly that one hears a colour rather than a melody.</summary>
public sealed class LowStrings : IInstrument
{
    private const int Players = 4;
    private const double Swell = 1.1, Release = 1.6;

    private static readonly float[] wave = DrawWave();

    public float[] Play(double frequency, double seconds, double force)
    {
        var sound = new float[(int)((seconds + Release) * Tape.Rate)];
        var random = new Random((int)frequency);
        // The players are off by -0.24, -0.08, 0.08 and 0.24 percent, which leaves the group's
        // middle on the pitch asked for.
        for (var player = 0; player < Players; player++)
            Bow(sound, frequency * (1 + (player - 1.5) * 0.0016), random);

        var soft = Filter.LowPass(420 + 900 * force);
        for (var i = 0; i < sound.Length; i++)
        {
            var at = (double)i / Tape.Rate;
            // A note of 2 seconds rises until 1.1, holds, and falls from 2 to 3.6, where the array
            // ends.
            var strength = Smooth(at / Swell) * Smooth((seconds + Release - at) / Release);
            sound[i] = (float)(soft.Next(sound[i]) * strength * force / Players);
        }
        return sound;
    }

    private static void Bow(float[] sound, double frequency, Random random)
    {
        var place = random.NextDouble() * wave.Length;
        var trembling = random.NextDouble() * Math.Tau;
        var speed = 4.3 + random.NextDouble();
        for (var i = 0; i < sound.Length; i++)
        {
            var tremble = 1 + 0.0022 * Math.Sin(trembling + speed * Math.Tau * i / Tape.Rate);
            // At 220 Hz this is a step of about 28 places; the wrap below keeps the index inside
            // the wave.
            place += frequency * tremble * wave.Length / Tape.Rate;
            while (place >= wave.Length)
                place -= wave.Length;
            sound[i] += wave[(int)place];
        }
    }

    private static float[] DrawWave()
    {
        var drawn = new float[4096];
        for (var i = 0; i < drawn.Length; i++)
            for (var partial = 1; partial <= 14; partial++)
                drawn[i] += (float)(Math.Sin(Math.Tau * partial * i / drawn.Length) / Math.Pow(partial, 1.25));
        return drawn;
    }

    private static double Smooth(double share)
    {
        var clamped = Math.Clamp(share, 0, 1);
        return clamped * clamped * (3 - 2 * clamped);
    }
}
