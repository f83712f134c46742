namespace Stage.Animation;

/// <summary>A value between two others; beyond them where the share lies outside 0 to 1.</summary>
internal delegate T Blend<T>(T from, T to, float share);

/// <summary>The values that something takes at given times, and the easing on the way to each.</summary>
internal sealed class Keys<T>(Blend<T> blend)
{
    private readonly List<(float Time, T Value, Easing Easing)> keys = [];

    public T First => keys.Count > 0 ? keys[0].Value : default!;

    public float FirstTime => keys.Count > 0 ? keys[0].Time : 0;

    /// <summary>Of two keys at the same time, the value jumps from the first to the second.</summary>
    public void Add(float time, T value, Easing easing) => keys.Insert(keys.FindLastIndex(key => key.Time <= time) + 1, (time, value, easing));

    /// <param name="time">After the last key, its value holds.</param>
    /// <param name="start">The value at time 0, unless a key lies there.</param>
    public T At(float time, T start)
    {
        var (before, value) = (0f, start);
        foreach (var key in keys)
        {
            if (time < key.Time)
                return blend(value, key.Value, key.Easing.At((time - before) / (key.Time - before)));
            (before, value) = (key.Time, key.Value);
        }
        return value;
    }
}
