namespace zyv.core.ui.prompt.prompts;

/// <summary>The base of a prompt whose template depends on its own tags alone, and not on the platform.</summary>
public abstract class SimpleFlavoredPrompt : IPrefabPrompt
{
    private List<string>? instanceFlavors;

    public virtual IEnumerable<string> PrefabLookupTags => instanceFlavors ?? [];

    public virtual bool Resolved { get; protected set; }

    public void AddFlavors(params IEnumerable<string> flavors) => (instanceFlavors ??= []).AddRange(flavors);
}
