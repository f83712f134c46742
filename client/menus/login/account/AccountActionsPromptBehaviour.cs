using zyv.core.ui.prompt.behaviours;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Ties the account menu's buttons to its results.</summary>
public sealed class AccountActionsPromptBehaviour : PromptBehaviour<AccountActionsPrompt>
{
    public void Event_ChangeAccount() => Prompt.Resolve(AccountActionsPromptResult.ChangeAccount);

    public void Event_ChangePassword() => Prompt.Resolve(AccountActionsPromptResult.ChangePassword);

    public void Event_Logout() => Prompt.Resolve(AccountActionsPromptResult.Logout);

    public void Event_Dismiss() => Prompt.Dismiss();
}
