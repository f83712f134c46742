using zyv.core.data;

namespace zyv.core.ui.prompt.prompts;

/// <summary>Brings the data that the subscribers of its template show.</summary>
public interface IPromptWithData : IPrompt
{
    DataComposition? PromptData { get; }
}
