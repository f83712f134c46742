namespace zyv.core.ui.prompt.behaviours;

/// <summary>On a template's root: may keep the picture on the screen when the prompt has ended, instead of closing it.</summary>
public interface IOutlastsPrompt
{
    /// <summary>
    /// Asked once the prompt is resolved. After a yes, the prompt's place is free and its flow goes on at once; the object must
    /// give up its input, and end itself.
    /// </summary>
    bool TakeOver();
}
