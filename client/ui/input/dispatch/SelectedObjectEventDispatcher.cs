using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core.input.compositeModule.inputDetection;

namespace zyv.core.input.compositeModule.eventDispatch;

/// <summary>Sends move, submit and cancel to the selected object. What that has no use for is left to the named actions.</summary>
public sealed class SelectedObjectEventDispatcher : UIEventDispatcher
{
    private static readonly Navigation ExplicitNoNavigation = new(NavigationMode.Explicit);
    private static readonly Sender<IOnMove, MoveEventData> MoveInPlace = new(MoveWithoutNavigating);

    [Authored] public string submitButton = "Submit";
    [Authored] public string cancelButton = "Cancel";
    [Authored] public string horizontalMoveAxis = "Horizontal";
    [Authored] public string verticalMoveAxis = "Vertical";

    /// <summary>While a direction is held. The first repeat comes no later than the others.</summary>
    [Authored]
    public float moveEventsAllowedPerSecond = 10;

    [Authored]
    public float moveVectorDeadzone = 0.6f;

    /// <summary>Controls may change their value at a move, but only the module's navigator moves the selection.</summary>
    [Authored]
    public bool suppressSelectableNavigation = true;

    private bool continuousMovement;
    private double lastMoveEventTime;
    private int lastFrame = -1;

    /// <summary>Until this unscaled time a submit is swallowed.</summary>
    public double IgnoresSubmitUntil { get; set; }

    /// <summary>The same, but it ends as soon as the player moves the selection, and so has seen what is selected.</summary>
    public double IgnoresSubmitInPlaceUntil { get; set; }

    public bool IgnoresSubmit => Clock.ExactUnscaledTime < Math.Max(IgnoresSubmitUntil, IgnoresSubmitInPlaceUntil);

    public override bool DispatchEvents(InputDetector detector, EventSystem eventSystem) =>
        eventSystem.Selected is not null
        && (SendMove(Push.Read(detector, horizontalMoveAxis, verticalMoveAxis), eventSystem.Selected)
            || (detector.ButtonWasPressed(submitButton) && (IgnoresSubmit || IsUsedBy(eventSystem.Selected, Send.Submit)))
            || (detector.ButtonWasPressed(cancelButton) && IsUsedBy(eventSystem.Selected, Send.Cancel)));

    private static void MoveWithoutNavigating(IOnMove handler, MoveEventData move)
    {
        if (handler is not Selectable control)
        {
            handler.OnMove(move);
            return;
        }

        (var own, control.Navigation) = (control.Navigation, ExplicitNoNavigation);
        try
        {
            handler.OnMove(move);
        }
        finally
        {
            control.Navigation = own;
        }
    }

    private bool SendMove(Push push, SceneObject selected)
    {
        var now = Clock.ExactUnscaledTime;

        // A push that woke the module, or led the selection onto a slider, has done its work: it counts as sent.
        if (lastFrame < Clock.FrameNumber - 1)
            (continuousMovement, lastMoveEventTime) = (true, now);
        lastFrame = Clock.FrameNumber;

        if (push.IsWithin(moveVectorDeadzone))
        {
            continuousMovement = false;
            return false;
        }
        if (continuousMovement && !push.IsNewPress && !Clock.HasReached(lastMoveEventTime + 1.0 / moveEventsAllowedPerSecond, now))
            return false;

        var move = UnusedMove(push.Vector);
        (suppressSelectableNavigation ? MoveInPlace : Send.Move).To(selected, move);
        (continuousMovement, lastMoveEventTime) = (true, now);
        return move.IsUsed;
    }

    private bool IsUsedBy<THandler>(SceneObject? selected, Sender<THandler, EventData> sender) where THandler : class
    {
        var sent = UnusedEvent();
        sender.To(selected, sent);
        return sent.IsUsed;
    }
}
