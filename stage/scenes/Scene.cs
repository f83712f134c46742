namespace Stage;

/// <summary>A loaded scene: its name and its root objects, in order.</summary>
internal sealed class Scene(string name)
{
    public string Name { get; } = name;

    public List<Transform> Roots { get; } = [];

    public void Add(Transform root)
    {
        root.RootOf = this;
        Roots.Add(root);
    }
}
