using System.Runtime.CompilerServices;

namespace marro;

/// <summary>One registration with the <see cref="UpdateManager"/>. It is known by its observer alone.</summary>
/// <param name="chainObserver">Whether those who watch the observer run right after it.</param>
internal readonly record struct DirtyObserver(IAmDirty observer, bool chainObserver)
{
    public bool Equals(DirtyObserver other) => ReferenceEquals(observer, other.observer);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(observer);

    public override string ToString() => "";
}
