namespace Tricks.Sounds;

internal static class Fade
{
    public static float[] In(float[] sound, double seconds)
    {
        var length = (int)(seconds * Tape.Rate);
        for (var i = 0; i < length; i++)
            sound[i] *= (float)i / length;
        return sound;
    }

    /// <summary>Brings the last share of a sound to silence: a tone that breaks off clicks.</summary>
    public static float[] Out(float[] sound, double share)
    {
        var length = (int)(sound.Length * share);
        for (var i = 0; i < length; i++)
            sound[^(i + 1)] *= (float)i / length;
        return sound;
    }
}
