namespace Stage;

// The look-ups of the object, so that a component can write them without "gameObject.".
public abstract partial class Component
{
    /// <inheritdoc cref="SceneObject.Get{T}()"/>
    public T? Get<T>() where T : class => gameObject.Get<T>();

    /// <inheritdoc cref="SceneObject.GetAll{T}(List{T})"/>
    public void GetAll<T>(List<T> results) where T : class => gameObject.GetAll(results);

    /// <inheritdoc cref="SceneObject.GetAbove{T}"/>
    public T? GetAbove<T>() where T : class => gameObject.GetAbove<T>();

    /// <inheritdoc cref="SceneObject.GetBelow{T}"/>
    public T? GetBelow<T>(bool includeInactive = false) where T : class => gameObject.GetBelow<T>(includeInactive);

    /// <inheritdoc cref="SceneObject.GetAllBelow{T}(List{T}, bool)"/>
    public void GetAllBelow<T>(List<T> results, bool includeInactive = false) where T : class =>
        gameObject.GetAllBelow(results, includeInactive);
}
