/*
 * Waits frame by frame until Ok, which the back key also calls, sets the flag that Show cleared,
 * or the dialog is gone.
 */
using System.Collections;
using Stage;

namespace vorn.src.menus;

/// <summary>A message that a command can wait for.</summary>
public class OkDialog : ConfirmDialog
{
    public override OkDialog WithMessage(string message, string? titleLabel = null) => (OkDialog)base.WithMessage(message, titleLabel);

    public IEnumerator ShowUntilOk()
    {
        yield return Show();
        while (!confirmed && this.IsLive())
            yield return null;
    }
}
