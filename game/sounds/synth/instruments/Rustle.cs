/*
 * Sends repeatable noise through a two-stage resonant filter whose centre glides while the sound
 * plays, then shapes the result into a single swell.
 */
namespace Tricks.Sounds;

/// <summary>Something that slides over something: noise round a tone that moves from one height to another.</summary>
public static class Rustle
{
    public static float[] Play(double from, double to, double seconds, double sharpness = 1.2)
    {
        const int step = 64;
        var random = new Random(7);
        var sound = new float[(int)(seconds * Tape.Rate)];
        double low = 0, band = 0;
        var (pull, calm) = (0.0, 1 / sharpness);
        for (var i = 0; i < sound.Length; i++)
        {
            var share = (double)i / sound.Length;
            // The glide goes by equal ratios, so both ends must be positive: from 400 to 1600 it
            // passes 800 halfway.
            if (i % step == 0)
                pull = 2 * Math.Sin(Math.PI * from * Math.Pow(to / from, share) / Tape.Rate);
            var high = random.NextDouble() * 2 - 1 - low - calm * band;
            band += pull * high;
            low += pull * band;
            // The swell is loudest after about 37 percent of the time.
            sound[i] = (float)(band * Math.Pow(Math.Sin(Math.PI * Math.Pow(share, 0.7)), 1.5));
        }
        return sound;
    }
}
