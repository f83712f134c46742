using System.Collections.Concurrent;

namespace Stage;

/// <summary>
/// Lets only operations pass that work on what they are given. One that captures something would go on using the original's
/// parts in every copy.
/// </summary>
internal static class Operations
{
    private static readonly ConcurrentDictionary<Type, bool> HoldsSomething = new();

    public static T Checked<T>(T operation) where T : Delegate
    {
        if (operation.Target is { } target && HoldsSomething.GetOrAdd(target.GetType(), HasFields))
        {
            throw new ArgumentException(
                "The operation uses something from around it, which a copy could not replace. Write it as \"static t => t.Operation()\", and hand over what it needs as an argument.");
        }
        return operation;
    }

    private static bool HasFields(Type type) => AuthoredFields.AllOf(type).Count > 0;
}
