using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core;

namespace ravirorade.wyl;

/// <summary>
/// A preview: it opens when the pointer has rested on its object for a while, and closes when that leaves. The scene's
/// <see cref="WylManager"/> keeps the time. Override the hooks; implement no moments anew.
/// </summary>
public abstract class BaseWyl : Component, IOnStarted, IOnDeactivated, IOnDestroyed, IOnPointerEnter, IOnPointerExit
{
    /// <summary>It closes the other exclusive one when it opens.</summary>
    [Authored]
    public bool isWylExclusive = true;

    /// <summary>In unscaled seconds.</summary>
    [Authored]
    public float wylDelay = 0.3f;

    private PointerEventData? enterEventData;
    private bool isPointerEntered;
    private double showWylTime;

    /// <summary>Whether it is open, even if it found nothing to show.</summary>
    public bool WylActive { get; private set; }

    /// <summary>None before it has started.</summary>
    protected WylManager? wylManager { get; private set; }

    /// <summary>How far the rectangle reaches beyond the screen, in pixels: negative to the left and below, zero if it lies inside.</summary>
    /// <param name="camera">None for a rectangle on an overlay.</param>
    public static Vector2 CalculateRectTransformEdgeBleed(RectangleTransform rectTransform, Camera? camera)
    {
        var area = camera.IsLive() ? ScreenRect.FromRectTransform(rectTransform, camera) : (ScreenRect)rectTransform.ScreenArea;
        var screen = Host.Current.ScreenSize;
        return new Vector2(Larger(area.Left, area.Right - screen.X), Larger(area.Bottom, area.Top - screen.Y));

        static float Larger(float atLowEdge, float atHighEdge) => MathF.MaxMagnitude(MathF.Min(atLowEdge, 0), MathF.Max(atHighEdge, 0));
    }

    /// <summary>In the world only its own object counts; on a canvas, also what lies below it.</summary>
    public virtual void OnPointerEnter(PointerEventData eventData)
    {
        if (eventData.Entered != gameObject && transform is not RectangleTransform)
            return;
        (isPointerEntered, enterEventData) = (true, eventData);
        Postpone(wylDelay);
    }

    public virtual void OnPointerExit(PointerEventData? eventData)
    {
        (isPointerEntered, enterEventData) = (false, null);
        Event_EndWyl();
    }

    /// <summary>For keys and gamepads, which have no pointer.</summary>
    public void Event_ToggleWylOnButtonPress()
    {
        if (WylActive)
            Event_EndWyl();
        else
            Open(null);
    }

    /// <summary>Under a pointer that stays, it opens again.</summary>
    public void Event_EndWyl()
    {
        if (!WylActive)
            return;
        WylActive = false;
        endWyl();
    }

    /// <summary>An open one closes, and opens again after that time if the pointer is still there.</summary>
    protected internal void Postpone(float seconds) => showWylTime = Clock.ExactUnscaledTime + seconds;

    internal void Step()
    {
        if (!isPointerEntered)
            return;

        var isDue = Clock.HasReached(showWylTime, Clock.ExactUnscaledTime);
        if (!WylActive)
        {
            if (!isDue || !wylManager!.IsWylEnabled)
                return;
            if (isWylExclusive)
                wylManager.SetCurrent(this);
            Open(enterEventData);
        }
        else if (!isDue)
        {
            Event_EndWyl();
        }
        updateWyl();
    }

    void IOnStarted.OnStarted()
    {
        wylManager = Finder.FindOrThrow<WylManager>();
        wylManager.RegisterWyl(this);
        start();
    }

    void IOnDeactivated.OnDeactivated() => OnPointerExit(null);

    void IOnDestroyed.OnDestroyed() => wylManager.OrNone()?.UnregisterWyl(this);

    protected virtual void start() { }

    /// <param name="eventData">None if a key opens it.</param>
    protected abstract void initWyl(PointerEventData? eventData);

    /// <summary>In every frame in which it is open under the pointer.</summary>
    protected virtual void updateWyl() { }

    protected abstract void endWyl();

    private void Open(PointerEventData? eventData)
    {
        WylActive = true;
        initWyl(eventData);
    }
}
