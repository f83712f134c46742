namespace Tricks.Sounds;

/// <summary>
/// A plucked string: a wave that runs to and fro on a line and loses a little treble at each turn.
/// </summary>
public sealed class Harp : IInstrument
{
    private const double PluckedAt = 0.36;      // along the string; nearer to the middle is rounder

    public float[] Play(double frequency, double seconds, double force)
    {
        var ringing = Math.Clamp(3.4 * Math.Pow(220 / frequency, 0.45), 1.2, 5);
        var period = Tape.Rate / frequency;
        var bright = 0.5 + 0.38 * force;
        // Softening below delays by a part of a sample, and would leave high strings out of tune.
        var whole = (int)(period - (1 - bright) - 0.2);
        var rest = period - (1 - bright) - whole;
        var tuning = (1 - rest) / (1 + rest);
        var line = Pluck(whole, force);
        var keep = Math.Pow(0.001, period / Tape.Rate / ringing);

        var sound = new float[(int)(ringing * Tape.Rate)];
        double last = 0, tunedIn = 0, tunedOut = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var place = i % whole;
            double heard = line[place];
            var softened = heard * bright + last * (1 - bright);
            last = heard;
            tunedOut = tuning * softened + tunedIn - tuning * tunedOut;
            tunedIn = softened;
            line[place] = tunedOut * keep;
            sound[i] = (float)heard;
        }
        return Fade.Out(Fade.In(sound, seconds: 0.001), 0.1);
    }

    /// <summary>The string drawn aside to a corner, with a little of the finger's roughness.</summary>
    private static double[] Pluck(int length, double force)
    {
        var random = new Random(length);
        var soft = Filter.LowPass(900 + 2600 * force);
        var line = new double[length];
        for (var turn = 0; turn < 2; turn++) // the second time the filter has settled
            for (var i = 0; i < length; i++)
            {
                var at = (double)i / length;
                var shape = at < PluckedAt ? at / PluckedAt : (1 - at) / (1 - PluckedAt);
                line[i] = soft.Next(shape - 0.5 + (random.NextDouble() - 0.5) * 0.12);
            }
        var middle = line.Average();
        line = Array.ConvertAll(line, value => (value - middle) * force);

        // Let go where the wave passes through its rest: from anywhere else the note would begin with a click.
        var rest = Array.FindIndex(line, value => value >= 0);
        return [.. line[rest..], .. line[..rest]];
    }
}
