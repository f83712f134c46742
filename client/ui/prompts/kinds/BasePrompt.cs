using zyv.core.platformdependent;

namespace zyv.core.ui.prompt.prompts;

/// <summary>The base of most prompts. Its template is looked up by its class, the platform and the tags that it was given.</summary>
public abstract class BasePrompt : IPrefabPrompt
{
    protected readonly List<string> tags = [];

    protected BasePrompt()
    {
        tags = [.. PrefabLookupTags];
        if (PlatformUtil.CurrentPlatformAsString is { Length: > 0 } platform)
            tags.Add(platform);
    }

    protected BasePrompt(params IEnumerable<string> tags) : this() => addTags(tags);

    public virtual bool Resolved { get; protected set; }

    public virtual IEnumerable<string> PrefabLookupTags => tags;

    protected void addTags(params IEnumerable<string> more) => tags.AddRange(more);
}
