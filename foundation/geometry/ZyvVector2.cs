using Vesk.json;

namespace Vesk.mathLib;

/// <summary>A place or a way in the plane, in whole numbers.</summary>
public readonly record struct ZyvVector2(
    [property: JsonName("X")] int X,
    [property: JsonName("Y")] int Y)
{
    public override string ToString() => FormattableString.Invariant($"ZyvVector2 X: {X}, Y: {Y}");
}
