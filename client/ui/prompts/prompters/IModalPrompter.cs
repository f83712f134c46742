using System.Collections;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.prompters;

/// <summary>Whatever shows prompts.</summary>
public interface IModalPrompter
{
    bool IsPrompting { get; }

    /// <summary>The newest of those that it shows.</summary>
    IPrompt? CurrentPrompt { get; }
}

/// <summary>A prompter made for one kind of prompt.</summary>
public interface IModalPrompter<in TPrompt> : IModalPrompter
{
    IEnumerator Prompt(TPrompt prompt);
}

/// <summary>A prompter that is found by the scopes it serves.</summary>
public interface IScopedModalPrompter<in TScopes> : IModalPrompter
{
    bool HandlesScope(TScopes? scope);
}
