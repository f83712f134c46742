namespace zyv.core.ui.prompt.prompts;

/// <summary>Makes way for newer prompts of its prompter. Every other prompt holds them back until it has closed.</summary>
public interface IYieldablePrompt : IPrompt
{
    /// <summary>Whether it is dismissed as soon as another one waits.</summary>
    bool DismissOnYield { get; }

    /// <summary>Whether the other may begin while this one is still shown.</summary>
    bool YieldsTo(IPrompt? otherPrompt);
}
