using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Asks for what a new account needs. Dismissed, its result is empty.</summary>
/// <param name="email">What stands in the form at first.</param>
public sealed class CreateAccountPrompt(string? email) : BasePrompt, IDismissablePrompt, IResolvablePrompt<(string? Email, string? ScreenName, string? Password)>
{
    /// <summary>What a registration that failed was tried with, so that nobody has to type it again.</summary>
    public (string ScreenName, string Password)? Draft { get; init; }

    public (string? Email, string? ScreenName, string? Password) Result { get; private set; } = (email, "", "");

    public void Dismiss() => Resolve((null, null, null));

    public void Resolve((string? Email, string? ScreenName, string? Password) result) => (Result, Resolved) = (result, true);
}
