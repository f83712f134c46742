namespace Stage.Animation;

/// <summary>For a component beside an animator that wants to know what its animations announce.</summary>
public interface IHearsSignals
{
    void HearSignal(string signal);
}

/// <summary>The signals of <see cref="AnimatorController.ShownAndHidden"/>; clips may send these and any other.</summary>
public static class Signals
{
    /// <summary>Whoever waits for the animation may go on.</summary>
    public const string Unblock = "Unblock";

    public const string Shown = "Shown";

    public const string Hidden = "Hidden";

    internal static void Send(SceneObject animated, string signal)
    {
        foreach (var listener in animated.GetAll<IHearsSignals>())
        {
            if (listener.IsLive())
                Callback.Run((Component)listener, component => ((IHearsSignals)component).HearSignal(signal));
        }
    }
}
