/*
 * Sorts the mouse presses on one object by button and hands them to that button's ClickSeries,
 * which counts clicks and dispatches the events. Process passes on starts and ends and ignores
 * other kinds of press; Update lets long presses begin or end as time passes, and works out
 * whether the processor may go.
 */
using Stage;
using zyv.core.input.transforms;
using zyv.core.util;

namespace zyv.core.input.click;

/// <summary>The clicks of the mouse on one object. Each button counts for itself.</summary>
public sealed class MouseClickProcessor(Transform transform, IClickConfig config) : IPressProcessor
{
    /// <summary>
    /// Filled at a button's first press and never emptied, so a count of consecutive clicks
    /// outlives the single press.
    /// </summary>
    private readonly Dictionary<MouseButton, MouseButtonInfo> buttons = [];

    public Transform Transform => transform;

    public bool ReadyForCleanUp { get; private set; }

    public void Process(PressEvent pressEvent)
    {
        if (pressEvent.Press is not MousePress press)
            return;

        this.RefuseForeign(press);
        if (!buttons.TryGetValue(press.Button, out var series))
            buttons.Add(press.Button, series = new MouseButtonInfo(press.Button, transform, config));

        // The throw stands in the argument, so a start while down or an end while up leaves the
        // series untouched.
        if (pressEvent is PressStartedEvent)
            series.Start(series.IsDown ? throw new InvalidOperationException("PressStarted received during Down state.") : press);
        else if (pressEvent is PressEndedEvent)
            series.End(series.IsDown ? press : throw new InvalidOperationException("PressEnded received during Up state."));
    }

    public void Update(float unscaledTime)
    {
        // Any series that is down or could still count on clears it.
        ReadyForCleanUp = true;
        foreach (var series in buttons.Values)
        {
            series.Update(unscaledTime);
            ReadyForCleanUp &= series.IsOverAt(unscaledTime);
        }
    }

    private sealed class MouseButtonInfo(MouseButton button, Transform transform, IClickConfig config) : ClickSeries(transform, config)
    {
        public MouseButton Button { get; } = button;
    }
}
