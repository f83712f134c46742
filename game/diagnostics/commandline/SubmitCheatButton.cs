using Stage;
using Stage.Input;
using Stage.UI;
using zyv.core;

namespace Tricks.Diagnostics;

/// <summary>Runs what the command line says, and lets the developer type on.</summary>
internal sealed class SubmitCheatButton : Component
{
    [Authored] public TextField inputField = null!;

    public void Event_RunCheat()
    {
        Log.Info($"Running cheat: {inputField.Text}");
        Finder.FindOrThrow<Cheats>().RunCheat(inputField.Text);
        inputField.Text = "";

        // There, it would bring the keyboard back onto the screen.
        if (!ZYVApplication.isMobilePlatform)
            inputField.BeginEditing();
    }

    /// <summary>An edit also ends by a press elsewhere, which runs nothing.</summary>
    public void Event_RunCheatFromEndEdit()
    {
        if (!Keyboard.WasPressed(Key.Enter) && !(ZYVApplication.isMobilePlatform && Keyboard.TypedText.Contains('\n')))
            return;
        Event_RunCheat();
        inputField.BeginEditing();
    }
}

/// <summary>The same for a button beside a field that is no command line: it leaves the text standing.</summary>
internal sealed class RunCheatFromInputFieldText : Component
{
    [Authored] public TextField input = null!;

    [Authored] public Cheats cheats = null!;

    public void Event_RunCheatFromInput() => cheats.RunCheat(input.Text);
}
