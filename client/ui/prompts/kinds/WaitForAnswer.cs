namespace zyv.core.ui.prompt.prompts;

/// <summary>A spinner that the player may end. What is waited for may come all the same.</summary>
public sealed class WaitForAnswer() : FlavoredSpinner(PromptFlavors.WaitingForServer)
{
    public bool IsGivenUp { get; private set; }

    public void GiveUp() => IsGivenUp = true;
}
