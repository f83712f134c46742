using Stage;

namespace marro;

/// <summary>How far and how fast the music gives way to the sounds of one category.</summary>
public sealed class AudioDuckingConfiguration
{
    public string CategoryName { get; set; } = "";

    /// <summary>The share of its volume that the music keeps, from 0 to 1.</summary>
    public float DuckPercent
    {
        get;
        set => field = Scalar.Clamp01(value);
    }

    /// <summary>In seconds.</summary>
    public float DuckDownDuration { get; set; }

    /// <summary>In seconds.</summary>
    public float DuckUpDuration { get; set; }
}
