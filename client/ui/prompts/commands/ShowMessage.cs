using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.commands;

/// <summary>Says something over all menus, and ends when the player has taken note of it.</summary>
public sealed class ShowMessage(LocalizedString message, LocalizedString? title = null)
    : DisplayGenericPrompt(ModalScopes.Find().Modal, new FlavoredDismissablePrompt(message, title));
