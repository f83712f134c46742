using Stage.Events;

namespace Stage.UI;

/// <summary>A number between two limits. A press on the track sets it at once; a handle that is grabbed off its middle doesn't jump.</summary>
public class Slider() : TrackControl(TrackDirection.LeftToRight)
{
    private const int StepsFromEndToEnd = 20;

    [Authored] private float value;
    [Authored] private float minimum;
    [Authored] private float maximum = 1;
    private float grabbedOffCentre;

    public float Value
    {
        get => Fitted(value);
        set => Change(ref this.value, value);
    }

    public float Minimum
    {
        get => minimum;
        set => Change(ref minimum, value);
    }

    public float Maximum
    {
        get => maximum;
        set => Change(ref maximum, value);
    }

    [Authored]
    public bool WholeNumbers { get; set; }

    /// <summary>Is stretched by its anchors from the start of its parent up to the value.</summary>
    [Authored]
    public RectangleTransform? Filling { get; set; }

    /// <summary>The value as a part of the way from the minimum to the maximum.</summary>
    public float Fraction
    {
        get => Scalar.Progress(minimum, maximum, Value);
        set => Value = Scalar.Lerp(minimum, maximum, value);
    }

    private protected override RectangleTransform Track =>
        Handle is null && Filling.OrNone()?.Parent is RectangleTransform track ? track : base.Track;

    public override void OnPointerDown(PointerEventData pointer)
    {
        base.OnPointerDown(pointer);
        if (!Accepts(pointer) || FractionAt(pointer.Position) is not { } fraction)
            return;
        if (Handle.IsLive() && Handle.ContainsScreenPoint(pointer.Position))
            grabbedOffCentre = fraction - Fraction;
        else
            (grabbedOffCentre, Fraction) = (0, fraction);
    }

    private protected override void PlaceParts()
    {
        Span(Filling, 0, Fraction);
        Span(Handle, Fraction, Fraction);
    }

    private protected override void TurnParts()
    {
        base.TurnParts();
        Turn(Filling);
    }

    private protected override void DragTo(float fraction) => Fraction = fraction - grabbedOffCentre;

    private protected override void Nudge(float sign)
    {
        var step = (maximum - minimum) / StepsFromEndToEnd;
        var next = Value + sign * (WholeNumbers ? MathF.Max(1, MathF.Round(step)) : step);

        // Twenty steps down must end on 0, not on what rounding leaves over: a volume of almost nothing is not silence.
        var end = sign < 0 ? minimum : maximum;
        Value = MathF.Abs(next - end) < step / 100 ? end : next;
    }

    private float Fitted(float number) =>
        MathF.Max(minimum, MathF.Min(maximum, WholeNumbers ? MathF.Round(number, MidpointRounding.AwayFromZero) : number));

    private void Change(ref float setting, float number)
    {
        if (setting == number || float.IsNaN(number))
            return;
        var before = Value;
        setting = number;

        // While a tree is written, the limits may follow the value.
        if (Owner is null)
            return;
        value = Value;
        PlaceParts();
        if (value != before)
            onChanged.Raise(value);
    }
}
