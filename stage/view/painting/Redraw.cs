namespace Stage;

/// <summary>
/// Keeps a resting game from costing anything: a picture is made only after something visible has asked for it.
/// Call <see cref="Request"/> from every setter that changes what is seen, after checking that the value is new.
/// </summary>
public static class Redraw
{
    private static volatile bool isRequested = true;

    public static bool IsRequested => isRequested;

    public static void Request() => isRequested = true;

    /// <summary>Called by a host when it begins a picture: what changes from here on asks for the next one.</summary>
    internal static bool TakeRequest()
    {
        var taken = isRequested;
        isRequested = false;
        return taken;
    }
}
