using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Asks for a new password. Dismissed, its result is none.</summary>
public sealed class ChangePasswordPrompt : BasePrompt, IDismissablePrompt, IResolvablePrompt<string>
{
    /// <summary>The password that was refused or didn't arrive, so that nobody has to type it again. None at first.</summary>
    public string? Draft { get; init; }

    public string? Result { get; private set; }

    public void Dismiss() => Resolved = true;

    public void Resolve(string password) => (Result, Resolved) = (password, true);
}
