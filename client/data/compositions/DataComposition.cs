using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Stage;

namespace zyv.core.data;

/// <summary>
/// Describes one thing to be shown, such as a friend, a prompt or a card, as a bag of typed parts. Whoever shows it asks for the
/// part it needs by class, base class or interface, and gets the first that fits; so one name label serves them all.
/// </summary>
public class DataComposition : IEnumerable<DataComponent>
{
    private readonly List<DataComponent> components;

    /// <summary>What new parts are attached to: this composition, unless it is a shallow clone.</summary>
    private readonly DataComposition sourceComposition;

    public DataComposition(params DataComponent?[] components) : this(components.Length) => Add(components);
    public DataComposition(IList<DataComponent> components) : this(components.Count) => Add(components);
    public DataComposition(int capacity) : this(new List<DataComponent>(capacity), null) { }

    private DataComposition(List<DataComponent> components, DataComposition? sourceComposition)
    {
        this.components = components;
        this.sourceComposition = sourceComposition ?? this;
    }

    public DataComponent this[int index] => components[index];

    public void Reserve(int capacity) => components.Capacity = Math.Max(components.Capacity, capacity);

    public T Add<T>(T component) where T : DataComponent
    {
        component.Attach(sourceComposition);
        components.Add(component);
        return component;
    }

    public void Add(params DataComponent?[] components) => AddEach(components);

    public void Add(IList<DataComponent> components) => AddEach(components);

    public T GetOne<T>() where T : class => TryGetOne<T>() ?? throw new Exception($"Could not Get {typeof(T).FullName}");

    public void GetOne<T>(out T component) where T : class => component = GetOne<T>();

    public bool TryGetOne<T>([NotNullWhen(true)] out T? component) where T : class => (component = TryGetOne<T>()) is not null;

    public T? TryGetOne<T>() where T : class
    {
        foreach (var component in CollectionsMarshal.AsSpan(components))
        {
            if (component is T match)
                return match;
        }
        return null;
    }

    /// <summary>Fails if there is none.</summary>
    public T[] GetMany<T>() where T : class => components.OfType<T>().ToArray() is { Length: > 0 } matches
        ? matches
        : throw new Exception($"Could not find any {typeof(T).FullName}");

    public bool Has<T>() where T : class => TryGetOne<T>() is not null;

    /// <summary>A composition of copies of all parts.</summary>
    public DataComposition Clone()
    {
        var clone = new DataComposition(components.Capacity);
        for (int i = 0, count = components.Count; i < count; i++)
            clone.AppendThenAttach(components[i].Clone());
        return clone;
    }

    /// <summary>A second identity, to be used as a key, for the same parts; also for those that either one gets later.</summary>
    public DataComposition ShallowClone() => new(components, sourceComposition);

    public List<DataComponent>.Enumerator GetEnumerator() => components.GetEnumerator();

    IEnumerator<DataComponent> IEnumerable<DataComponent>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void AddEach(IEnumerable<DataComponent?> newComponents)
    {
        foreach (var component in newComponents)
        {
            if (component is null)
                Log.Error("Attempt to add a null component");
            else
                AppendThenAttach(component);
        }
    }

    private void AppendThenAttach(DataComponent component)
    {
        components.Add(component);
        component.Attach(sourceComposition);
    }
}
