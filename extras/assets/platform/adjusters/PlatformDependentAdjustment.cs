using Stage;

namespace zyv.core.platformdependent;

/// <summary>The values of one component on one platform. All of them are written, also those left at their defaults.</summary>
public abstract class PlatformDependentAdjustment
{
    /// <summary>Does nothing to an object that lacks the component.</summary>
    public abstract void ApplyAdjustment(SceneObject target);
}

/// <inheritdoc/>
public abstract class PlatformDependentAdjustment<TComponent> : PlatformDependentAdjustment where TComponent : Component
{
    public sealed override void ApplyAdjustment(SceneObject target)
    {
        if (target.Get<TComponent>() is { } component)
            WriteTo(component);
    }

    /// <summary>Whether the component has these values already.</summary>
    public abstract bool Approximately(TComponent component);

    protected abstract void WriteTo(TComponent component);
}
