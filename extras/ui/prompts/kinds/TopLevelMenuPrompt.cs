namespace zyv.core.ui.prompt.prompts;

/// <summary>A menu that fills the window. It leaves as soon as any other prompt wants its place; another such menu opens over it meanwhile.</summary>
public abstract class TopLevelMenuPrompt : IDismissablePrompt, IYieldablePrompt
{
    public virtual bool Resolved { get; protected set; }

    public virtual bool DismissOnYield => true;

    public virtual bool YieldsTo(IPrompt? otherPrompt) => otherPrompt is TopLevelMenuPrompt;

    public virtual void Dismiss() => Resolved = true;
}
