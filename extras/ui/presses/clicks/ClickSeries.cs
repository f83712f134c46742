using Stage;
using zyv.core.events;

namespace zyv.core.input.click;

/// <summary>Presses that follow each other on one object, by one button or by fingers: it counts the clicks among them, and sends all their events.</summary>
internal class ClickSeries(Transform transform, IClickConfig config)
{
    /// <summary>The one that is down.</summary>
    public Press? Press { get; private set; }

    public bool IsDown => Press is not null;

    public int Consecutive { get; private set; }

    public bool IsLongPress { get; private set; }

    /// <summary>It has strayed, and can't become a long press any more.</summary>
    public bool IsLongPressSloppy { get; private set; }

    public float LastUpTimeUnscaled { get; private set; } = float.NegativeInfinity;

    public Vector2 LastClickPosition { get; private set; }

    /// <summary>No press could count on from here.</summary>
    public bool IsOverAt(float time) => !IsDown && LastUpTimeUnscaled + config.ClickConsecutiveTimeout < time;

    public void Start(Press press)
    {
        if (IsOverAt(press.Current.UnscaledTime) || ClickUtil.IsSloppy(LastClickPosition, press.Down.Position, config.ClickConsecutiveSlop))
            Consecutive = 0;
        Press = press;
        transform.DispatchEvent(new DownEvent(press, transform));
    }

    public void Update(float now)
    {
        if (Press is not { } press || IsLongPressSloppy)
            return;

        if (ClickUtil.IsSloppy(press, config.LongPressSlop))
        {
            IsLongPressSloppy = true;
            EndLongPress(press);
        }
        else if (!IsLongPress && now > press.Down.UnscaledTime + config.LongPressTimeout)
        {
            IsLongPress = true;
            transform.DispatchEvent(new LongPressStartedEvent(press, transform));
        }
    }

    public void End(Press press)
    {
        EndLongPress(press);
        Press = null;
        IsLongPressSloppy = false;
        (LastUpTimeUnscaled, LastClickPosition, _) = press.Current;
        Consecutive = ClickUtil.IsClick(press, config) ? Consecutive + 1 : 0;
        transform.DispatchEvent(Consecutive > 0 ? new ClickedEvent(press, transform, Consecutive) : new UpEvent(press, transform));
    }

    private void EndLongPress(Press press)
    {
        if (!IsLongPress)
            return;
        IsLongPress = false;
        transform.DispatchEvent(new LongPressEndedEvent(press, transform));
    }
}
