using Stage;
using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Tells a spinner's template whether there are words to make room for.</summary>
public class SpinnerPromptBehaviour : PromptBehaviour<Spinner>
{
    [Authored]
    public readonly WiredEvent<bool> onTextShown = new();

    protected override void initialize() => onTextShown.Raise(HasWords(Prompt.ShownTitle) || HasWords(Prompt.ShownMessage));

    private static bool HasWords(LocalizedString? text) => !string.IsNullOrEmpty(text?.DisplayText);
}
