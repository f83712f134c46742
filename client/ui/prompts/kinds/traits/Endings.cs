namespace zyv.core.ui.prompt.prompts;

/// <summary>Can be closed without a result.</summary>
public interface IDismissablePrompt : IPrompt
{
    void Dismiss();
}

/// <summary>Closes with a result.</summary>
public interface IResolvablePrompt<TResult> : IPrompt
{
    TResult? Result { get; }

    void Resolve(TResult result);
}

/// <summary>Closes with one of several results, which its template may offer.</summary>
public interface IChoicePrompt<TChoice> : IResolvablePrompt<TChoice>
{
    IEnumerable<TChoice> ValidChoices { get; }
}

/// <summary>Says from moment to moment whether its template may offer a way back.</summary>
public interface IDynamicBackPrompt : IPrompt
{
    bool CanBack();
}

/// <summary>Knows the prompt that it was opened from.</summary>
public interface IReturnablePrompt : IPrompt
{
    IReturnablePrompt Return();
}
