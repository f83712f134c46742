using Stage;
using Stage.Events;
using Stage.Input;
using Stage.Sound;
using Stage.UI;
using zyv.core;

namespace marro;

/// <summary>
/// The sounds of the control on the same object. One deed of the player makes one sound, whatever the device: a finger hasn't
/// hovered when it touches, and a click that selects the control doesn't also sound as a selection.
/// </summary>
/// <remarks>It hears events, so code that presses a control for the player sends one: <c>Send.Submit.To(button.gameObject, cause)</c>.</remarks>
public sealed class ZELUPointerSounds : Component, IOnCreated, IOnDeactivated,
    IOnPointerEnter, IOnPointerExit, IOnPointerDown, IOnPointerUp, IOnSelected, IOnDeselected, IOnSubmit, IOnCancel
{
    /// <summary>If it loops, it lasts while the mouse is within.</summary>
    [Authored] public string? withinSound;

    [Authored] public string? exitSound;
    [Authored] public string? downSound;
    [Authored] public string? upSound;

    /// <summary>Unset, it is <see cref="withinSound"/>, or else "mouseOver".</summary>
    [Authored] public string? selectSound;

    /// <summary>Unset, it is <see cref="downSound"/>, or else "button1".</summary>
    [Authored] public string? submitSound;

    [Authored] public string? cancelSound;
    [Authored] public bool leftClickOnly = true;

    private Selectable selectable = null!;
    private PlayingSound? withinLoop;
    private bool isWithin;

    public void OnCreated()
    {
        selectable = this.GetComponentOrThrow<Selectable>();
        selectSound = FirstSet(selectSound, withinSound, "mouseOver");
        submitSound = FirstSet(submitSound, downSound, "button1");
    }

    public void OnDeactivated() => Leave();

    public void OnPointerEnter(PointerEventData pointer)
    {
        if (isWithin)
            return;
        isWithin = true;
        if (selectable.IsUsable && IsMouse(pointer))
            Arrive(withinSound);
    }

    public void OnPointerExit(PointerEventData pointer)
    {
        // After every release the mouse is said to leave and enter again, though it hasn't moved.
        var isStillHere = IsMouse(pointer) && !pointer.IsAbandoned && pointer.Hit.Target.OrNone()?.transform.IsAtOrBelow(transform) == true;
        if (!isStillHere)
            Leave();
    }

    public void OnPointerDown(PointerEventData pointer)
    {
        if (Answers(pointer))
            AudioUtil.Play(downSound);
    }

    public void OnPointerUp(PointerEventData pointer)
    {
        if (Answers(pointer) && isWithin && pointer is { MayClick: true, IsAbandoned: false })
            AudioUtil.Play(upSound);
    }

    public void OnSelected(EventData cause)
    {
        if (selectable.IsUsable && !isWithin && Devices.IsSteeringByKeys)
            Arrive(selectSound);
    }

    public void OnDeselected(EventData cause)
    {
        if (!isWithin)
            EndLoop();
    }

    public void OnSubmit(EventData submit)
    {
        // The control may have heard it first, and closed its screen.
        if (selectable.IsUsable || submit.IsUsed)
            AudioUtil.Play(submitSound);
    }

    public void OnCancel(EventData cancel)
    {
        if (selectable.IsUsable)
            AudioUtil.Play(cancelSound);
    }

    private static string FirstSet(params string?[] sounds) => sounds.First(static sound => !string.IsNullOrEmpty(sound))!;

    private static bool IsMouse(PointerEventData pointer) => pointer.Id <= PointerEventData.MouseId;

    private bool Answers(PointerEventData pointer) => selectable.IsUsable && (!leftClickOnly || pointer.Button == PointerButton.Left);

    private void Arrive(string? sound)
    {
        EndLoop();
        withinLoop = AudioUtil.Play(sound);
    }

    private void Leave()
    {
        isWithin = false;
        EndLoop();
        AudioUtil.Play(exitSound);
    }

    /// <summary>A sound that doesn't loop plays to its end.</summary>
    private void EndLoop()
    {
        if (withinLoop is { Item.Loops: true })
            withinLoop.Stop();
        withinLoop = null;
    }
}
