namespace Stage;

/// <summary>
/// Keeps a resting game from costing anything: a picture is made only after something visible has asked for it.
/// Call <see cref="Request"/> from every setter that changes what is seen, after checking that the value is new.
/// </summary>
public static class Redraw
{
    private static volatile bool isRequested = true;

    public static bool IsRequested => isRequested;

    internal static int TimesForgotten { get; private set; }

    public static void Request()
    {
        isRequested = true;
        Stillness.Disturb();
    }

    /// <summary>Asks for a picture, after which the pixels kept for earlier ones are given back: for the end of a motion that won't come again.</summary>
    public static void RequestAndForgetEarlier()
    {
        TimesForgotten++;
        Request();
    }

    /// <summary>Called by a host when it begins a picture: what changes from here on asks for the next one.</summary>
    internal static bool TakeRequest()
    {
        var taken = isRequested;
        isRequested = false;
        return taken;
    }
}
