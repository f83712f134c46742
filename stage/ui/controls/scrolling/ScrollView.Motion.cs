using Stage.Events;
using Stage.Input;

namespace Stage.UI;

// How the content moves: under a pointer, gliding to a goal, coasting after a flick, springing back.
public sealed partial class ScrollView : IOnScroll, IOnDragPossible, IOnDragBegun, IOnDrag, IOnDragEnded
{
    // For each of the three: what is left shrinks to a third in 1 / rate seconds.
    private const float GlideRate = 22;
    private const float CoastRate = 4;
    private const float SpringRate = 14;

    private const float SlowestCoast = 10;
    private const float FarthestOverdraw = 0.25f;

    // Room for a focus ring, and a hint that the list goes on.
    private const float RevealMargin = 12;

    private (Vector2 Pointer, Vector2 Offset)? dragStart;
    private Vector2 offsetInLastFrame;
    private Vector2 wayToGlide;
    private Vector2 velocity;

    /// <summary>Of the content, in units a second. Setting it ends whatever else moved the content.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => (velocity, wayToGlide) = (OnOwnAxes(value), Vector2.Zero);
    }

    public void Stop() => Velocity = Vector2.Zero;

    /// <summary>Scrolls no farther than needed to show that part of the content.</summary>
    public void Reveal(RectangleTransform part, bool atOnce = false)
    {
        if (!Content.IsLive() || !part.IsAtOrBelow(Content))
            return;
        LayOut();
        var (wanted, seen) = (BoundsInViewport(part).Grown(RevealMargin), Viewport.Area);

        // Of a part that is too large, the top and the left are shown.
        GlideBy(new Vector2(
            MathF.Min(wanted.Left - seen.Left, MathF.Max(0, wanted.Right - seen.Right)),
            MathF.Max(wanted.Top - seen.Top, MathF.Min(0, wanted.Bottom - seen.Bottom))));
        if (atOnce)
            Glide(1);
    }

    /// <summary>Lets rows come and go, while this one stays where the player sees it, as far as the content's ends allow.</summary>
    /// <param name="part">Outlasts the change.</param>
    public void ChangeAround(RectangleTransform part, Action change)
    {
        LayOut();
        var (top, offset) = (BoundsInViewport(part).Top, Offset);
        change();
        LayOut();
        Offset = Within(Offset + new Vector2(0, BoundsInViewport(part).Top - top));

        // A hand that drags the content goes on from here, and hasn't flung it.
        var way = Offset - offset;
        offsetInLastFrame += way;
        if (dragStart is { } start)
            dragStart = (start.Pointer, start.Offset + way);
    }

    void IOnScroll.OnScroll(PointerEventData pointer)
    {
        if (!CanvasGroup.AllowsInteraction(transform))
            return;
        if (Movement != ScrollMovement.Unrestricted && OnOwnAxes(Overflow).Length < Slight)
        {
            Send.Scroll.ToNearest(transform.Parent?.gameObject, pointer);
            return;
        }

        // Most mice have only the one wheel.
        var notches = pointer.ScrollDelta;
        if (!ScrollsVertically || (ScrollsHorizontally && Keyboard.IsHeld(Key.Shift)))
            notches = new Vector2(notches.X - notches.Y, 0);
        GlideBy(wayToGlide + notches * WheelStep);
        pointer.Use();
    }

    void IOnDragPossible.OnDragPossible(PointerEventData pointer) => velocity = Vector2.Zero;

    void IOnDragBegun.OnDragBegun(PointerEventData pointer)
    {
        if (pointer.Button != PointerButton.Left || !CanvasGroup.AllowsInteraction(transform)
            || !Viewport.TryScreenToLocal(pointer.PressPosition, out var start))
            return;
        Stop();
        dragStart = (start, offsetInLastFrame = Offset);
    }

    void IOnDrag.OnDrag(PointerEventData pointer)
    {
        if (pointer.Button != PointerButton.Left || dragStart is not { } start || !Viewport.TryScreenToLocal(pointer.Position, out var now))
            return;
        var wanted = start.Offset - (now - start.Pointer);
        var beyond = wanted - Within(wanted);
        Offset = Within(wanted) + new Vector2(Overdraw(beyond, Axis.Horizontal), Overdraw(beyond, Axis.Vertical));
    }

    void IOnDragEnded.OnDragEnded(PointerEventData pointer)
    {
        if (pointer.Button == PointerButton.Left)
            dragStart = null;
    }

    private Rect BoundsInViewport(RectangleTransform part)
    {
        var toViewport = Matrix.Identity;
        for (Transform place = part; place != Viewport; place = place.Parent!)
            toViewport = place.LocalToParent * toViewport;
        return Projection.BoundsOf(part.Area, toViewport);
    }

    /// <summary>The farther the pointer pulls, the less the content follows. Content that fits stays where it is.</summary>
    private float Overdraw(Vector2 beyond, Axis axis)
    {
        if (Movement != ScrollMovement.Elastic || Overflow.Along(axis) < Slight)
            return 0;
        var (pull, farthest) = (beyond.Along(axis), MathF.Max(1, Viewport.Size.Along(axis) * FarthestOverdraw));
        return farthest * pull / (MathF.Abs(pull) + 2 * farthest);
    }

    private void GlideBy(Vector2 way) => (velocity, wayToGlide) = (Vector2.Zero, OnOwnAxes(Within(Offset + way) - Offset));

    private void Move(float seconds)
    {
        if (seconds <= 0)
            return;
        if (dragStart is not null)
        {
            // Mixed with the frames before: a hand that has come to rest flings nothing.
            velocity = Vector2.Lerp(velocity, (offsetInLastFrame - Offset) / seconds, ShareOf(GlideRate, seconds));
            offsetInLastFrame = Offset;
        }
        else if (wayToGlide != Vector2.Zero)
        {
            Glide(wayToGlide.Length < 1 ? 1 : ShareOf(GlideRate, seconds));
        }
        else
        {
            Coast(seconds);
        }
    }

    private void Glide(float share)
    {
        Offset += wayToGlide * share;
        wayToGlide *= 1 - share;
    }

    private void Coast(float seconds)
    {
        var offset = Offset - velocity * seconds;
        var beyond = OnOwnAxes(offset - Within(offset));
        velocity = new Vector2(Slowed(Axis.Horizontal), Slowed(Axis.Vertical));

        var springsBack = Movement == ScrollMovement.Elastic && beyond.Length >= 1;
        Offset = offset - beyond * (springsBack ? ShareOf(SpringRate, seconds) : 1);

        float Slowed(Axis axis)
        {
            var speed = velocity.Along(axis);
            return MathF.Abs(speed) < SlowestCoast || MathF.Abs(beyond.Along(axis)) > Slight ? 0 : speed * (1 - ShareOf(CoastRate, seconds));
        }
    }

    private static float ShareOf(float rate, float seconds) => 1 - MathF.Exp(-rate * seconds);
}
