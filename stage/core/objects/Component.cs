using System.Collections;

namespace Stage;

/// <summary>
/// One part of a <see cref="SceneObject"/>: what it does or shows. A class gets the calls of those moments whose
/// interfaces it implements (<see cref="IOnCreated"/>, <see cref="IEveryFrame"/> and the others beside them).
/// </summary>
public abstract class Component : LiveObject
{
    internal readonly ComponentTraits Traits;
    internal SceneObject? Owner;
    internal Routine? FirstRoutine;
    internal int LastStepFrame;
    internal LifeFlags Life;

    protected Component() => Traits = ComponentTraits.Of(GetType());

    public SceneObject gameObject => Owner ?? throw new InvalidOperationException(
        $"This {GetType().Name} is on no scene object yet. Use {nameof(gameObject)} from {nameof(IOnCreated)} on, not in the constructor.");

    public Transform transform => gameObject.transform;

    /// <summary>The component's own flag. Without it, it is created, but neither activated nor started.</summary>
    public bool enabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Owner?.World?.Life.RefreshActivation(this);
        }
    } = true;

    public bool IsActiveAndEnabled => enabled && Owner is { IsActiveInHierarchy: true };

    /// <summary>The name of its object.</summary>
    public override string Name
    {
        get => Owner?.Name ?? GetType().Name;
        set => gameObject.Name = value;
    }

    // The look-ups of the object, so that a component can write them without "gameObject.".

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

    /// <summary>
    /// Runs <paramref name="steps"/> as a routine of this component: its first step within this call, the others frame
    /// by frame. It goes on while the object is inactive and ends with it. See <see cref="Wait"/> for what it can yield.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        ArgumentNullException.ThrowIfNull(steps);
        return RoutineRunner.Current.Start(this, steps);
    }

    public void StopAllRoutines()
    {
        while (FirstRoutine is { } routine)
            routine.Stop();
    }

    public override void Destroy() => Destruction.Later(this);

    public override void DestroyNow() => Destruction.Now(this);

    /// <summary>It is about to be put on this object, and may give the object what it needs.</summary>
    internal virtual void Prepare(SceneObject owner)
    {
    }

    public override string ToString() => Owner is null ? GetType().Name : $"{Owner.Name} ({GetType().Name})";
}
