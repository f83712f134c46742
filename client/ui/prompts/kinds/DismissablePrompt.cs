namespace zyv.core.ui.prompt.prompts;

/// <summary>Something to read or to work in, which ends without a result.</summary>
public class DismissablePrompt : BasePrompt, IDismissablePrompt
{
    public virtual void Dismiss() => Resolved = true;
}
