using Stage;
using Stage.Sound;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>A faint tick when the pointer or the focus comes to a control, a key's click when it goes down.</summary>
internal sealed class ControlSounds : Component, IOnControlChanged
{
    private ControlState? before;
    private int leftInFrame = -1;

    /// <summary>For a control whose inner buttons answer the pointer.</summary>
    [Authored]
    public bool IsForKeysOnly { get; init; }

    public void OnControlChanged(ControlState state)
    {
        if (IsForKeysOnly)
            state = new ControlState { IsFocused = state.IsFocused };
        if (before is { } was && SoundBetween(was, state) is { } sound)
            SoundController.Current?.Play(sound);
        if (before is { IsHovered: true } && !state.IsHovered)
            leftInFrame = Clock.FrameNumber;
        before = IsActiveAndEnabled ? state : null;
    }

    /// <summary>After every release the pointer leaves and enters again within the frame. It has not come then.</summary>
    private string? SoundBetween(ControlState was, ControlState state) =>
        state.IsPressed && !was.IsPressed ? GameSounds.Button
        : (state.IsHovered && !was.IsHovered && leftInFrame != Clock.FrameNumber) || (state.IsFocused && !was.IsFocused) ? GameSounds.Hover
        : null;
}
