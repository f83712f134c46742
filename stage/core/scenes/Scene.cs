namespace Stage;

/// <summary>A loaded scene: its name and its root objects, in order.</summary>
internal sealed class Scene(string name)
{
    public string Name { get; } = name;

    public List<Transform> Roots { get; } = [];

    /// <summary>The log has been told, and need not hear it with every picture.</summary>
    public bool HasMissedCamera { get; set; }

    /// <summary>What kept it from being built, if anything did.</summary>
    public Exception? Fault { get; set; }

    public void Add(Transform root)
    {
        root.RootOf = this;
        Roots.Add(root);
    }
}
