using Stage;

namespace zyv.core.util.instantiation;

/// <summary>Holds the place of something that is made only when code or an animation asks for it.</summary>
public class TriggeredInstantiator : SingleInstantiator, IDrawsGizmos
{
    [Authored]
    public SceneObject? Prefab;

    /// <summary>Otherwise the copy keeps the template's local pose.</summary>
    [Authored]
    public bool ZeroOutTransform = true;

    /// <summary>The copy's place among its siblings; -1 for the last.</summary>
    [Authored]
    public int siblingIndex = -1;

    public SceneObject? GetPrefab() => Prefab;

    public void AnimationInstantiate() => Instantiate();

    public override SceneObject? Instantiate()
    {
        if (!Instantiated && Prefab.IsLive())
            instance = InstantiateUtil.InstantiateAt(siblingIndex, Prefab, transform, ZeroOutTransform);
        configureInstance(instance);
        return instance;
    }

    void IDrawsGizmos.DrawGizmos(bool isSelected)
    {
        if (isSelected && !Instantiated && Prefab.OrNone()?.Get<MonoBounds>() is { } bounds)
            GizmosUtil.DrawWireCube(transform, bounds.Size, bounds.Center, Colour.White);
    }

    /// <summary>After every <see cref="Instantiate"/>: also when the copy was there already, or there is none.</summary>
    protected virtual void configureInstance(SceneObject? created) { }
}
