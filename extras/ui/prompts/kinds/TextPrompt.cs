namespace zyv.core.ui.prompt.prompts;

/// <summary>Asks for a line of text. Never use it for a password: a text that it refuses goes into errors and the log.</summary>
public abstract class TextPrompt(
    LocalizedString? message, LocalizedString? submitLabel, LocalizedString? placeholderInput, LocalizedString? title,
    Func<string, bool>? textValidateFunc, string? initialInput) : IResolvablePrompt<string>
{
    public LocalizedString? Message { get; } = message;
    public LocalizedString? SubmitLabel { get; } = submitLabel;
    public LocalizedString? PlaceholderInput { get; } = placeholderInput;
    public LocalizedString? Title { get; } = title;
    public string? InitialInput { get; } = initialInput;

    /// <summary>Without one, every text but the empty one is valid.</summary>
    public Func<string, bool>? TextValidateFunc { get; } = textValidateFunc;

    public virtual string? Result { get; protected set; }

    public virtual bool Resolved { get; protected set; }

    public bool IsTextValid(string text) => TextValidateFunc?.Invoke(text) ?? isTextValid(text);

    public virtual void Resolve(string text)
    {
        if (!IsTextValid(text))
            throw new InvalidOperationException($"Text '{text}' failed validation! Cannot resolve {this}");
        Result = text;
        Resolved = true;
    }

    protected static bool isTextValid(string text) => !string.IsNullOrEmpty(text);
}

/// <summary>Asks for a line of text, and lets the player decline.</summary>
public class DismissableTextPrompt(
    LocalizedString? message, LocalizedString? cancelLabel, LocalizedString? submitLabel, LocalizedString? placeholderInput,
    LocalizedString? title, Func<string, bool>? textValidateFunc, LocalizedString? initialInput)
    : TextPrompt(message, submitLabel, placeholderInput, title, textValidateFunc, initialInput?.DisplayText), IDismissablePrompt
{
    public LocalizedString? CancelLabel { get; } = cancelLabel;

    public bool WasDismissed => Resolved && Result is null;

    public virtual void Dismiss() => Resolved = true;
}
