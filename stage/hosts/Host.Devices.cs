using Stage.Input;

namespace Stage;

// What players did, before anybody says what it means.
public abstract partial class Host
{
    private readonly List<DeviceEvent> deviceEvents = [];

    /// <summary>What happened since the frame before, in order.</summary>
    public IReadOnlyList<DeviceEvent> DeviceEvents => deviceEvents;

    /// <summary>Adds to what the next reader finds; a test plays the player with it.</summary>
    public void Report(in DeviceEvent happened) => deviceEvents.Add(happened);
}
