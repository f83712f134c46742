using zyv.core.ui.prompt.prompts;

namespace ravirorade.settings;

/// <summary>Asks what the player wants to tell us, and where an answer may go. Dismissed, its result has neither.</summary>
public class FeedbackPrompt : BasePrompt, IDismissablePrompt, IResolvablePrompt<(string? Email, string? Text)>
{
    /// <summary>What stands in the fields, at first and ever since.</summary>
    public (string? Email, string? Text) Draft { get; set; }

    public virtual (string? Email, string? Text) Result { get; private set; }

    public virtual void Dismiss() => Resolve((null, null));

    public virtual void Resolve((string? Email, string? Text) result) => (Result, Resolved) = (result, true);
}
