using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core.data;

/// <summary>
/// One part of a <see cref="DataComposition"/>, to which it is attached once and for life. Its look-ups find its siblings.
/// </summary>
public abstract class DataComponent : IDataComposition
{
    private DataComposition? _composition;

    /// <summary>None until it is <see cref="Attached"/>.</summary>
    public virtual DataComposition Composition => _composition!;

    public bool Attached => _composition is not null;

    private DataComposition Siblings => _composition ?? throw new InvalidOperationException("Component not attached.");

    public void Attach(DataComposition composition)
    {
        ArgumentNullException.ThrowIfNull(composition);
        if (Attached)
            throw new InvalidOperationException($"Failed to attach {GetType().FullName}");

        _composition = composition;
        attaching(composition);
    }

    public T GetOne<T>() where T : class
    {
        WarnIfRedundant<T>();
        return Siblings.GetOne<T>();
    }

    public void GetOne<T>(out T component) where T : class => component = GetOne<T>();
    public bool TryGetOne<T>([NotNullWhen(true)] out T? component) where T : class => Siblings.TryGetOne(out component);
    public T? TryGetOne<T>() where T : class => Siblings.TryGetOne<T>();
    public T[] GetMany<T>() where T : class => Siblings.GetMany<T>();
    public bool Has<T>() where T : class => Siblings.Has<T>();

    public T Add<T>(T component) where T : DataComponent => Siblings.Add(component);
    public void Add(params DataComponent?[] components) => Siblings.Add(components);

    /// <summary>An unattached copy. Unless a class knows better, it shares whatever the fields refer to.</summary>
    public virtual DataComponent Clone()
    {
        var clone = (DataComponent)MemberwiseClone();
        clone._composition = null;
        return clone;
    }

    public override string ToString() => GetType().Name;

    /// <summary>Called once, when <see cref="Composition"/> is set.</summary>
    protected virtual void attaching(DataComposition composition)
    {
    }

    [Conditional("INTERNAL")]
    private void WarnIfRedundant<T>()
    {
        if (this is T)
            Log.Warning($"Redundant GetOne call, consider using caller instead! Caller type: {GetType().Name}, Requested type: {typeof(T).Name}");
    }
}
