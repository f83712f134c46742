using Stage.Input;

namespace zyv.core.input.compositeModule.eventDispatch;

/// <summary>Keys a map by mouse buttons, each hashed to its own number.</summary>
public sealed class InputButtonCompare : IEqualityComparer<PointerButton>
{
    public static readonly InputButtonCompare Default = new();

    public bool Equals(PointerButton x, PointerButton y) => x == y;

    public int GetHashCode(PointerButton obj) => (int)obj;
}
