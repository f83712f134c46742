using Stage;

namespace zyv.core.conditions;

/// <summary>A question about an item that a template can ask.</summary>
public abstract class Condition<T> : Component
{
    public abstract bool Matches(T item);
}

/// <summary>A switch in a wire: passes an item on to one of two events, depending on its conditions.</summary>
public abstract class TamsaEventConditions<T, U, V> : Component where U : Condition<T> where V : WiredEvent<T>
{
    [Authored] internal U[] matchAll = [];

    /// <summary>Passes when it is empty.</summary>
    [Authored] internal U[] matchAny = [];

    [Authored] internal V? onSuccess;
    [Authored] internal V? onFail;

    public void CheckConditions(T item)
    {
        var holds = Array.TrueForAll(matchAll, Matches) && (matchAny.Length == 0 || Array.Exists(matchAny, Matches));
        (holds ? onSuccess : onFail)?.Raise(item);

        bool Matches(U condition) => condition.Matches(item);
    }
}
