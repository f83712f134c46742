namespace zyv.core.ui.prompt.prompts;

/// <summary>
/// A question, a menu or a notice, as a plain object. A flow makes one, has it displayed, and then reads its outcome.
/// </summary>
public interface IPrompt
{
    /// <summary>Once it is true, the prompter closes the prompt. It never becomes false again.</summary>
    bool Resolved { get; }
}

/// <summary>Says more about its template than its class does.</summary>
public interface IPrefabPrompt : IPrompt
{
    IEnumerable<string> PrefabLookupTags { get; }
}
