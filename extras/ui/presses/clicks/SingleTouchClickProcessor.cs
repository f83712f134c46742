using Stage;
using zyv.core.input.transforms;

namespace zyv.core.input.click;

/// <summary>The taps on one object. It follows one finger at a time, and knows nothing of one that came meanwhile.</summary>
public sealed class SingleTouchClickProcessor(Transform transform, IClickConfig config) : IPressProcessor
{
    private readonly ClickSeries series = new(transform, config);

    public Transform Transform => transform;

    public bool ReadyForCleanUp { get; private set; }

    public void Process(PressEvent pressEvent)
    {
        if (pressEvent.Press is not TouchPress press)
            return;

        this.RefuseForeign(press);
        if (pressEvent is PressStartedEvent && !series.IsDown)
            series.Start(press);
        else if (pressEvent is PressEndedEvent && press == series.Press)
            series.End(press);
    }

    public void Update(float unscaledTime)
    {
        series.Update(unscaledTime);
        ReadyForCleanUp = series.IsOverAt(unscaledTime);
    }
}
