using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Asks for the address or the name of somebody who should become a friend. Dismissed, it has no result.</summary>
public class AddFriendPrompt : BasePrompt, IDismissablePrompt, IResolvablePrompt<string>
{
    /// <summary>What stands in the field at first.</summary>
    public string Draft { get; init; } = "";

    public virtual string? Result { get; private set; }

    public virtual void Resolve(string? result) => (Result, Resolved) = (result, true);

    public virtual void Dismiss() => Resolve(null);
}
