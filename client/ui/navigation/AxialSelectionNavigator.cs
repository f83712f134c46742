using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.compositeModule.eventDispatch;
using zyv.core.input.compositeModule.inputDetection;
using zyv.core.input.ui.selectable.advancedNavigation;

namespace zyv.core.input.compositeModule.navigation;

/// <summary>
/// Moves the selection the way a stick or an arrow is pushed: once at once, again after a delay, then quickly.
/// While nothing usable is selected it takes the first control, without any input.
/// </summary>
public sealed class AxialSelectionNavigator : SelectionNavigator
{
    [Authored] public string horizontalMoveAxis = "Horizontal";
    [Authored] public string verticalMoveAxis = "Vertical";

    /// <summary>Seconds before a held push first repeats.</summary>
    [Authored]
    public float repeatDelay = 0.5f;

    [Authored] public float navActionsAllowedPerSecond = 10;
    [Authored] public float navVectorDeadzone = 0.6f;

    /// <summary>The least cosine between the push and the way to a control that isn't straight ahead.</summary>
    [Authored]
    public float navVectorDotThreshhold = 0.65f;

    private int consecutiveMoveCount;
    private Vector2 lastMoveVector;
    private double prevActionTime = double.NegativeInfinity;
    private bool onScreenKeyboardBlocking;
    private int lastFrame = -1;

    public float RepeatDelay => repeatDelay;

    /// <summary>A slanting push looks straight along its longer axis first.</summary>
    [Authored]
    public bool PreferCardinalDirections { get; set; }

    /// <summary>Goes by the centres of controls only.</summary>
    [Authored]
    public bool FastAndRectless { get; set; }

    /// <summary>With one, places are compared as it sees them.</summary>
    [Authored]
    public Camera? NavCamera { get; set; }

    public static bool IsValidForNavigation([NotNullWhen(true)] Selectable? control) =>
        control.IsLive()
        && control is { IsActiveAndEnabled: true, Navigation.Mode: not NavigationMode.None }
        && (control.IsUsable || control.Get<AdvancedSelectableNavigation>() is { AllowSelectionWhenNoninteractable: true });

    public void SetContextCamera(Camera? camera) => NavCamera = camera;

    public override bool GetSelectionNavigation(
        InputDetector detector, Selectable? currentSelection, IReadOnlyList<Selectable> validSelectables, out Selectable? newSelection)
    {
        newSelection = currentSelection;
        var push = Push.Read(detector, horizontalMoveAxis, verticalMoveAxis);

        // The push that woke the module has shown where the selection is. It moves on only if it is held.
        if (lastFrame < Clock.FrameNumber - 1 && !push.IsAtRest)
            CountMove(push.Vector, isRepeat: false);
        lastFrame = Clock.FrameNumber;

        if (Host.Current.Screen.IsKeyboardVisible && !onScreenKeyboardBlocking)
            StartRoutine(BlockWhileKeyboardShows());
        if (onScreenKeyboardBlocking)
            return false;

        if (!IsValidForNavigation(currentSelection))
        {
            newSelection = FirstValid(validSelectables);
            return newSelection != currentSelection;
        }

        var isTyping = currentSelection is TextField && detector.GetAnyKeyboardButtonPressed();
        if (!isTyping && !push.IsAtRest && !IsDue(push))
            return false;
        if (isTyping || push.IsWithin(navVectorDeadzone))
        {
            consecutiveMoveCount = 0;
            return false;
        }

        var found = Step(currentSelection, push.Vector, validSelectables);
        newSelection = found ?? currentSelection;
        if (found is not null && Get<SelectedObjectEventDispatcher>() is { } submits)
            submits.IgnoresSubmitInPlaceUntil = 0;
        return found is not null;
    }

    /// <summary>Where a push leads, or none. It counts as a move: held on, it waits its turn before the next.</summary>
    public Selectable? Step(Selectable source, Vector2 vector, IReadOnlyList<Selectable> validSelectables)
    {
        CountMove(vector, IsSimilar(vector));
        var direction = MoveDirections.Of(vector);
        if (source.Navigation.Mode == NavigationMode.Explicit)
            return source.Navigation.NamedTowards(direction).OrNone() is { IsActiveAndEnabled: true, Interactable: true } named ? named : null;
        if (!source.Navigation.Searches(direction))
            return null;

        if (source.Get<AdvancedSelectableNavigation>()?.GetNavDataByDirection(direction) is { } preferred)
        {
            var target = preferred.TargetSelectables.Find(target => IsValidForNavigation(target) && validSelectables.Contains(target));
            if (target is not null || !preferred.FallbackToAutomaticSearchBehaviour)
                return target;
        }

        var search = new NeighbourSearch(source, validSelectables, NavCamera.OrNone(), FastAndRectless, navVectorDotThreshhold);
        return (PreferCardinalDirections ? search.Towards(direction.ToVector()) : null) ?? search.Towards(vector.Normalized);
    }

    private static Selectable? FirstValid(IReadOnlyList<Selectable> controls)
    {
        for (var i = 0; i < controls.Count; i++)
        {
            if (IsValidForNavigation(controls[i]))
                return controls[i];
        }
        return null;
    }

    private bool IsSimilar(Vector2 vector) => Vector2.Dot(vector, lastMoveVector) > 0;

    private bool IsDue(Push push)
    {
        var pause = IsSimilar(push.Vector) && consecutiveMoveCount == 1 ? repeatDelay : 1 / navActionsAllowedPerSecond;
        return push.IsNewPress || Clock.HasReached(prevActionTime + pause, Clock.ExactUnscaledTime);
    }

    private void CountMove(Vector2 vector, bool isRepeat) =>
        (consecutiveMoveCount, lastMoveVector, prevActionTime) = (isRepeat ? consecutiveMoveCount + 1 : 1, vector, Clock.ExactUnscaledTime);

    private IEnumerator BlockWhileKeyboardShows()
    {
        onScreenKeyboardBlocking = true;
        while (Host.Current.Screen.IsKeyboardVisible)
            yield return null;

        // The button that closed it is still news in this frame.
        yield return null;
        onScreenKeyboardBlocking = false;
    }
}
