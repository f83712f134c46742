namespace Utils;

public static class MathUtils
{
    /// <summary>Unlike <see cref="Math.Clamp(int, int, int)"/> it takes crossed bounds; the upper one then wins.</summary>
    public static int Clamp(int val, int min, int max)
    {
        if (val > max)
            return max;
        return val < min ? min : val;
    }
}
