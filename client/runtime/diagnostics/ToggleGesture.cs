using Stage.Input;

namespace zyv.core;

/// <summary>Alt+M on a desktop, a fourth finger on a phone: what no player does by accident.</summary>
internal static class ToggleGesture
{
    private const int MostFingersOfAPlayer = 3;

    /// <summary>In this frame.</summary>
    public static bool WasMade => ZYVApplication.isMobilePlatform
        ? Touches.All.Count > MostFingersOfAPlayer && Touches.All[^1].Phase == TouchPhase.Began
        : Keyboard.WasPressed(Key.M) && Keyboard.IsHeld(Key.Alt);
}
