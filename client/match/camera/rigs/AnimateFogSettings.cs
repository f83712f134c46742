using Stage;

namespace ravirorade.animation;

/// <summary>
/// Gives a clip fields by which to animate the scene's fog. Whenever it is enabled, it begins from the fog that is there. A negative
/// number and the clear colour leave their setting alone.
/// </summary>
public sealed class AnimateFogSettings : Component, IOnActivated, IEveryFrame
{
    [Authored]
    public bool show;

    [Authored]
    public Colour color;

    [Authored]
    public FogMode mode = FogMode.Linear;

    /// <summary>Of linear fog.</summary>
    [Authored]
    public float startDistance = -1;

    /// <summary>Of linear fog.</summary>
    [Authored]
    public float endDistance = -1;

    /// <summary>Of the exponential modes.</summary>
    [Authored]
    public float density = -1;

    public void ForceUpdate()
    {
        var fog = Fog.Current;
        (fog.IsShown, fog.Mode) = (show, mode);
        if (color != default)
            fog.Colour = color;
        if (startDistance >= 0)
            fog.StartDistance = startDistance;
        if (endDistance >= 0)
            fog.EndDistance = endDistance;
        if (density >= 0)
            fog.Density = density;
    }

    void IOnActivated.OnActivated()
    {
        var fog = Fog.Current;
        (show, color, mode) = (fog.IsShown, fog.Colour, fog.Mode);
        (startDistance, endDistance, density) = (fog.StartDistance, fog.EndDistance, fog.Density);
    }

    void IEveryFrame.EveryFrame() => ForceUpdate();
}
