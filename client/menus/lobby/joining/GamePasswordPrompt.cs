using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Asks for the password of a lobby game. There is none if the player gave up.</summary>
/// <param name="refused">What the lobby has just turned down, for the player to mend.</param>
public class GamePasswordPrompt(string? refused = null) : BasePrompt, IDismissablePrompt, IResolvablePrompt<string>
{
    public string? Refused => refused;

    public virtual string? Result { get; private set; }

    public virtual void Dismiss() => Resolve(null);

    public virtual void Resolve(string? result) => (Result, Resolved) = (result, true);
}
