namespace Stage;

// Its own flag, and what follows from those above it.
public sealed partial class SceneObject
{
    private bool isActive;

    /// <summary>Its own flag. A change takes effect within the call, on everything below as well.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value)
                return;
            isActive = value;
            RefreshActivity();
        }
    }

    /// <summary>Active itself, and so is everything above it.</summary>
    public bool IsActiveInHierarchy { get; private set; }

    /// <summary>To call when the own flag or the parent changed.</summary>
    internal void RefreshActivity()
    {
        var active = isActive && transform.Parent is not { gameObject.IsActiveInHierarchy: false };
        if (active == IsActiveInHierarchy)
            return;

        SpreadActivity(active);
        if (active)
            World?.Life.Wake(this);
        else
            World?.Life.Sleep(this);
    }

    internal void SpreadActivity(bool active)
    {
        IsActiveInHierarchy = active;
        var children = transform.ChildList;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i].gameObject;
            if (child.isActive)
                child.SpreadActivity(active);
        }
    }
}
