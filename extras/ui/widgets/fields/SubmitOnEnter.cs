using Stage;
using Stage.Input;
using Stage.UI;
using zyv.core;

namespace core.ui;

/// <summary>Sends off what was typed into the field beside it when Enter ends the edit, as a chat does.</summary>
public class SubmitOnEnter : Component, IOnActivated, IOnDeactivated
{
    /// <summary>Whether the field is emptied afterwards.</summary>
    [Authored]
    internal bool clearText = true;

    [Authored]
    public WiredEvent SubmitAction { get; } = new();

    protected TextField? input => Get<TextField>();

    public void OnActivated() => addListener();

    public void OnDeactivated() => removeListeners();

    protected virtual void addListener() => input?.onEditEnded.Add(OnEditEnded);

    protected virtual void removeListeners() => input?.onEditEnded.Remove(OnEditEnded);

    protected virtual void clearInputText() => input?.Text = "";

    private void OnEditEnded(string text)
    {
        if (!Keyboard.WasPressed(Key.Enter) && !(ZYVApplication.isMobilePlatform && Keyboard.TypedText.Contains('\n')))
            return;
        SubmitAction.Raise();
        if (clearText)
            clearInputText();
    }
}

/// <summary>The same for rich text, which takes no other kind of field.</summary>
public sealed class GlxSubmitOnEnter : SubmitOnEnter;
