namespace marro;

/// <summary>Wants to hear of presses on the table before they become clicks or drags.</summary>
public interface IVornInputHandler
{
    /// <summary>The lowest is asked first.</summary>
    int Priority { get; }

    void HandleUp();

    /// <returns>True if no other handler is to hear of this press.</returns>
    bool HandlePress(UnitView? view);
}
