using System.Runtime.InteropServices;

namespace Stage;

// By class, base class or interface. None of them allocates; the forms that return a list are for code that runs rarely.
public sealed partial class SceneObject
{
    /// <summary>The first on this object, in component order, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in CollectionsMarshal.AsSpan(components))
        {
            if (component is T match)
                return match;
        }
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in CollectionsMarshal.AsSpan(components))
        {
            if (type.IsInstanceOfType(component))
                return component;
        }
        return null;
    }

    /// <summary>Appends all on this object, in component order.</summary>
    public void GetAll<T>(List<T> results) where T : class
    {
        foreach (var component in CollectionsMarshal.AsSpan(components))
        {
            if (component is T match)
                results.Add(match);
        }
    }

    public List<T> GetAll<T>() where T : class
    {
        var results = new List<T>();
        GetAll(results);
        return results;
    }

    /// <summary>The nearest on this object or above it, or none.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var place = transform; place is not null; place = place.Parent)
        {
            if (place.gameObject.Get<T>() is { } match)
                return match;
        }
        return null;
    }

    /// <summary>The first on this object or below it, depth first, children in order; on active objects only, unless asked.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActiveInHierarchy)
            return null;
        if (Get<T>() is { } own)
            return own;

        foreach (var child in CollectionsMarshal.AsSpan(transform.ChildList))
        {
            if (child.gameObject.GetBelow<T>(includeInactive) is { } match)
                return match;
        }
        return null;
    }

    /// <summary>Appends all on this object and below it, in the order of <see cref="GetBelow{T}"/>.</summary>
    public void GetAllBelow<T>(List<T> results, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActiveInHierarchy)
            return;

        GetAll(results);
        foreach (var child in CollectionsMarshal.AsSpan(transform.ChildList))
            child.gameObject.GetAllBelow(results, includeInactive);
    }

    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var results = new List<T>();
        GetAllBelow(results, includeInactive);
        return results;
    }
}
