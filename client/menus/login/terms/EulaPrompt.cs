using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.prompts;

/// <summary>Shows the terms of use. Unanswered, they are refused.</summary>
/// <param name="actionRequired">The player must accept them to go on, and is not merely reading.</param>
public sealed class EulaPrompt(bool actionRequired) : BasePrompt, IDismissablePrompt, IResolvablePrompt<(bool AcceptsTerms, bool WantsMarketing)>
{
    public bool ActionRequired => actionRequired;

    public (bool AcceptsTerms, bool WantsMarketing) Result { get; private set; }

    public void Dismiss() => Resolve((false, false));

    public void Resolve((bool AcceptsTerms, bool WantsMarketing) result) => (Result, Resolved) = (result, true);
}
