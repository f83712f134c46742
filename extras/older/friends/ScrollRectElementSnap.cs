using System.Collections;
using Stage;
using Stage.Events;
using Stage.UI;

namespace vorn.src.menus.friendList;

/// <summary>Beside a scroll view: lets its list come to rest with a whole row at the top.</summary>
public class ScrollRectElementSnap : Component, IOnCreated, IEveryFrame, IOnPointerUp, IOnDragEnded
{
    /// <summary>From one row to the next.</summary>
    [Authored] protected internal float stepSize;

    [Authored] protected internal RectangleTransform content = null!;

    /// <summary>Seconds.</summary>
    [Authored] protected internal float lerpTime = 0.1f;

    private readonly List<float> points = [];
    private ScrollView rect = null!;
    private Routine? snapping;

    private float Position
    {
        get => content.AnchoredPosition.Y;
        set => content.AnchoredPosition = content.AnchoredPosition with { Y = value };
    }

    private float End => MathF.Max(0, content.Size.Y - rect.Viewport.Size.Y);

    public void OnCreated() => rect = Get<ScrollView>()!;

    public void EveryFrame()
    {
        if (points.Count == content.Children.Count)
            return;
        points.Clear();
        points.AddRange(content.Children.Select((_, index) => stepSize * index));
    }

    public void OnPointerUp(PointerEventData pointer) => SnapToNearest();

    /// <summary>Whoever drags by a row lets go of that row, not of the list.</summary>
    public void OnDragEnded(PointerEventData pointer) => SnapToNearest();

    public void SnapTo(Transform row) => Snap(points[row.Index]);

    public float FindNearestPoint(float current) => points.MinBy(point => MathF.Abs(point - current));

    public IEnumerator LerpTo(float target)
    {
        rect.Stop();
        var start = Position;
        for (var time = 0f; time < lerpTime;)
        {
            time += Clock.FrameTime;
            Position = Scalar.Lerp(start, target, time / lerpTime);
            yield return null;
        }
    }

    private void SnapToNearest()
    {
        if (points.Count > 0)
            Snap(FindNearestPoint(Position));
    }

    /// <summary>Not past the end, from where the list would only spring back.</summary>
    private void Snap(float point)
    {
        snapping?.Stop();
        snapping = StartRoutine(LerpTo(MathF.Min(point, End)));
    }
}
