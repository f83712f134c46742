using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>What the player has left the login screen for.</summary>
public enum LoginPromptResult { Login, Cancel, NewAccount, ForgotPassword }

/// <summary>Asks who wants to log in. Unanswered, it reads as cancelled.</summary>
public sealed class LoginPrompt : BasePrompt, IDismissablePrompt, IResolvablePrompt<(LoginPromptResult Answer, string? Email, string? Password)>
{
    /// <summary>What stands in the form at first. Without an address, it is the remembered one.</summary>
    public (string? Email, string? Password) Draft { get; init; }

    public (LoginPromptResult Answer, string? Email, string? Password) Result { get; private set; } = (LoginPromptResult.Cancel, null, null);

    public void Dismiss() => Resolve((LoginPromptResult.Cancel, null, null));

    public void Resolve((LoginPromptResult Answer, string? Email, string? Password) result) => (Result, Resolved) = (result, true);
}
