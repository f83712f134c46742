using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace Tricks.Diagnostics;

/// <summary>Brings back earlier commands by Up and Down. They lie in a ring, whose next slot stands for the empty line that is being written.</summary>
internal sealed class ConsoleBuffer : Component, IEveryFrame
{
    public const int BUFFER_SIZE = 32;

    [Authored] public TextField textField = null!;

    private readonly string?[] buffer = new string?[BUFFER_SIZE];
    private int currentIndex;
    private int userIndex;

    // Another control uses the arrows for itself.
    private bool HasKeys => EventSystem.Current?.Selected is not { } selected || selected == textField.gameObject;

    public void Event_OnSubmit()
    {
        buffer[currentIndex] = textField.Text;
        currentIndex = userIndex = After(currentIndex, 1);
    }

    public void EveryFrame()
    {
        if (Keyboard.WasPressed(Key.Up) && HasKeys && After(userIndex, -1) is var before && before != currentIndex)
            Show(before);
        if (Keyboard.WasPressed(Key.Down) && HasKeys && userIndex != currentIndex)
            Show(After(userIndex, 1));
    }

    private static int After(int index, int steps) => (index + steps + BUFFER_SIZE) % BUFFER_SIZE;

    private void Show(int index)
    {
        userIndex = index;
        textField.Text = index == currentIndex ? "" : buffer[index];
    }
}
