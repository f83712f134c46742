using Vesk.json.events;

namespace zyv.core.input;

/// <summary>The <see cref="InputManager"/> sends one for every start and every end of a press.</summary>
public abstract class PressEvent(Press press) : ZYVEvent
{
    public Press Press { get; } = press ?? throw new ArgumentNullException(nameof(press));
}

public sealed class PressStartedEvent(Press press) : PressEvent(press);

public sealed class PressEndedEvent(Press press) : PressEvent(press);
