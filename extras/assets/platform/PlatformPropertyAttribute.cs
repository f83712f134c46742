namespace zyv.core.platformdependent;

/// <summary>Tells a tool that a number stands for one of <see cref="PlatformUtil.Platforms"/>. Nothing reads it while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PlatformPropertyAttribute : Attribute;
