using System.Collections;

namespace Stage;

/// <summary>
/// A node of the scene: a name, a place in the tree and the components that make it what it is.
/// Written as a tree, with components and children between its braces:
/// <code>new SceneObject("Hand", tag: "FastFind") { new HandView(), new SceneObject("Title") { title } }</code>
/// It rests until it comes into the scene: added below an object that is there, or by <see cref="EnterScene"/>.
/// </summary>
public sealed partial class SceneObject : LiveObject, IEnumerable
{
    public const int LayerCount = 32;

    private readonly List<Component> components = new(4);
    private string tag;

    public SceneObject(string name = "Object", string tag = "", int layer = 0, bool active = true)
    {
        Name = name;
        this.tag = tag;
        Layer = layer;
        isActive = active;
        IsActiveInHierarchy = active;
        AttachFirst(new Transform());
    }

    /// <summary>For copies: a tree at rest, whose components are added one by one.</summary>
    internal SceneObject(SceneObject original, Transform transform, bool parentIsActive)
    {
        Name = original.Name;
        tag = original.tag;
        Layer = original.Layer;
        isActive = original.isActive;
        IsActiveInHierarchy = isActive && parentIsActive;
        AttachFirst(transform);
    }

    public override string Name { get; set; }

    /// <summary>A word to find objects by; empty for none. It can change at any time.</summary>
    public string Tag
    {
        get => tag;
        set
        {
            if (tag == value)
                return;
            Stillness.Disturb();
            World?.Tags.Remove(this);
            tag = value;
            World?.Tags.Add(this);
        }
    }

    /// <summary>0 to 31: what cameras and rays select by.</summary>
    public int Layer
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(value, LayerCount);
            if (field == value)
                return;
            field = value;
            Stillness.Disturb();
            transform?.RedrawIfSeen();
        }
    }

    public Transform transform { get; private set; } = null!;

    /// <summary>In order; the transform is the first.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>Where it lives. None while it is part of a template or in no scene yet: then nothing in it runs.</summary>
    internal World? World { get; set; }

    /// <summary>Set by <see cref="Destroy"/>: still live, but nothing in it is started any more.</summary>
    internal bool IsDoomed { get; set; }

    internal bool IsDying { get; set; }

    internal List<Component> ComponentList => components;

    /// <summary>Makes it a root of the active scene. What is active in it is created and activated within this call.</summary>
    public SceneObject EnterScene()
    {
        if (World is null && !IsDestroyed && transform.Parent is null)
            World.Current.Enter(this);
        return this;
    }

    /// <summary>Lets it live on when the scene changes, at the top of the tree.</summary>
    public void SurviveSceneChanges()
    {
        if (World is null)
            throw new InvalidOperationException($"\"{Name}\" is in no scene yet, so there is nothing to survive.");
        transform.SetParent(null);
        transform.MoveTo(World.Survivors);
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    public Component Add(Type type) => Add(ComponentTraits.Of(type).Make());

    /// <summary>Puts the component on this object. In a scene, on an active object, its creation callbacks run within this call.</summary>
    public T Add<T>(T component) where T : Component
    {
        ArgumentNullException.ThrowIfNull(component);
        if (IsDestroyed)
            throw new InvalidOperationException($"\"{Name}\" is destroyed: no {component.GetType().Name} can be added.");
        if (component.Owner is not null)
            throw new InvalidOperationException($"{component} is already on an object, and stays there for life.");

        if (component is Transform newTransform)
        {
            ReplaceTransform(newTransform);
            return component;
        }

        component.Prepare(this);
        AddAtRest(component);
        World?.Enter(component);
        return component;
    }

    /// <summary>Puts the child below this object, with its local values as they are.</summary>
    public SceneObject Add(SceneObject child)
    {
        child.transform.SetParent(transform, keepWorldPose: false);
        return child;
    }

    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children)
            Add(child);
    }

    public override void Destroy() => Destruction.Later(this);

    public override void DestroyNow() => Destruction.Now(this);

    /// <summary>Only there so that an object can be written as a tree.</summary>
    IEnumerator IEnumerable.GetEnumerator() => components.GetEnumerator();

    internal void AddAtRest(Component component)
    {
        component.Owner = this;
        components.Add(component);
    }

    private void AttachFirst(Transform first)
    {
        transform = first;
        first.Owner = this;
        components.Insert(0, first);
    }

    private void ReplaceTransform(Transform newTransform)
    {
        var old = transform;
        components.RemoveAt(0);
        AttachFirst(newTransform);
        newTransform.TakePlaceOf(old);
        old.IsDestroyed = true;
        World?.Components.Remove(old);
        World?.Enter(newTransform);
    }
}
