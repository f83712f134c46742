using System.Collections;
using Stage;

namespace marro;

// How the player moves it: drags, scroll steps, keys, and the glide that follows them. All of it pans along x and z.
public sealed partial class EnvironmentCameraManager
{
    /// <summary>Whether drags and scroll steps may move the camera at all.</summary>
    [Authored]
    public bool dragEnabled = true;

    /// <summary>The table's surface. An <see cref="EnvironmentDraggable"/> lets other objects count too.</summary>
    [Authored]
    public Transform? environmentDrag;

    /// <summary>Units of the world for each unit of a scroll step.</summary>
    [Authored]
    public float scrollSpeed = 5;

    /// <summary>Roughly the seconds that the camera glides on after the input has ended; 0 stops it dead.</summary>
    [Authored]
    public float easeInputMovementTime;

    /// <summary>The squared way of a frame below which a glide ends.</summary>
    [Authored]
    public float easingMinimum = 0.0001f;

    private readonly Glide afterDrag = new();
    private readonly Glide afterScroll = new();
    private Routine? gliding;
    private Vector2 lastInputPosition;
    private bool dragging;
    private bool scrolling;

    private bool IsFreeToMove => !isTransitioning && currentPosition is { CanDrag: true };

    public void SetDragEnabled(bool isEnabled) => dragEnabled = isEnabled;

    public bool CanDragEnvironment() => environmentDrag.IsLive() && HandleEnvironmentDrag(environmentDrag);

    public override bool HandleDrag(UnitView view) => false;

    public override bool HandleEnvironmentDrag(Transform trans) =>
        dragEnabled && IsFreeToMove && (trans == environmentDrag || trans.GetAbove<EnvironmentDraggable>()?.CanDrag(trans) == true);

    public override bool BlocksHover() => CanTransition() && (isTransitioning || dragging || afterDrag.IsOn);

    /// <summary>For whoever is about to call <see cref="UpdateAxialCameraMovement"/>.</summary>
    public void StartPan() => ForgetFleetingPosition();

    /// <summary>Pans by keys or a stick, whatever <see cref="dragEnabled"/> says.</summary>
    public void UpdateAxialCameraMovement(Vector3 movement)
    {
        if (!IsFreeToMove || !CanTransition() || dragging)
            return;
        afterDrag.Stop();
        PanBy(movement);
    }

    public override void StartDrag(Vector2 pressPos)
    {
        lastInputPosition = pressPos;
        afterDrag.Stop();
        dragging = true;
        ForgetFleetingPosition();
    }

    public override void OnDrag(Vector2 pressPos)
    {
        var before = CamT.Position;
        PanBy(PlanePointOn(cam.ScreenToRay(lastInputPosition)) - PlanePointOn(cam.ScreenToRay(pressPos)));
        lastInputPosition = pressPos;
        afterDrag.Velocity = CamT.Position - before;
    }

    public override void EndDrag()
    {
        dragging = false;
        if (easeInputMovementTime <= 0)
            return;
        afterDrag.Begin();
        KeepGliding();
    }

    public override bool HandleScroll(float scrollDelta)
    {
        afterScroll.Stop();
        if (!CanDragEnvironment())
            return false;

        var step = CamT.Forward * WithinZoomRange(scrollSpeed * scrollDelta);
        MoveWithinBox(step);
        um.Add(this);
        ForgetFleetingPosition();

        if (easeInputMovementTime > 0)
        {
            (afterScroll.Velocity, scrolling) = (step, true);
            KeepGliding();
        }
        return true;
    }

    private void PanBy(Vector3 way)
    {
        MoveWithinBox(way);
        envDragPosition!.transform.Position = CamT.Position;
    }

    private void KeepGliding()
    {
        if (gliding is null or { IsDone: true })
            gliding = StartRoutine(GlideToRest());
    }

    private void StopGliding()
    {
        afterDrag.Stop();
        afterScroll.Stop();
        scrolling = false;
    }

    private IEnumerator GlideToRest()
    {
        while (scrolling || afterDrag.IsOn || afterScroll.IsOn)
        {
            var pan = afterDrag.NextStep(easeInputMovementTime, easingMinimum);
            var zoom = Vector3.Dot(afterScroll.NextStep(easeInputMovementTime, easingMinimum), CamT.Forward);
            if (afterDrag.IsOn || afterScroll.IsOn)
                MoveWithinBox(pan + CamT.Forward * WithinZoomRange(zoom));

            // The wheel has no end of its own: its glide begins in the first frame without a step.
            if (scrolling)
                afterScroll.Begin();
            scrolling = false;
            yield return null;
        }
    }

    /// <summary>A movement that dies away.</summary>
    private sealed class Glide
    {
        private Vector3 damp;

        /// <summary>The way of one frame.</summary>
        public Vector3 Velocity { get; set; }

        public bool IsOn { get; private set; }

        public void Begin() => (IsOn, damp) = (true, Vector3.Zero);

        public void Stop() => (IsOn, Velocity) = (false, Vector3.Zero);

        public Vector3 NextStep(float smoothTime, float leastSquared)
        {
            if (!IsOn)
                return Vector3.Zero;
            Velocity = Smoothing.Towards(Velocity, Vector3.Zero, ref damp, smoothTime, Clock.FrameTime);
            if (Velocity.SquaredLength < leastSquared)
                Stop();
            return Velocity;
        }
    }
}
