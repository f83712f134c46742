using Stage;
using Stage.Input;

namespace zyv.core;

/// <summary>Alt+M on a desktop, a fourth finger on a phone: what no player does by accident.</summary>
internal sealed class ToggleGesture
{
    private const int MostFingersOfAPlayer = 3;

    private readonly HashSet<long> fingers = [];
    private bool isAltHeld;

    /// <summary>To ask once a frame.</summary>
    public bool ShouldToggle()
    {
        var happened = false;
        foreach (var action in Host.Current.DeviceEvents)
        {
            happened |= ZYVApplication.isMobilePlatform
                ? TouchBegan(action) && fingers.Count > MostFingersOfAPlayer
                : Pressed(action) && isAltHeld;
        }
        return happened;
    }

    private bool Pressed(in DeviceEvent happened)
    {
        if (happened.Key == Key.Alt)
            isAltHeld = happened.Action == DeviceAction.KeyPressed;
        return happened is { Key: Key.M, Action: DeviceAction.KeyPressed, IsRepeated: false };
    }

    private bool TouchBegan(in DeviceEvent happened)
    {
        if (happened.Action is DeviceAction.FingerLifted or DeviceAction.FingerLost)
            fingers.Remove(happened.Device);
        return happened.Action == DeviceAction.FingerPressed && fingers.Add(happened.Device);
    }
}
