using Stage;

namespace marro;

/// <summary>Names groups of a view's renderers, such as all that make up its face.</summary>
public sealed class RendererHelper : NamedGroupHelper<Renderer>
{
    [Authored]
    public RendererGroup[] groups = [];

    protected override IEnumerable<NamedGroup<Renderer>> initializeData() => groups;
}

public sealed class RendererGroup : NamedGroup<Renderer>;
