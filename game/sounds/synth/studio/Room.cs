namespace Tricks.Sounds;

/// <summary>
/// A small hall: echoes that feed back into themselves until they blur, a little different on each side.
/// </summary>
public sealed class Room
{
    private const float Loss = 0.35f;   // of the treble at each echo
    private const int Spread = 17;      // samples by which the right side differs

    // In samples. Every hall hums along with some notes; with these lengths none of the scale stands out by more than 3 dB.
    private static readonly int[] echoes = [995, 1123, 1172, 1323, 1405, 1590, 1668, 1760, 1871, 2087, 2115, 2280];
    private static readonly int[] blurs = [541, 389, 271, 167];

    public static void Fill(Tape tape, double wet, double seconds)
    {
        Fill(tape.Left, tape.IsLoop, wet, seconds, 0);
        Fill(tape.Right, tape.IsLoop, wet, seconds, Spread);
    }

    private static void Fill(float[] track, bool isLoop, double wet, double seconds, int spread)
    {
        var combs = echoes.Select(length => new Echo(length + spread, seconds)).ToArray();
        // A hall that booms makes low strings muddy.
        var lean = Filter.HighPass(170);
        var passes = blurs.Select(length => new Blur(length + spread)).ToArray();

        // On a loop the hall must already ring with the end when the start comes.
        var warmUp = isLoop ? Math.Min(track.Length, (int)(seconds * 1.5 * Tape.Rate)) : 0;
        for (var i = track.Length - warmUp; i < track.Length; i++)
            Next((float)lean.Next(track[i]), combs, passes);

        for (var i = 0; i < track.Length; i++)
            track[i] += (float)wet * Next((float)lean.Next(track[i]), combs, passes);
    }

    private static float Next(float sample, Echo[] combs, Blur[] passes)
    {
        var sum = 0f;
        foreach (var comb in combs)
            sum += comb.Next(sample);
        foreach (var pass in passes)
            sum = pass.Next(sum);
        return sum / MathF.Sqrt(combs.Length);
    }

    private sealed class Echo(int length, double seconds)
    {
        private readonly float[] line = new float[length];
        private readonly float feedback = (float)Math.Pow(0.001, length / (seconds * Tape.Rate));
        private float soft;
        private int at;

        public float Next(float sample)
        {
            var heard = line[at];
            soft = heard + (soft - heard) * Loss;
            line[at] = sample + soft * feedback;
            at = at + 1 == line.Length ? 0 : at + 1;
            return heard;
        }
    }

    private sealed class Blur(int length)
    {
        private readonly float[] line = new float[length];
        private int at;

        public float Next(float sample)
        {
            var heard = line[at];
            var kept = sample + heard * 0.5f;
            line[at] = kept;
            at = at + 1 == line.Length ? 0 : at + 1;
            return heard - kept * 0.5f;
        }
    }
}
