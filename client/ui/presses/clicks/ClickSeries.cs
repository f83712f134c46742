/*
 * Turns the presses on one transform into down, long-press, up and click events. Start, Update and
 * End carry a press through; End leaves the count, time and position by which the next Start
 * decides whether the series goes on. Times are unscaled.
 */
using Stage;
using zyv.core.events;

namespace zyv.core.input.click;

/// <summary>Presses that follow each other on one object, by one button or by fingers: it counts the clicks among them, and sends all their events.</summary>
internal sealed class ClickSeries(Transform transform, IClickConfig config)
{
    private int consecutive;
    private bool isLongPress;
    private bool isLongPressSloppy;
    private float lastUpTimeUnscaled = float.NegativeInfinity;
    private Vector2 lastClickPosition;

    /// <summary>The one that is down.</summary>
    public Press? Press { get; private set; }

    public bool IsDown => Press is not null;

    /// <summary>No press could count on from here.</summary>
    public bool IsOverAt(float time) => !IsDown && lastUpTimeUnscaled + config.ClickConsecutiveTimeout < time;

    public void Start(Press press)
    {
        // Must come before Press is set, since IsOverAt is false while one is down. The initial
        // negative infinity makes the first press begin a series.
        if (IsOverAt(press.Current.UnscaledTime) || ClickUtil.IsSloppy(lastClickPosition, press.Down.Position, config.ClickConsecutiveSlop))
            consecutive = 0;
        Press = press;
        transform.DispatchEvent(new DownEvent(press, transform));
    }

    public void Update(float now)
    {
        if (Press is not { } press || isLongPressSloppy)
            return;

        if (ClickUtil.IsSloppy(press, config.LongPressSlop))
        {
            // Stays set until End, so a press that strayed and came back can't become a long one.
            isLongPressSloppy = true;
            EndLongPress(press);
        }
        else if (!isLongPress && now > press.Down.UnscaledTime + config.LongPressTimeout)
        {
            isLongPress = true;
            transform.DispatchEvent(new LongPressStartedEvent(press, transform));
        }
    }

    public void End(Press press)
    {
        // Listeners hear the long press end before the up or click.
        EndLongPress(press);
        Press = null;
        isLongPressSloppy = false;
        (lastUpTimeUnscaled, lastClickPosition, _) = press.Current;
        // After two clicks, a third in time sends 3; a press that is no click sends UpEvent, and
        // the next click counts 1.
        consecutive = ClickUtil.IsClick(press, config) ? consecutive + 1 : 0;
        transform.DispatchEvent(consecutive > 0 ? new ClickedEvent(press, transform, consecutive) : new UpEvent(press, transform));
    }

    private void EndLongPress(Press press)
    {
        if (!isLongPress)
            return;
        isLongPress = false;
        transform.DispatchEvent(new LongPressEndedEvent(press, transform));
    }
}
