using Stage;
using Stage.UI;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Fills a field from a <see cref="TextPrompt"/>, and answers the prompt with what is typed there.</summary>
public class TextPromptBehaviour : PromptBehaviour<TextPrompt>, IOnDestroyed
{
    [Authored]
    public TextField textInputField = null!;

    [Authored]
    private readonly WiredEvent<bool> onEnteredTextValidityChange = new();

    /// <summary>Told at the start and after every change whether the text would be accepted.</summary>
    public WiredEvent<bool> OnEnteredTextValidityChange => onEnteredTextValidityChange;

    public void Event_AttemptResolveWithEnteredText()
    {
        var text = textInputField.Text;
        if (Prompt.IsTextValid(text))
            Prompt.Resolve(text);
        else
            Log.Info($"Could not resolve with invalid text: {text}");
    }

    void IOnDestroyed.OnDestroyed() => textInputField.OrNone()?.onChanged.Remove(ReportValidity);

    protected override void initialize()
    {
        if (Prompt.PlaceholderInput is { } placeholder)
            textInputField.Placeholder?.Text = placeholder.ToString();
        if (Prompt.InitialInput is { } initial)
            textInputField.Text = initial;

        ReportValidity(textInputField.Text);
        textInputField.onChanged.Add(ReportValidity);
    }

    private void ReportValidity(string text) => onEnteredTextValidityChange.Raise(Prompt.IsTextValid(text));
}
