namespace marro;

/// <summary>Has a use for the wheel and for a pinch over the table.</summary>
public interface IVornScrollHandler
{
    /// <param name="scrollDelta">Positive for a wheel turned forward, and for fingers that spread.</param>
    /// <returns>False passes the step on to the next handler.</returns>
    bool HandleScroll(float scrollDelta);
}
