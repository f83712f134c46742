namespace zyv.core.ui.prompt.prompts;

/// <summary>A question. If its scene ends before the answer, it stays unresolved.</summary>
public class ResolvablePrompt<TResult> : BasePrompt, IResolvablePrompt<TResult>
{
    public virtual TResult? Result { get; protected set; }

    public virtual void Resolve(TResult result) => resolve(result);

    protected virtual void resolve(TResult result)
    {
        Result = result;
        Resolved = true;
    }
}

/// <summary>A question with a list of answers to offer. It takes any other answer as well.</summary>
public class ChoicePrompt<TChoice>(IEnumerable<TChoice> validChoices) : ResolvablePrompt<TChoice>, IChoicePrompt<TChoice>
{
    public virtual IEnumerable<TChoice> ValidChoices { get; } = validChoices;
}
