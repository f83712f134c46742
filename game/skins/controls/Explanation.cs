using System.Collections;
using ravirorade.wyl;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Look;
using zyv.core;

namespace Tricks.Skins;

/// <summary>
/// Tells what its object is for, in a line or two, once the pointer or the focus has rested there for a moment. Whatever the player
/// does next puts it away. To a mouse that lay there when its object appeared, it tells nothing until that moves. An <see cref="ITooltipSource"/> beside it may give words that no fixed key could.
/// </summary>
internal class Explanation : ZOVTooltip, IOnActivated, IOnControlChanged
{
    /// <summary>In which whatever appears finds the mouse.</summary>
    private const float SecondsToAppear = 1;

    private double appearedAt;
    private Vector2 screenSize;
    private bool isWaiting;
    private bool isFocused;
    private Routine? comingToFocus;
    private (PointerEventData? Mouse, Vector2 Place) found;

    public Explanation() => (wylDelay, tooltipPrefab) = (0.5f, Bubbles.Tooltip());

    /// <summary>Until then it waits under the pointer, and if that changes while it is open, it goes.</summary>
    protected virtual bool MayTell => true;

    private bool IsAsked => MayTell && (found.Mouse is not { } mouse || Vector2.Distance(mouse.Position, found.Place) >= EventSystem.Current!.DragThreshold);

    public void OnActivated() => appearedAt = Clock.ExactUnscaledTime;

    public override void OnPointerEnter(PointerEventData eventData)
    {
        var isHere = eventData is { Id: < 0 } && eventData.Delta == Vector2.Zero && Clock.ExactUnscaledTime < appearedAt + SecondsToAppear;
        found = (isHere ? eventData : null, eventData.Position);
        base.OnPointerEnter(eventData);
    }

    public void OnControlChanged(ControlState state)
    {
        if (state.IsFocused == isFocused)
            return;
        isFocused = state.IsFocused;
        comingToFocus?.Stop();
        if (isFocused)
            comingToFocus = StartRoutine(ComeToFocus());
        else
            Event_EndWyl();
    }

    protected override void initWyl(PointerEventData? eventData)
    {
        (isWaiting, screenSize) = (eventData is not null && !IsAsked, Host.Current.ScreenSize);
        if (!isWaiting)
            base.initWyl(eventData);
    }

    protected override void updateWyl()
    {
        if (!isWaiting && (!IsAsked || Keyboard.WasAnyPressed || Gamepads.WasAnyPressed || Host.Current.ScreenSize != screenSize))
        {
            // It comes back only when the pointer does.
            OnPointerExit(null);
        }
        else if (isWaiting && IsAsked)
        {
            Event_EndWyl();
            Postpone(wylDelay);
        }
    }

    private IEnumerator ComeToFocus()
    {
        yield return Wait.Seconds(wylDelay);
        if (WylActive || !IsActiveAndEnabled)
            yield break;
        Event_ToggleWylOnButtonPress();

        // In a window of another size it would stand beside nothing.
        yield return Wait.Until(() => Host.Current.ScreenSize != screenSize);
        Event_EndWyl();
    }
}

internal static class Explanations
{
    /// <summary>Above all prompts, below the curtain.</summary>
    private const int Layer = 38;

    /// <summary>Beside any piece that pointers can hit and that lies in one half of the window.</summary>
    /// <param name="key">Of words that break their lines themselves.</param>
    public static SceneObject Explained(this SceneObject piece, string key) => piece.With(new ExplanationBeside { localizationKey = key });

    /// <summary>For every scene in which pieces explain themselves. The table has its own.</summary>
    public static SceneObject OfScene()
    {
        var place = Place.Fill();
        return new SceneObject("Explanations", Finder.TAG) { Design.Canvas(Layer), new OverlayUI { wylCanvas = place, tooltipCanvas = place }, new WylManager(), Sheet(place) };
    }

    /// <summary>Where they appear, on any canvas.</summary>
    public static SceneObject Sheet(RectangleTransform place) => new("Sheet") { place, new Canvas { OverridesSorting = true, SortingOrder = Layer } };
}
