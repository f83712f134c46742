using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>
/// What a component class takes part in, looked up once per class, so that no frame asks an object for its interfaces.
/// </summary>
internal sealed class ComponentTraits
{
    private static readonly ConcurrentDictionary<Type, ComponentTraits> ByType = new();

    public readonly Type Type;
    public readonly bool Loaded, Created, Activated, Started, FixedStep, Frame, Animation, AfterFrame, Deactivated, Destroyed, Visible;
    public readonly LateStep LateStep;

    private ComponentTraits(Type type)
    {
        Type = type;
        Loaded = Has<IOnLoaded>();
        Created = Has<IOnCreated>();
        Activated = Has<IOnActivated>();
        Started = Has<IOnStarted>() || Has<IOnStartedRoutine>();
        FixedStep = Has<IEveryFixedStep>();
        Frame = Has<IEveryFrame>();
        Animation = Has<IAnimationStep>();
        AfterFrame = Has<IAfterEveryFrame>();
        Deactivated = Has<IOnDeactivated>();
        Destroyed = Has<IOnDestroyed>();
        Visible = Has<IVisible>();
        LateStep = type.GetCustomAttribute<LateStepAttribute>()?.Step ?? LateStep.Others;
        ForgottenMarks.CheckCallbacks(type);

        bool Has<T>() => typeof(T).IsAssignableFrom(type);
    }

    /// <summary>Whether it has anything to do in a frame, its start included.</summary>
    public bool JoinsFrame => Started || FixedStep || Frame || Animation || AfterFrame;

    /// <summary>How copies get the authored values.</summary>
    public ObjectCopier Copier => field ??= ObjectCopier.For(Type);

    /// <inheritdoc cref="ForgottenMarks.FindUnauthored"/>
    public (string Name, FieldInfo Field)[] Unauthored => field ??= ForgottenMarks.FindUnauthored(Type);

    public static ComponentTraits Of(Type type) =>
        ByType.TryGetValue(type, out var traits) ? traits : ByType.GetOrAdd(type, static type => new ComponentTraits(type));

    public Component Make()
    {
        try
        {
            return (Component)Activator.CreateInstance(Type, nonPublic: true)!;
        }
        catch (Exception exception) when (exception is MissingMethodException or InvalidCastException)
        {
            throw new ArgumentException($"{Type.FullName} can't be made: it must be a component class that has a constructor without arguments.", exception);
        }
    }
}
