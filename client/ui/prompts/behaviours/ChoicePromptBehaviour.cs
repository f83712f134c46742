using zyv.core.ui.prompt.prompts;

namespace zyv.core.ui.prompt.behaviours;

/// <summary>Lets a control make the prompt's choice. Whether it is among the valid ones is the template's business.</summary>
public abstract class ChoicePromptBehaviour<TChoice> : PromptBehaviour<IChoicePrompt<TChoice>>
{
    public void Event_Resolve(TChoice choice) => Prompt.Resolve(choice);
}

public sealed class BoolChoicePromptBehaviour : ChoicePromptBehaviour<bool>;

public sealed class IntChoicePromptBehaviour : ChoicePromptBehaviour<int>;

public sealed class StringChoicePromptBehaviour : ChoicePromptBehaviour<string>;
