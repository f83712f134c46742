namespace Tricks.Sounds;

internal static class Fade
{
    /// <summary>Brings the last share of a sound to silence: a tone that breaks off clicks.</summary>
    public static float[] Out(float[] sound, double share)
    {
        var length = (int)(sound.Length * share);
        for (var i = 0; i < length; i++)
            sound[^(i + 1)] *= (float)i / length;
        return sound;
    }
}
