using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Asks for the password of a lobby game. There is none if the player gave up.</summary>
public class GamePasswordPrompt : BasePrompt, IDismissablePrompt, IResolvablePrompt<string>
{
    public virtual string? Result { get; private set; }

    public virtual void Dismiss() => Resolve(null);

    public virtual void Resolve(string? result) => (Result, Resolved) = (result, true);
}
