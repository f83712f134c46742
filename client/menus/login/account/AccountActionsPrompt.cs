using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>What a player wants to do with the account.</summary>
public enum AccountActionsPromptResult { Dismiss, ChangeAccount, ChangePassword, Logout }

/// <summary>The menu of whoever is logged in.</summary>
public sealed class AccountActionsPrompt : BasePrompt, IDismissablePrompt, IResolvablePrompt<AccountActionsPromptResult>
{
    public AccountActionsPromptResult Result { get; private set; }

    public void Dismiss() => Resolve(AccountActionsPromptResult.Dismiss);

    public void Resolve(AccountActionsPromptResult result) => (Result, Resolved) = (result, true);
}
