using zyv.core.ui.prompt.behaviours;

namespace Tricks.Prompts;

/// <summary>Beside a <see cref="MenuCrossFade"/>: the screen is one step of several, and stands behind the messages between them.</summary>
internal abstract class LongerWay : PromptBehaviour
{
    public abstract bool GoesOn { get; }
}
