using Stage.Input;

namespace Stage;

// What players did, before anybody says what it means.
public abstract partial class Host
{
    private readonly List<DeviceEvent> deviceEvents = [];

    /// <summary>The next frame finds it in the state of the devices. A test plays the player with it.</summary>
    public void Report(in DeviceEvent happened) => deviceEvents.Add(happened);

    internal void UpdateDevices()
    {
        ReadDevices();
        if (deviceEvents.Count > 0)
            Stillness.Disturb();
        Devices.Take(deviceEvents);
    }
}
