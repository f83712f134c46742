namespace Stage;

/// <summary>
/// Where an object stands: its parent, its place among its siblings, and its pose. Every object has exactly one.
/// </summary>
public partial class Transform : Component
{
    private readonly List<Transform> children = [];

    public Transform? Parent
    {
        get;
        private set;
    }

    /// <summary>In order: a later one is drawn over an earlier one.</summary>
    public IReadOnlyList<Transform> Children => children;

    public Transform Root => Parent?.Root ?? this;

    /// <summary>The place among its siblings, 0 for the first. A number past the end means the last.</summary>
    public int Index
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            if (Siblings is not { } siblings)
                return;
            var newIndex = Math.Min(value, siblings.Count - 1);
            if (siblings.IndexOf(this) == newIndex)
                return;
            siblings.Remove(this);
            siblings.Insert(newIndex, this);
            Stillness.Disturb();
            RedrawIfAnythingIsSeen();
            Parent?.TellChildrenChanged();
        }
    }

    internal List<Transform> ChildList => children;

    /// <summary>The scene whose root this is; none below another transform.</summary>
    internal Scene? RootOf { get; set; }

    private List<Transform>? Siblings => Parent?.children ?? RootOf?.Roots;

    public void MoveFirst() => Index = 0;

    public void MoveLast() => Index = int.MaxValue;

    /// <summary>
    /// Moves the object below another one, or to the top of the scene with none. By default it stays where it is in the
    /// world; otherwise its local values are kept, and it moves along.
    /// </summary>
    public void SetParent(Transform? newParent, bool keepWorldPose = true)
    {
        if (newParent == Parent && (newParent is not null || RootOf is not null))
            return;
        if (newParent is not null && newParent.IsAtOrBelow(this))
            throw new InvalidOperationException($"\"{newParent.Name}\" lies below \"{Name}\" and can't become its parent.");
        if (newParent is { IsDestroyed: true })
            throw new InvalidOperationException($"\"{Name}\" can't move below \"{newParent.Name}\", which is destroyed.");
        if (newParent is { gameObject.World: null } && gameObject.World is not null)
            throw new InvalidOperationException($"\"{newParent.Name}\" is part of a template: live objects can't go there.");

        var oldParent = Parent;
        var scene = Root.RootOf;
        var pose = keepWorldPose ? CurrentWorldPose() : default;

        Siblings?.Remove(this);
        Parent = newParent;
        RootOf = null;
        newParent?.children.Add(this);
        if (newParent is null)
            scene?.Add(this);

        MarkMoved();
        FollowParent();
        if (keepWorldPose)
            MoveTo(pose);

        gameObject.RefreshActivity();
        if (gameObject.World is null)
            newParent?.gameObject.World?.Enter(gameObject);
        oldParent?.TellChildrenChanged();
        newParent?.TellChildrenChanged();
        Tell(static component => (component as IOnParentChanged)?.OnParentChanged());
    }

    /// <summary>Whether this is <paramref name="other"/> or lies anywhere below it.</summary>
    public bool IsAtOrBelow(Transform other)
    {
        for (var place = this; place is not null; place = place.Parent)
        {
            if (place == other)
                return true;
        }
        return false;
    }

    /// <summary>What lies at a path below, names separated by "/", active or not; or none.</summary>
    public Transform? Find(string path)
    {
        var place = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            place = place.ChildNamed(path.AsSpan(range));
            if (place is null)
                return null;
        }
        return place;
    }

    public override void Destroy() => throw LivesWithItsObject();

    public override void DestroyNow() => throw LivesWithItsObject();

    internal void AddAtRest(Transform child)
    {
        child.Parent = this;
        children.Add(child);
    }

    /// <summary>For roots only.</summary>
    internal void MoveTo(Scene scene)
    {
        RootOf?.Roots.Remove(this);
        scene.Add(this);
    }

    internal void LeaveParent()
    {
        var oldParent = Parent;
        Siblings?.Remove(this);
        Parent = null;
        RootOf = null;
        if (oldParent is { gameObject.IsDoomed: false })
            oldParent.TellChildrenChanged();
    }

    internal void TakePlaceOf(Transform old)
    {
        TakePoseOf(old);
        var siblings = old.Siblings;
        if (siblings is not null)
            siblings[siblings.IndexOf(old)] = this;
        Parent = old.Parent;
        RootOf = old.RootOf;

        children.AddRange(old.children);
        foreach (var child in children)
            child.Parent = this;
        old.children.Clear();

        FollowParent();
        foreach (var child in children)
            child.FollowParent();
    }

    /// <summary>The parent is another one, or has another size.</summary>
    internal virtual void FollowParent()
    {
    }

    private Transform? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
        {
            if (name.SequenceEqual(child.Name))
                return child;
        }
        return null;
    }

    private void TellChildrenChanged() =>
        Tell(static component => (component as IOnChildrenChanged)?.OnChildrenChanged());

    private void Tell(Action<Component> call)
    {
        if (gameObject.World is null)
            return;
        var components = gameObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i].Life.HasFlag(LifeFlags.Created))
                Callback.Run(components[i], call);
        }
    }

    private InvalidOperationException LivesWithItsObject() =>
        new($"The transform of \"{Name}\" lives as long as its object. Destroy the object instead.");
}
