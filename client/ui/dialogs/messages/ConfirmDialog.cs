using System.Collections;
using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace vorn.src.menus;

/// <summary>A message with one button.</summary>
public class ConfirmDialog : DialogRenderer, IInterstitial
{
    public const string DefaultErrorTitleKey = "error";

    [Authored] protected internal Label? title;
    [Authored] protected internal Label message = null!;

    /// <summary>Since it was last shown.</summary>
    protected bool confirmed { get; private set; }

    /// <summary>Without a title it is headed as an error.</summary>
    public virtual ConfirmDialog WithMessage(string message, string? titleLabel = null)
    {
        this.message.Text = message;
        title?.Text = titleLabel ?? L.LT(DefaultErrorTitleKey);
        title?.gameObject.IsActive = title.Text != "";
        return this;
    }

    public override IEnumerator Show()
    {
        confirmed = false;
        yield return base.Show();
    }

    public void Ok()
    {
        confirmed = true;
        ContinueOrHide(setReturnTo: false);
    }

    /// <summary>Whoever waits for the button would wait for ever.</summary>
    protected override void reactToBackKey() => Ok();
}

/// <summary>The scene's dialog for what went wrong.</summary>
public class ErrorDialog : ConfirmDialog;
