using System.Diagnostics.CodeAnalysis;
using Stage;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Ties a template's controls to the prompt that it shows. Only a behaviour on an active object is given the prompt.</summary>
public abstract class PromptBehaviour : Component
{
    protected IPrompt? prompt { get; private set; }

    public void Initialize(IPrompt shown)
    {
        prompt = shown;
        initialize();
    }

    /// <summary>Once, before the prompt opens and before any start. The prompt's data are there by then.</summary>
    protected virtual void initialize() { }
}

/// <inheritdoc/>
public abstract class PromptBehaviour<TPrompt> : PromptBehaviour where TPrompt : class, IPrompt
{
    /// <summary>None before <see cref="PromptBehaviour.initialize"/>, and for a prompt of another kind.</summary>
    [NotNull]
    public TPrompt? Prompt => (prompt as TPrompt)!;
}
