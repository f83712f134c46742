namespace Tricks.Sounds;

/// <summary>
/// Two tracks on which notes are mixed. On a loop, what rings on beyond the end goes on at the start, so that nobody
/// hears where it closes.
/// </summary>
public sealed class Tape(double seconds, bool isLoop = false)
{
    /// <summary>Samples a second. What these instruments sound above half of it, nobody misses.</summary>
    public const int Rate = 32_000;

    public bool IsLoop => isLoop;
    public float[] Left { get; } = new float[(int)(seconds * Rate)];
    public float[] Right { get; } = new float[(int)(seconds * Rate)];

    /// <summary>Pan runs from -1, left, to 1, right.</summary>
    public void Add(float[] sound, double at, double gain = 1, double pan = 0)
    {
        var left = (float)(gain * Math.Cos((pan + 1) * Math.PI / 4) * Math.Sqrt(2));
        var right = (float)(gain * Math.Sin((pan + 1) * Math.PI / 4) * Math.Sqrt(2));
        var place = (int)(at * Rate);
        if (isLoop)
            place = (place % Left.Length + Left.Length) % Left.Length;

        foreach (var sample in sound)
        {
            if (place >= Left.Length)
            {
                if (!isLoop)
                    return;
                place = 0;
            }
            Left[place] += sample * left;
            Right[place] += sample * right;
            place++;
        }
    }
}
