using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Asks where the way to a new password may be sent. Dismissed, its result is none.</summary>
/// <param name="email">What stands in the form at first.</param>
public sealed class ForgotPasswordPrompt(string? email) : BasePrompt, IDismissablePrompt, IResolvablePrompt<string>
{
    public string? Result { get; private set; } = email;

    public void Dismiss() => (Result, Resolved) = (null, true);

    public void Resolve(string email) => (Result, Resolved) = (email, true);
}
