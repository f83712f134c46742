namespace Stage;

/// <summary>Values that rigs read and animate. Like <see cref="Light"/>, they change no picture.</summary>
public sealed class Fog
{
    internal Fog()
    {
    }

    public static Fog Current => World.Current.Fog;

    public bool IsShown { get; set; }
    public Colour Colour { get; set; } = new(0.5f, 0.5f, 0.5f, 1);
    public FogMode Mode { get; set; } = FogMode.Linear;
    public float StartDistance { get; set; }
    public float EndDistance { get; set; } = 100;
    public float Density { get; set; } = 0.01f;
}

public enum FogMode
{
    Linear = 1,
    Exponential = 2,
    ExponentialSquared = 3,
}
