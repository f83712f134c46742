using System.Collections;
using Stage;

namespace vorn.src.menus;

/// <summary>The rules, by their table of contents.</summary>
public class RulesDialog : DialogRenderer, IOnStarted
{
    private TableOfContentsView? tocView;

    public void OnStarted() => tocView = Get<TableOfContentsView>();

    public override IEnumerator Show()
    {
        // Keys look for its rows as soon as the dialog is there.
        animator.gameObject.IsActive = true;
        tocView?.Show();
        yield return base.Show();
    }
}
