using Stage;
using zyv.core;

namespace marro;

/// <summary>
/// The top of a rig: a flight that a clip plays, instead of a curve. Its unit rides on the <see cref="ObelRenderRoot"/>, and the
/// clip says when it unblocks and completes. It steps after the frame's animations and before the dirty pass, so the unit never lags.
/// </summary>
[LateStep(LateStep.Effects)]
public class ObelRenderAnimator : PathAnimator, IAfterEveryFrame
{
    /// <summary>The unit sits below its destination instead of the root, and so goes along with it within the same frame.</summary>
    [Authored]
    public bool parentToDestination;

    private readonly VisibilityConfiguration scratchConfig = new();
    private Transform? destTransform;
    private LocalTransform destRelativeTransform;
    private GlobalTransform destination;
    private ObelRenderRoot? root;
    private bool playing;

    public UnitView? UnitView { get; private set; }

    public UnitPosition? UnitPosition { get; private set; }

    public override void InitWithContext(UnitView unitView, UnitPosition unitPosition, LocalTransform destLocalTransform)
    {
        root = gameObject.GetBelow<ObelRenderRoot>()
            ?? throw new InvalidOperationException($"The rig \"{Name}\" has nothing for its unit to ride on. Give it an active {nameof(ObelRenderRoot)}.");
        root.InitialConfig = new VisibilityConfiguration { Transform = unitPosition.Position.ToGlobal(unitPosition.Parent), Show = unitPosition.Show };

        (UnitView, UnitPosition) = (unitView, unitPosition);
        (destTransform, destRelativeTransform) = (unitPosition.Parent, destLocalTransform);
        destination = destRelativeTransform.ToGlobal(destTransform);
    }

    public override void Play()
    {
        playing = true;
        if (UnitView is { AllowPositionReinitialization: true })
            Step();
    }

    /// <summary>For the clip. Only the first call counts.</summary>
    public void Event_Unblock() => RaiseOnce(ref OnUnblock);

    /// <inheritdoc cref="Event_Unblock"/>
    public void Event_Complete() => RaiseOnce(ref OnComplete);

    void IAfterEveryFrame.AfterEveryFrame()
    {
        if (playing)
            Step();
    }

    private static void RaiseOnce(ref Action? listeners)
    {
        var raised = listeners;
        listeners = null;
        raised?.Invoke();
    }

    private void Step()
    {
        if (!root.IsLive() || !UnitView.IsLive() || UnitPosition is not { } request)
            return;

        FollowDestination();
        (scratchConfig.Show, scratchConfig.Transform) = (root.InitialConfig.Show, destination);
        root.UpdateConfig(UnitView, scratchConfig);

        var parent = parentToDestination ? destTransform : root.Transform;
        (request.Position, request.Show, request.Parent) = (scratchConfig.Transform.ToLocal(parent), scratchConfig.Show, parent);
        UnitView.UpdatePosition(request);
    }

    /// <summary>One that is destroyed stays where it was last seen.</summary>
    private void FollowDestination()
    {
        if (Aim is not null)
            destRelativeTransform = Aim();
        if (destTransform is not { IsDestroyed: true })
            destination = destRelativeTransform.ToGlobal(destTransform);
    }
}
