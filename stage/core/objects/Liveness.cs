using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>
/// The one test for "destroyed or none", which also sees through interfaces, generics and lists.
/// </summary>
public static class Liveness
{
    public static bool IsLive([NotNullWhen(true)] this object? thing) =>
        thing is not null && thing is not LiveObject { IsDestroyed: true };

    /// <summary>None in place of a destroyed object, for <c>target.OrNone()?.Flash()</c>.</summary>
    public static T? OrNone<T>(this T? thing) where T : class => thing.IsLive() ? thing : null;
}
