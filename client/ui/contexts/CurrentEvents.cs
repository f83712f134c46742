using Stage.Events;

namespace zyv.core.input.context;

/// <summary>For those that can't work without one of the event system's neighbours.</summary>
internal static class CurrentEvents
{
    public static T Require<T>() where T : class => EventSystem.Current is { } events
        ? events.GetComponentOrThrow<T>()
        : throw new InvalidOperationException($"There is no event system whose {typeof(T).Name} could be used. Put one into the scene.");
}
