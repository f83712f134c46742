using System.Diagnostics;
using Stage;

namespace zyv.core;

/// <summary>Small checks of the runtime itself.</summary>
public static class CoreUtils
{
    public static bool Equals<T>(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);

    public static void LogInternal(string message) => Log.Info(message);

    /// <summary>Fails when the condition <b>holds</b>: callers state what must not be.</summary>
    public static void Assert(bool condition)
    {
        if (condition)
            throw new InvalidOperationException();
    }

    /// <summary>For what may fail and thus has no place in the constructor of a component, where nobody can catch it.</summary>
    public static void AssertNotComponentConstructor()
    {
        var trace = new StackTrace();
        foreach (var frame in trace.GetFrames())
        {
            if (frame.GetMethod() is { IsConstructor: true, DeclaringType: { } type } && type.IsSubclassOf(typeof(Component)))
                throw new InvalidOperationException($"Initializing stuff in constructor for {type} that could fail. StackTrace:\n{trace}");
        }
    }
}
