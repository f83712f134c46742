using Stage;
using zyv.core;

namespace marro;

/// <summary>Carries one card to its place by changing its request frame by frame. Every flight has its own copy of the template.</summary>
public abstract class PathAnimator : Component
{
    /// <summary>The flight has come so far that whatever waits for it may go on.</summary>
    public Action? OnUnblock;

    /// <summary>The card has arrived.</summary>
    public Action? OnComplete;

    /// <summary>For a destination that may shift below its parent: asked in every step.</summary>
    internal Func<LocalTransform>? Aim { get; set; }

    /// <param name="unitPosition">The request to drive, which says where the flight begins.</param>
    /// <param name="destLocalTransform">Where it ends, below the request's parent.</param>
    public abstract void InitWithContext(UnitView unitView, UnitPosition unitPosition, LocalTransform destLocalTransform);

    public abstract void Play();
}
