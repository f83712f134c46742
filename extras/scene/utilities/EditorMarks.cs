using Stage;

namespace zyv.core.util;

/// <summary>Tells a tool within which rectangle a curve may be edited. Nothing reads it while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LimitedCurve(float left, float top, float width, float height) : Attribute
{
    public LimitedCurve() : this(0, 0, 1, 1) { }

    public Rect Rect { get; } = new(left, top, width, height);
}

/// <summary>Tells a tool that an enumeration is a set of flags. Nothing reads it while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EnumFlagsAttribute : Attribute;
