using Vesk.json;

namespace Vesk.mathLib;

/// <summary>A place or a way in space, in whole numbers.</summary>
public readonly record struct ZyvVector3(
    [property: JsonName("X")] int X,
    [property: JsonName("Y")] int Y,
    [property: JsonName("Z")] int Z);
