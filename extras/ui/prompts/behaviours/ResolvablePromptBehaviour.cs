/*
 * Hands the value from a control's event to Prompt.Resolve as it is; the sealed classes only fix
 * the type of result to bool, int or string.
 */
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Lets a control give the prompt its result.</summary>
public abstract class ResolvablePromptBehaviour<TResult> : PromptBehaviour<IResolvablePrompt<TResult>>
{
    public void Event_Resolve(TResult result) => Prompt.Resolve(result);
}

public sealed class BoolResolvablePromptBehaviour : ResolvablePromptBehaviour<bool>;

public sealed class IntResolvablePromptBehaviour : ResolvablePromptBehaviour<int>;

public sealed class StringResolvablePromptBehaviour : ResolvablePromptBehaviour<string>;
