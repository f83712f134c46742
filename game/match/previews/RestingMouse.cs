using Stage;
using Stage.Events;
using Stage.Input;

namespace Tricks.Matches;

/// <summary>
/// After a click or a drop the mouse stays where it is, and some card soon slides under it. Its player is watching the trick, and
/// never asked for a large view of that card.
/// </summary>
internal sealed class RestingMouse : Component, IOnStarted, IEveryFrame
{
    private Vector2? releasedAt;

    /// <summary>It has hardly moved since its button was let go.</summary>
    public bool IsResting => releasedAt is not null;

    public static bool IsNear(Vector2 place) => Vector2.Distance(place, Mouse.Position) < EventSystem.Current!.DragThreshold;

    /// <summary>The click that began the game counts too: the hand is dealt to where its button was.</summary>
    public void OnStarted() => releasedAt = Mouse.Position;

    public void EveryFrame()
    {
        if (Mouse.WasReleased())
            releasedAt = Mouse.Position;
        else if (releasedAt is { } place && !IsNear(place))
            releasedAt = null;
    }
}
