namespace Stage.Events;

/// <summary>
/// Brings one kind of event to the components that handle it. None and destroyed objects take nothing; a handler that fails is
/// logged, and the others are called all the same.
/// </summary>
public sealed class Sender<THandler, TData>(Action<THandler, TData> call) where THandler : class
{
    // Handlers may add and remove components, and send the same event on: each call owns the end of this list.
    private readonly List<Component> handlers = [];

    /// <summary>To all handlers on that one object.</summary>
    /// <returns>Whether there was any.</returns>
    public bool To(SceneObject? target, TData data)
    {
        if (!target.IsLive())
            return false;

        var first = handlers.Count;
        foreach (var component in target.ComponentList)
        {
            if (Handles(component))
                handlers.Add(component);
        }
        var count = handlers.Count - first;
        for (var i = 0; i < count; i++)
            Call(handlers[first + i], data);
        handlers.RemoveRange(first, count);
        return count > 0;
    }

    /// <returns>The object that took it, or none.</returns>
    public SceneObject? ToNearest(SceneObject? target, TData data)
    {
        var nearest = NearestHandler(target);
        To(nearest, data);
        return nearest;
    }

    /// <summary>The object at or above the target that would take it, or none.</summary>
    public SceneObject? NearestHandler(SceneObject? target)
    {
        for (var place = target.OrNone()?.transform; place is not null; place = place.Parent)
        {
            if (place.gameObject.ComponentList.Exists(Handles))
                return place.gameObject;
        }
        return null;
    }

    private static bool Handles(Component component) => component is THandler && component.IsActiveAndEnabled;

    private void Call(Component handler, TData data)
    {
        if (handler.IsDestroyed)
            return;
        try
        {
            call((THandler)(object)handler, data);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, handler);
        }
    }
}
