using Stage;
using Stage.UI;
using zyv.core;

namespace core.ui;

/// <summary>Moves the text of the field beside it back to its origin whenever it is emptied, and a caret that is an object too.</summary>
public sealed class GlxResetCaret : Component, IOnStarted
{
    /// <summary>A part of the name of that sibling of the text.</summary>
    [Authored]
    public string CaretName = "Input Caret";

    private TextField inputField = null!;

    public void OnStarted()
    {
        inputField = this.GetComponentOrThrow<TextField>();
        inputField.onChanged.Add(OnChanged);
    }

    private void OnChanged(string text)
    {
        if (text != "" || inputField.Label?.Rectangle is not { } letters)
            return;
        var caret = letters.Parent?.Children.FirstOrDefault(sibling => sibling.Name.Contains(CaretName)) as RectangleTransform;
        caret?.AnchoredPosition = Vector2.Zero;
        letters.AnchoredPosition = Vector2.Zero;
    }
}
