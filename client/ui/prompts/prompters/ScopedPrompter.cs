using System.Collections;
using Stage;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.prompters;

/// <summary>Shows the prompts of some scopes. It is found only if its object carries <see cref="Finder.TAG"/>.</summary>
public abstract class ScopedPrompter : Component, IScopedModalPrompter<ModalScope>, IOnCreated
{
    /// <summary>Makes it the scene's default prompter: it also takes prompts without a scope, or whose scope nobody serves.</summary>
    [Authored]
    public bool allowNoScope;

    /// <summary>The first gives its prompts their input layer.</summary>
    [Authored]
    public List<ModalScope?> scopes = [];

    public virtual bool IsPrompting => CurrentPrompt is not null;

    public abstract IPrompt? CurrentPrompt { get; }

    public virtual bool HandlesScope(ModalScope? scope) => scope is null ? allowNoScope : scopes.Contains(scope);

    /// <summary>Ends when the prompt has been shown, resolved and closed, or when the prompter is gone.</summary>
    public abstract IEnumerator Prompt(IPrompt prompt, ScopedPromptDisplayData? displayData);

    public IReadOnlyList<ModalScope?> GetScopes() => scopes;

    void IOnCreated.OnCreated()
    {
        if (!allowNoScope && scopes.All(scope => scope is null))
            Log.Warning($"Prompter on {Name} does not use any valid scopes. Add ModalScopes or allow no scope.");
    }
}
